/*
 * Scrolls a list so that a given item reaches the top or the middle of the viewport. The public
 * methods pass Move an axis and a rule for the distance; Move measures both boxes in viewport
 * space, turns the distance into a part of the hidden length, and shifts the normalized position
 * by it. The content is laid out first, because the boxes are read from its current corners.
 */
#include "Scripts/Utils/ScrollRectExtensions.h"

using namespace Engine;
using Box = ScrollRectExtensions::Box;

static constexpr int HORIZONTAL = 0, VERTICAL = 1;

static Ptr<Element> ViewportOf(const ScrollView& view) {
  return view.viewport ? view.viewport : view.Get<Element>();
}

Box ScrollRectExtensions::TransformToBounds(Ptr<Element> source, Ptr<Element> target) {
  if (!source) return {};
  auto corners = source->WorldCorners();
  // Starts from a real corner, since a zero box would draw the origin into the result.
  Box box{target->ToLocal(corners[0]), target->ToLocal(corners[0])};
  for (Vector2 corner : corners) {
    Vector2 p = target->ToLocal(corner);
    box.min = {std::min(box.min.x, p.x), std::min(box.min.y, p.y)};
    box.max = {std::max(box.max.x, p.x), std::max(box.max.y, p.y)};
  }
  return box;
}
float ScrollRectExtensions::NormalizeDistance(ScrollRect scrollRect, int axis, float distance) {
  if (axis != HORIZONTAL && axis != VERTICAL) throw std::out_of_range("no such axis");
  auto viewport = ViewportOf(*scrollRect);
  Box content = TransformToBounds(scrollRect->content, viewport);
  Vector2 hidden = content.max - content.min - viewport->RectSize();
  float way = axis == HORIZONTAL ? hidden.x : hidden.y;
  // Content of 1000 in a viewport of 400 hides 600, so a distance of 150 gives 0.25. Content that
  // fits would divide by zero or less.
  return way > 0 ? distance / way : 0;
}

// `distanceOf` tells how far the item is from where it is wanted, in the space of the viewport.
template <class F>
static void Move(Ptr<ScrollView> view, Ptr<Element> target, int axis, F distanceOf) {
  view->content->LayOut();
  auto viewport = ViewportOf(*view);
  float distance = distanceOf(ScrollRectExtensions::TransformToBounds(viewport, viewport),
                              ScrollRectExtensions::TransformToBounds(target, viewport));
  float by = ScrollRectExtensions::NormalizeDistance(view, axis, distance);
  // Subtracted because a positive distance moves the content up or right, which lowers the
  // position: 1 becomes 0.75 for 0.25. The clamp stops at the ends of the list.
  if (axis == HORIZONTAL)
    view->SetHorizontalNormalizedPosition(std::clamp(view->horizontalNormalizedPosition() - by, 0.f, 1.f));
  else
    view->SetVerticalNormalizedPosition(std::clamp(view->verticalNormalizedPosition() - by, 0.f, 1.f));
}
void ScrollRectExtensions::ScrollItemToTop(ScrollRect scrollRect, Ptr<Element> target, float offset) {
  Move(scrollRect, target, VERTICAL,
       [offset](Box view, Box item) { return view.max.y - item.max.y - offset; });
}
void ScrollRectExtensions::ScrollItemToCenterY(ScrollRect scrollRect, Ptr<Element> target) {
  Move(scrollRect, target, VERTICAL, [](Box view, Box item) { return view.Middle().y - item.Middle().y; });
}
void ScrollRectExtensions::ScrollItemToCenterX(ScrollRect scrollRect, Ptr<Element> target) {
  Move(scrollRect, target, HORIZONTAL, [](Box view, Box item) { return view.Middle().x - item.Middle().x; });
}
