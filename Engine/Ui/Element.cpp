#include "Engine/Ui/Element.h"

#include <cmath>

#include "Engine/Ui/Graphic.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/ScrollView.h"

namespace Engine {
FIELDS_IN(Element, Component, anchorMin, anchorMax, pivot, position, size, scale, rotation, least, most, wish,
          grow, across, loose, fitWidth, fitHeight, _own, _given, _put)

static constexpr Vector2 SCREEN{Interface::WIDTH, Interface::HEIGHT};

// ---------------------------------------------------------------- where it lies
Element* Element::Above() const {
  if (_aboveAt != Interface::tree()) {
    _aboveAt = Interface::tree();
    _above = nullptr;
    for (auto o = object()->parent(); o && !_above; o = o->parent()) _above = o->Get<Element>().get();
    _isScreen = !_above && Get<Canvas>();
  }
  return _above;
}
Ptr<Element> Element::parent() const { return Above(); }
Vector2 Element::Room() const {
  Element* above = Above();
  return above ? above->RectSize() : SCREEN;
}
Vector2 Element::RectSize() const {
  if (anchorMin == anchorMax && Above()) return size;
  return SizeIn(Room());
}
Vector2 Element::SizeIn(Vector2 room) const {
  if (!Above() && _isScreen) return room;  // a surface covers the whole screen
  return {room.x * (anchorMax.x - anchorMin.x) + size.x, room.y * (anchorMax.y - anchorMin.y) + size.y};
}
static Vector2 Within(Vector2 a, Vector2 b, Vector2 part) {
  return {a.x + (b.x - a.x) * part.x, a.y + (b.y - a.y) * part.y};
}
Affine Element::PlaceIn(Vector2 room, Vector2 own) const {
  if (!Above() && _isScreen) return {};
  Vector2 hang = Within(anchorMin, anchorMax, pivot);
  Vector2 at{hang.x * room.x + position.x, (1 - hang.y) * room.y - position.y};
  Affine m{scale.x, 0, 0, scale.y, at};
  if (rotation != 0) {
    float turn = rotation * DEGREE, c = std::cos(turn), s = std::sin(turn);
    m = {c * scale.x, -s * scale.x, s * scale.y, c * scale.y, at};
  }
  m.t = m({-pivot.x * own.x, -(1 - pivot.y) * own.y});
  return m;
}
Affine Element::ToScreen() const {
  Affine m = ToParent();
  for (auto* e = Above(); e; e = e->Above()) m = e->ToParent() * m;
  return m;
}

void Element::Fill(float left, float bottom, float right, float top) {
  anchorMin = {0, 0};
  anchorMax = {1, 1};
  SetOffsets({left, bottom}, {-right, -top});
}
Vector2 Element::offsetMin() const { return {position.x - size.x * pivot.x, position.y - size.y * pivot.y}; }
Vector2 Element::offsetMax() const {
  return {position.x + size.x * (1 - pivot.x), position.y + size.y * (1 - pivot.y)};
}
void Element::SetOffsets(Vector2 min, Vector2 max) {
  size = max - min;
  position = Within(min, max, pivot);
}
Vector2 Element::localPosition() const {
  Vector2 room = Room(), hang = Within(anchorMin, anchorMax, pivot);
  auto* above = Above();
  Vector2 from = above ? above->pivot : Vector2{.5f, .5f};
  return {(hang.x - from.x) * room.x + position.x, (hang.y - from.y) * room.y + position.y};
}
void Element::SetLocalPosition(Vector2 p) { position = position + (p - localPosition()); }
Vector2 Element::ToWorld(Vector2 local) const {
  Vector2 own = RectSize();
  Vector2 p = ToScreen()({pivot.x * own.x + local.x, (1 - pivot.y) * own.y - local.y});
  return {p.x, SCREEN.y - p.y};
}
Vector2 Element::ToLocal(Vector2 world) const {
  Vector2 own = RectSize(), p = ToScreen().Back({world.x, SCREEN.y - world.y});
  return {p.x - pivot.x * own.x, (1 - pivot.y) * own.y - p.y};
}
void Element::SetWorldPosition(Vector2 p) {
  Affine m = Above() ? Above()->ToScreen() : Affine{};
  Vector2 to = m.Back({p.x, SCREEN.y - p.y}), room = Room(), hang = Within(anchorMin, anchorMax, pivot);
  position = {to.x - hang.x * room.x, (1 - hang.y) * room.y - to.y};
}
std::array<Vector2, 4> Element::WorldCorners() const {
  Vector2 own = RectSize();
  Affine m = ToScreen();
  auto at = [&](float x, float y) {
    Vector2 p = m({x, y});
    return Vector2{p.x, SCREEN.y - p.y};
  };
  return {at(0, own.y), at(0, 0), at(own.x, 0), at(own.x, own.y)};
}
bool Element::Contains(Vector2 world) const {
  Vector2 own = RectSize(), p = ToScreen().Back({world.x, SCREEN.y - world.y});
  return p.x >= 0 && p.y >= 0 && p.x < own.x && p.y < own.y;
}
Rect Element::OnScreen() const {
  Vector2 own = RectSize();
  return Bounds(ToScreen(), {0, 0, own.x, own.y});
}

// ---------------------------------------------------------------- changes of the tree
void Element::OnEnable() { Interface::Changed(); }
void Element::OnDisable() { Interface::Changed(); }
void Element::OnChildrenChanged() { Interface::Changed(); }
void Element::OnParentChanging(bool keepPlace) {
  if (keepPlace) _keep = worldPosition();
}
void Element::OnParentChanged(bool keepPlace) {
  Interface::Changed();
  _put = {1e9f, 1e9f};
  if (keepPlace) SetWorldPosition(_keep);
}

// ---------------------------------------------------------------- what it needs
Ptr<Flow> Element::Flowing() const {
  auto flow = Get<Flow>();
  return flow && flow->enabled() ? flow : Ptr<Flow>();
}
bool Element::InFlow() const {
  auto* above = Above();
  return above && !loose && above->object() == object()->parent() && above->Flowing();
}
float Element::WantedWidth() {
  if (std::exchange(_passWidth, Interface::pass()) == Interface::pass()) return _wantedWidth;
  if (size.x != _given.x) _own.x = anchorMin.x == anchorMax.x ? size.x : 0;  // set by code or template
  auto flow = Flowing();
  if (flow && flow->vanishes && flow->Empty()) return _wantedWidth = 0;
  float w = wish.x;
  if (w < 0 && flow) w = flow->Width();
  if (w < 0)
    if (auto scroll = Get<ScrollView>(); scroll && scroll->fitContent && scroll->horizontal)
      w = scroll->content->WantedWidth();
  if (w < 0) {
    auto graphic = Get<Graphic>();
    Size s = graphic ? graphic->Natural(most.x) : Size{-1, -1};
    w = s.w >= 0 ? s.w : _own.x;
  }
  return _wantedWidth = std::min(std::max(w, least.x), most.x);
}
float Element::WantedHeight(float width) {
  if (std::exchange(_passHeight, Interface::pass()) == Interface::pass() && _atWidth == width)
    return _wantedHeight;
  _atWidth = width;
  if (size.y != _given.y) _own.y = anchorMin.y == anchorMax.y ? size.y : 0;
  auto flow = Flowing();
  if (flow && flow->vanishes && flow->Empty()) return _wantedHeight = 0;
  float h = wish.y;
  if (h < 0 && flow) h = flow->Height(width);
  if (h < 0)
    if (auto scroll = Get<ScrollView>(); scroll && scroll->fitContent)
      h = scroll->content->WantedHeight(width);
  if (h < 0) {
    auto graphic = Get<Graphic>();
    Size s = graphic ? graphic->Natural(width) : Size{-1, -1};
    h = s.h >= 0 ? s.h : _own.y;
  }
  return _wantedHeight = std::min(std::max(h, least.y), most.y);
}
Vector2 Element::Wanted() {
  Interface::NextPass();
  float w = fitWidth || InFlow() ? WantedWidth() : width();
  return {WantedWidth(), WantedHeight(w)};
}
void Element::LayOut() {
  Interface::NextPass();
  Arrange();
}
void Element::Arrange() {
  if ((fitWidth || fitHeight) && !InFlow()) {
    if (fitWidth) SetWidth(WantedWidth());
    if (fitHeight) SetHeight(WantedHeight(width()));
    _given = size;
  }
  if (auto flow = Flowing()) flow->Arrange();
  auto below = [](auto& self, const SceneObject& o) -> void {
    for (int i = 0; i < o.childCount(); ++i) {
      auto child = o.child(i);
      if (!child->active()) continue;
      if (auto e = child->template Get<Element>())
        e->Arrange();
      else
        self(self, *child);
    }
  };
  below(below, *object());
}
}  // namespace Engine
