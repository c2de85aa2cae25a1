#include "Engine/Ui/ScrollView.h"

#include <cmath>

#include "Engine/Ui/Graphic.h"
#include "Engine/Ui/Interface.h"

namespace Engine {
FIELDS_IN(ScrollView, Component, content, viewport, verticalBar, horizontalBar, vertical, horizontal, inertia,
          elastic, fitContent, wheelStep, deceleration)
FIELDS_IN(RowList, Component, scrollView, row, cellSize, spacing, padding, columns)

// ---------------------------------------------------------------- ScrollView
Vector2 ScrollView::Window() const { return (viewport ? viewport : Get<Element>())->RectSize(); }
Vector2 ScrollView::Room() const {
  Vector2 w = Window(), c = content->RectSize();
  return {std::max(0.f, c.x - w.x), std::max(0.f, c.y - w.y)};
}
// From the right edge: in the margin of the panel around it; where that is narrow, on the panel's last
// pixels.
static float BarPlace(const ScrollView& view) {
  constexpr float USUAL = 22, TO_EDGE = 6;
  const auto scroll = view.Get<Element>();
  const Rect own = scroll->OnScreen();
  for (auto at = view.object(); at; at = at->parent())
    if (auto image = at->Get<Image>(); image && image->color.a && image->look.top.a) {
      const Rect panel = at->Get<Element>()->OnScreen();
      const float scale = own.w / std::max(1.f, scroll->width());
      return std::clamp((panel.x + panel.w - own.x - own.w) / std::max(.01f, scale) - TO_EDGE, -TO_EDGE,
                        USUAL);
    }
  return USUAL;
}
Vector2 ScrollView::Place() const {  // from the upper left corner of the window to that of the content
  Vector2 w = Window(), c = content->RectSize(), hang = content->anchorMin;
  hang = {hang.x + (content->anchorMax.x - hang.x) * content->pivot.x,
          hang.y + (content->anchorMax.y - hang.y) * content->pivot.y};
  float left = hang.x * w.x + content->position.x - content->pivot.x * c.x;
  float top = hang.y * w.y + content->position.y + (1 - content->pivot.y) * c.y;
  return {-left, top - w.y};
}
void ScrollView::SetPlace(Vector2 p) {
  Vector2 by = p - Place();
  if (horizontal) content->position.x -= by.x;
  if (vertical) content->position.y += by.y;
}
float ScrollView::verticalNormalizedPosition() const {
  float room = Room().y;
  return room > 0 ? 1 - Place().y / room : 1;
}
float ScrollView::horizontalNormalizedPosition() const {
  float room = Room().x;
  return room > 0 ? Place().x / room : 0;
}
void ScrollView::SetVerticalNormalizedPosition(float p) {
  content->LayOut();
  velocity.y = 0;
  bool on = std::exchange(vertical, true);
  SetPlace({Place().x, (1 - p) * Room().y});
  vertical = on;
}
void ScrollView::SetHorizontalNormalizedPosition(float p) {
  content->LayOut();
  velocity.x = 0;
  bool on = std::exchange(horizontal, true);
  SetPlace({p * Room().x, Place().y});
  horizontal = on;
}
void ScrollView::ScrollTo(Ptr<Element> item, float place) {
  content->LayOut();
  auto corners = item->WorldCorners();
  Vector2 a = content->ToLocal(corners[1]), b = content->ToLocal(corners[3]), c = content->RectSize(),
          w = Window();
  float left = a.x + content->pivot.x * c.x, top = (1 - content->pivot.y) * c.y - a.y;
  float wide = b.x - a.x, high = a.y - b.y;
  Vector2 room = Room();
  velocity = {};
  SetPlace({std::clamp(left - (w.x - wide) * (1 - place), 0.f, room.x),
            std::clamp(top - (w.y - high) * (1 - place), 0.f, room.y)});
}
void ScrollView::Show(Ptr<Element> item) {
  content->LayOut();
  auto corners = item->WorldCorners();
  auto view = viewport ? viewport : Get<Element>();
  Vector2 w = view->RectSize();
  float top = (1 - view->pivot.y) * w.y - view->ToLocal(corners[1]).y;
  float bottom = (1 - view->pivot.y) * w.y - view->ToLocal(corners[3]).y;
  if (top < 0) SetPlace(Place() + Vector2{0, top});
  if (bottom > w.y) SetPlace(Place() + Vector2{0, bottom - w.y});
}

void ScrollView::OnTouch(const Pointer&) { velocity = {}; }
void ScrollView::OnBeginDrag(const Pointer&) {
  _dragging = true;
  _from = Place();
  _moved = {};
}
static float Pull(float at, float room, float window) {  // it gets harder beyond the end
  float over = at < 0 ? at : at > room ? at - room : 0;
  if (over == 0) return at;
  float soft = (1 - 1 / (std::fabs(over) * .55f / std::max(1.f, window) + 1)) * window;
  return (over < 0 ? 0 : room) + std::copysign(soft, over);
}
void ScrollView::OnDrag(const Pointer& p) {
  if (!_dragging) return;
  _moved = _moved + p.delta;
  Vector2 room = Room(), w = Window(), to{_from.x - _moved.x, _from.y + _moved.y};
  if (elastic)
    to = {Pull(to.x, room.x, w.x), Pull(to.y, room.y, w.y)};
  else
    to = {std::clamp(to.x, 0.f, room.x), std::clamp(to.y, 0.f, room.y)};
  SetPlace(to);
}
void ScrollView::OnEndDrag(const Pointer&) {
  _dragging = false;
  if (!inertia) velocity = {};
}
void ScrollView::OnDisable() {  // what is hidden does not hear that the drag has ended
  _dragging = false;
  velocity = {};
}
void ScrollView::OnWheel(const Pointer& p) {
  Vector2 room = Room(), at = Place();
  velocity = {};
  float x = at.x + p.wheel.x * wheelStep, y = at.y - p.wheel.y * wheelStep;
  if (!vertical) x -= p.wheel.y * wheelStep;
  SetPlace({std::clamp(x, 0.f, room.x), std::clamp(y, 0.f, room.y)});
}
static void Glide(float& at, float& speed, float room, float dt, float deceleration, bool elastic) {
  bool outside = at < 0 || at > room;
  if (!outside && speed == 0) return;
  if (outside && elastic) {  // springs back
    float end = at < 0 ? 0 : room;
    at = end + (at - end) * std::exp(-14 * dt);
    speed = 0;
    if (std::fabs(at - end) < .5f) at = end;
    return;
  }
  speed *= std::pow(deceleration, dt);
  if (std::fabs(speed) < 5) speed = 0;
  at += speed * dt;
  if (!elastic) at = std::clamp(at, 0.f, room);
}
void ScrollView::OnLateUpdate() {
  if (!content) return;
  float dt = World::current->unscaledDelta;
  Vector2 at = Place(), room = Room();
  if (_dragging) {
    if (dt > 0 && _last.x > -1e8f) {
      Vector2 speed = (at - _last) * (1 / dt);
      velocity = velocity + (speed - velocity) * std::min(1.f, dt * 12);
    }
  } else {
    Vector2 to = at;
    if (horizontal) Glide(to.x, velocity.x, room.x, dt, deceleration, elastic);
    if (vertical) Glide(to.y, velocity.y, room.y, dt, deceleration, elastic);
    if (!(to == at)) SetPlace(to);
    at = to;
  }
  if (at == _last && room == _room) return;
  bool first = _last.x < -1e8f;
  _last = at;
  _room = room;
  Vector2 window = Window();
  auto bar = [&](const Ptr<Element>& thumb, float place, float rest, float length, bool upright) {
    if (!thumb) return;
    auto track = thumb->object()->parent();
    (track != object() ? track : thumb->object())->SetActive(rest > 1);
    if (rest <= 1) return;
    float part = std::max(.08f, length / (length + rest)),
          from = std::clamp(place / rest, 0.f, 1.f) * (1 - part);
    if (upright && track != object()) track->Get<Element>()->position.x = BarPlace(*this);
    if (upright)
      thumb->anchorMin.y = 1 - from - part, thumb->anchorMax.y = 1 - from;
    else
      thumb->anchorMin.x = from, thumb->anchorMax.x = from + part;
  };
  bar(verticalBar, at.y, room.y, window.y, true);
  bar(horizontalBar, at.x, room.x, window.x, false);
  if (!first) scrolled({horizontalNormalizedPosition(), verticalNormalizedPosition()});
}

// ---------------------------------------------------------------- RowList
void RowList::OnEnable() {
  if (row) row->SetActive(false);
}
Rect RowList::PlaceOf(int i) const {
  auto content = scrollView->content;
  Vector2 own = row ? row->Get<Element>()->RectSize() : Vector2{100, 100};
  float room = content->width() - padding.left - padding.right;
  float w = cellSize.x > 0 ? cellSize.x : (room - float(columns - 1) * spacing.x) / float(columns);
  float h = cellSize.y > 0 ? cellSize.y : own.y;
  int line = i / columns;
  if (!_tops.empty())
    return {padding.left, _tops[size_t(line)], w, _tops[size_t(line) + 1] - _tops[size_t(line)] - spacing.y};
  return {padding.left + float(i % columns) * (w + spacing.x), padding.top + float(line) * (h + spacing.y), w,
          h};
}
void RowList::SetCount(int count, bool toTop) {
  _tops.clear();
  Take(count, toTop);
}
void RowList::SetHeights(std::vector<float> heights, bool toTop) {
  _tops = {padding.top};
  for (float h : heights) _tops.push_back(_tops.back() + h + spacing.y);
  Take(int(heights.size()), toTop);
}
void RowList::Take(int count, bool toTop) {
  _count = std::max(0, count);
  row->SetActive(false);
  auto content = scrollView->content;
  if (auto flow = content->Get<Flow>()) flow->Destroy();  // the rows are placed one by one
  content->fitHeight = false;
  Rect last = _count ? PlaceOf(_count - 1) : Rect{0, padding.top, 0, 0};
  content->SetHeight(last.y + last.h + padding.bottom);
  if (toTop) {
    scrollView->StopMovement();
    scrollView->SetVerticalNormalizedPosition(1);
  }
  Update(true);
}
Ptr<SceneObject> RowList::Find(int index) const {
  for (auto& c : _cells)
    if (c.index == index) return c.object;
  return {};
}
std::vector<std::pair<int, Ptr<SceneObject>>> RowList::Shown() const {
  std::vector<std::pair<int, Ptr<SceneObject>>> all;
  for (auto& c : _cells)
    if (c.index >= 0 && c.object) all.emplace_back(c.index, c.object);
  std::ranges::sort(all, {}, [](auto& p) { return p.first; });
  return all;
}
void RowList::ScrollTo(int index, float place) {
  Rect r = PlaceOf(std::clamp(index, 0, std::max(0, _count - 1)));
  auto window = (scrollView->viewport ? scrollView->viewport : scrollView->Get<Element>())->height();
  float room = std::max(1.f, scrollView->content->height() - window);
  scrollView->SetVerticalNormalizedPosition(
      1 - std::clamp((r.y - (window - r.h) * (1 - place)) / room, 0.f, 1.f));
  Update(false);
}
void RowList::OnLateUpdate() {
  if (scrollView && scrollView->content) Update(false);
}
void RowList::Update(bool again) {
  auto content = scrollView->content,
       view = scrollView->viewport ? scrollView->viewport : scrollView->Get<Element>();
  Vector2 window = view->RectSize();
  Vector2 at = content->ToLocal(view->WorldCorners()[1]);  // what lies at the window's upper edge
  float top = (1 - content->pivot.y) * content->height() - at.y;
  Vector2 seen{top, window.y + content->width() * 1e-3f};
  if (!again && seen == _seen) return;
  _seen = seen;
  int first = 0, end = 0;
  if (_count > 0 && !_tops.empty()) {
    auto line = std::upper_bound(_tops.begin(), _tops.end() - 1, top) - _tops.begin() - 1;
    first = std::max(0, int(line));
    end = int(std::lower_bound(_tops.begin(), _tops.end() - 1, top + window.y) - _tops.begin());
  } else if (_count > 0) {
    float step = PlaceOf(columns).y - PlaceOf(0).y;
    first = std::max(0, int(std::floor((top - padding.top) / std::max(1.f, step)))) * columns;
    end = (int(std::floor((top + window.y - padding.top) / std::max(1.f, step))) + 1) * columns;
  }
  first = std::clamp(first, 0, _count);
  end = std::clamp(end, first, _count);

  std::vector<Ptr<SceneObject>> free;
  std::erase_if(_cells, [&](Cell& c) {
    if (!c.object) return true;
    if (c.index >= first && c.index < end) return false;
    if (c.index >= 0) hidden(c.index, c.object);
    c.index = -1;
    return false;
  });
  for (int i = first; i < end; ++i) {
    Cell* cell = nullptr;
    for (auto& c : _cells)
      if (c.index == i) cell = &c;
    bool fresh = !cell;
    if (!cell)
      for (auto& c : _cells)
        if (c.index < 0) {
          cell = &c;
          break;
        }
    if (!cell) {
      _cells.push_back({-1, row->Clone(content->object())});
      cell = &_cells.back();
      auto e = cell->object->Get<Element>();
      e->loose = true;
      e->SetAnchors(0, 1, 0, 1);
      e->pivot = {.5f, .5f};
    }
    cell->index = i;
    auto object = cell->object;
    Rect r = PlaceOf(i);
    auto e = object->Get<Element>();
    e->size = {r.w, r.h};
    e->position = {r.x + r.w / 2, -r.y - r.h / 2};
    if (fresh || again) {
      object->SetActive(true);
      shown(i, object);  // may change the list
      if (!(_seen == seen) || end > _count) return;
    }
  }
  for (auto& c : _cells)
    if (c.index < 0 && c.object) c.object->SetActive(false);
}
}  // namespace Engine
