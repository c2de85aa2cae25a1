#include "Scripts/Utils/ScrollRectExtensions.h"

using namespace Engine;

namespace {
struct Box {
  Vector2 min, max;
  Vector2 Middle() const { return (min + max) * .5f; }
};
Box In(const Element& space, const Element& element) {
  Box box{{1e9f, 1e9f}, {-1e9f, -1e9f}};
  for (Vector2 corner : element.WorldCorners()) {
    Vector2 p = space.ToLocal(corner);
    box.min = {std::min(box.min.x, p.x), std::min(box.min.y, p.y)};
    box.max = {std::max(box.max.x, p.x), std::max(box.max.y, p.y)};
  }
  return box;
}
// `distance` is from where the item is to where it is wanted, in units of the viewport.
float Moved(float position, float distance, float content, float viewport) {
  if (content <= viewport) return position;  // all of it is in sight
  return std::clamp(position - distance / (content - viewport), 0.f, 1.f);
}
void MoveVertically(ScrollView& view, const Element& target, float (*distance)(Box viewport, Box item),
                    float offset) {
  view.content->LayOut();
  auto window = view.viewport ? view.viewport : view.Get<Element>();
  Box seen = In(*window, *window), all = In(*window, *view.content);
  view.SetVerticalNormalizedPosition(Moved(view.verticalNormalizedPosition(),
                                           distance(seen, In(*window, target)) - offset,
                                           all.max.y - all.min.y, seen.max.y - seen.min.y));
}
}  // namespace

void ScrollRectExtensions::ScrollItemToTop(ScrollRect scrollRect, Ptr<Element> target, float offset) {
  MoveVertically(*scrollRect, *target, [](Box view, Box item) { return view.max.y - item.max.y; }, offset);
}
void ScrollRectExtensions::ScrollItemToCenterY(ScrollRect scrollRect, Ptr<Element> target) {
  MoveVertically(
      *scrollRect, *target, [](Box view, Box item) { return view.Middle().y - item.Middle().y; }, 0);
}
void ScrollRectExtensions::ScrollItemToCenterX(ScrollRect scrollRect, Ptr<Element> target) {
  scrollRect->content->LayOut();
  auto window = scrollRect->viewport ? scrollRect->viewport : scrollRect->Get<Element>();
  Box seen = In(*window, *window), all = In(*window, *scrollRect->content);
  scrollRect->SetHorizontalNormalizedPosition(Moved(scrollRect->horizontalNormalizedPosition(),
                                                    seen.Middle().x - In(*window, *target).Middle().x,
                                                    all.max.x - all.min.x, seen.max.x - seen.min.x));
}
