#include "Engine/Ui/Element.h"

#include <algorithm>
namespace Engine {
std::vector<Element*> Element::Shown() {
  std::vector<Element*> shown;
  for (int i = 0; i < object()->childCount(); ++i)
    if (auto child = object()->child(i); child->active())
      if (auto e = child->Get<Element>()) shown.push_back(e.get());
  return shown;
}
Size Element::Measure(float room) {
  if (width > 0) room = width;
  float inside = std::max(0.f, room - 2 * padX);
  Size s;
  if (auto label = Get<Label>(); label && !label->text.empty())
    s = TextSize(label->text, label->style, inside);
  float sum = 0;
  int count = 0;
  for (auto* e : Shown()) {
    Size k = e->Measure(inside);
    if (k.w <= 0 && k.h <= 0) continue;  // an empty text takes no room and no gap
    sum += (count++ ? gap : 0) + (flow == Flow::ROW ? k.w : k.h);
    s.w = std::max(s.w, k.w);
    s.h = std::max(s.h, k.h);
  }
  if (flow == Flow::ROW) s.w = std::max(s.w, sum);
  if (flow == Flow::COLUMN) s.h = std::max(s.h, sum);
  if (s.w <= 0 && s.h <= 0 && !hasBox) return {width, height};
  s.w = std::max(s.w + 2 * padX, minWidth);
  s.h += 2 * padY;
  return {width > 0 ? width : s.w, height > 0 ? height : s.h};
}
static void Put(Place place, float want, float& at, float& length) {
  if (place == Place::FILL) return;
  float rest = length - std::min(want, length);
  at += place == Place::START ? 0 : place == Place::END ? rest : rest / 2;
  length -= rest;
}
void Element::Arrange(Rect r) {
  rect = r;
  Rect in{r.x + padX, r.y + padY, r.w - 2 * padX, r.h - 2 * padY};
  auto shown = Shown();
  if (flow == Flow::STACK) {
    for (auto* e : shown) {
      Size k = e->Measure(in.w);
      Rect to = in;
      Put(e->across, k.w, to.x, to.w);
      Put(e->across, k.h, to.y, to.h);
      e->Arrange(to);
    }
    return;
  }
  bool row = flow == Flow::ROW;
  float used = 0;
  std::erase_if(shown, [&](Element* e) {
    Size k = e->Measure(in.w);
    return k.w <= 0 && k.h <= 0;
  });
  for (auto* e : shown) used += (e == shown[0] ? 0 : gap) + (row ? e->Measure(in.w).w : e->Measure(in.w).h);
  float at = row ? in.x : in.y, length = row ? in.w : in.h;
  Put(along == Place::FILL ? Place::START : along, used, at, length);
  for (auto* e : shown) {
    Size k = e->Measure(in.w);
    Rect to = row ? Rect{at, in.y, k.w, in.h} : Rect{in.x, at, in.w, k.h};
    row ? Put(e->across, k.h, to.y, to.h) : Put(e->across, k.w, to.x, to.w);
    e->Arrange(to);
    at += (row ? k.w : k.h) + gap;
  }
}
void Element::Draw(float alpha, View view) {
  if (auto group = Get<CanvasGroup>()) alpha *= group->alpha;
  if (alpha <= 0) return;
  if (scale != 1) {
    float x = rect.x + rect.w / 2, y = rect.y + rect.h / 2;
    view = {view.x + x * view.scale * (1 - scale), view.y + y * view.scale * (1 - scale), view.scale * scale};
  }
  SetView(view);
  auto a = uint8_t(alpha * 255 + .5f);
  if (hasBox) PaintBox(rect, box, a);
  if (auto image = Get<Image>(); image && image->color.a) PaintBox(rect, {image->color, image->color}, a);
  if (auto label = Get<Label>(); label && !label->text.empty())
    PaintText(label->text, label->style, {rect.x + padX, rect.y + padY, rect.w - 2 * padX, rect.h - 2 * padY},
              a);
  for (auto* e : Shown()) e->Draw(alpha, view);
}
Ptr<Element> Element::Hit(float x, float y) {
  if (auto group = Get<CanvasGroup>(); group && !group->blocksTouches) return {};
  auto shown = Shown();
  for (auto it = shown.rbegin(); it != shown.rend(); ++it)
    if (auto hit = (*it)->Hit(x, y)) return hit;
  auto image = Get<Image>();
  if (!touchable && !(image && image->raycastTarget)) return {};
  float grow = Get<Button>() ? std::max(0.f, (88 - rect.h) / 2) : 0;  // small buttons keep a target of 88 px
  bool inside = x >= rect.x && x < rect.x + rect.w && y >= rect.y - grow && y < rect.y + rect.h + grow;
  return inside ? Ptr<Element>(this) : Ptr<Element>();
}
}  // namespace Engine
