#include "Engine/Ui/Flow.h"

#include <cmath>

#include "Engine/Ui/Interface.h"
#include "Engine/Ui/Label.h"
#include "Engine/Ui/ScrollView.h"

namespace Engine {
FIELDS_IN(Flow, Component, direction, padding, spacing, along, reversed, keepSizes, vanishes, cellSize,
          columns)

void Flow::OnEnable() { Interface::Changed(); }
void Flow::Restore() {
  for (auto* c : Children()) c->_put = {1e9f, 1e9f};
  Get<Element>()->LayOut();
}
std::vector<Element*> Flow::Children() const {
  std::vector<Element*> all;
  for (int i = 0; i < object()->childCount(); ++i) {
    auto child = object()->child(i);
    if (!child->active()) continue;
    if (auto e = child->Get<Element>(); e && !e->loose) all.push_back(e.get());
  }
  if (reversed) std::ranges::reverse(all);
  return all;
}
int Flow::Columns(float width, int count) const {
  if (columns > 0) return columns;
  if (cellSize.x <= 0 || width <= 0) return std::max(1, count);
  float room = width - padding.left - padding.right;
  return std::max(1, int((room + spacing.x + .01f) / std::max(1.f, cellSize.x + spacing.x)));
}

bool Flow::Empty() {
  for (auto* e : Children())
    if (e->WantedWidth() > 0 && e->WantedHeight(e->WantedWidth()) > 0) return false;
  return true;
}
// An empty text has neither room nor a gap; what grows has its gap even where nothing is left for it.
static bool TakesRoom(const Element& e, float size) { return size > 0 || e.grow > 0; }
float Flow::Width() {
  auto all = Children();
  float w = 0, gaps = 0;
  int count = 0;
  if (direction == Direction::GRID) {
    int n = Columns(0, int(all.size()));
    float cell = cellSize.x;
    if (cell <= 0)
      for (auto* e : all) cell = std::max(cell, e->WantedWidth());
    n = std::min(n, std::max(1, int(all.size())));
    w = n * cell + (n - 1) * spacing.x;
  } else
    for (auto* e : all) {
      float k = e->WantedWidth();
      w = direction == Direction::ROW ? w + k : std::max(w, k);
      if (direction == Direction::ROW && TakesRoom(*e, k)) gaps += count++ ? spacing.x : 0;
    }
  return w > 0 || direction != Direction::ROW ? w + gaps + padding.left + padding.right : w;
}

// The widths that children of a row get, or the heights of those of a column.
static void Share(std::vector<float>& sizes, const std::vector<Element*>& all, float room, bool row) {
  float sum = 0, grow = 0;
  for (size_t i = 0; i < all.size(); ++i)
    sum += sizes[i], grow += sizes[i] > 0 || all[i]->grow > 0 ? all[i]->grow : 0;
  float rest = room - sum;
  if (rest > 0 && grow > 0) {
    for (size_t i = 0; i < all.size(); ++i) sizes[i] += rest * all[i]->grow / grow;
  } else if (rest < -.5f) {  // what can grow and what is text gives way
    auto isText = [](Element* e) {
      auto label = e->Get<Label>();
      return label && label->weight != Weight::ICONS;
    };
    auto soft = [&](Element* e) { return e->grow > 0 || (row ? isText(e) : bool(e->Get<ScrollView>())); };
    float give = 0;
    for (size_t i = 0; i < all.size(); ++i)
      if (soft(all[i])) give += std::max(0.f, sizes[i] - (row ? all[i]->least.x : all[i]->least.y));
    if (give <= 0) return;
    float part = std::min(1.f, -rest / give);
    for (size_t i = 0; i < all.size(); ++i)
      if (soft(all[i]))
        sizes[i] -= part * std::max(0.f, sizes[i] - (row ? all[i]->least.x : all[i]->least.y));
  }
}

float Flow::Height(float width) {
  auto all = Children();
  float room = width - padding.left - padding.right, h = 0, gaps = 0;
  int count = 0;
  auto across = [&](Element* e) {
    return e->across == Place::FILL && !keepSizes ? room : std::min(room, e->WantedWidth());
  };
  if (direction == Direction::GRID) {
    int n = Columns(width, int(all.size())), rows = (int(all.size()) + n - 1) / n;
    float cell = cellSize.y, w = cellSize.x > 0 ? cellSize.x : (room - (n - 1) * spacing.x) / n;
    if (cell <= 0)
      for (auto* e : all) cell = std::max(cell, e->WantedHeight(w));
    h = rows * cell + std::max(0, rows - 1) * spacing.y;
  } else if (direction == Direction::ROW) {
    std::vector<float> widths;
    for (auto* e : all) {
      widths.push_back(e->WantedWidth());
      if (TakesRoom(*e, widths.back())) room -= count++ ? spacing.x : 0;
    }
    Share(widths, all, room, true);
    for (size_t i = 0; i < all.size(); ++i) h = std::max(h, all[i]->WantedHeight(widths[i]));
  } else
    for (auto* e : all) {
      float k = e->WantedHeight(across(e));
      h = direction == Direction::COLUMN ? h + k : std::max(h, k);
      if (direction == Direction::COLUMN && TakesRoom(*e, k)) gaps += count++ ? spacing.y : 0;
    }
  return h > 0 || all.empty() ? h + gaps + padding.top + padding.bottom : h;
}

void Flow::Put(Element& child, Rect to) {  // y down from the top left of this one
  child.anchorMin = child.anchorMax = {0, 1};
  if (!keepSizes) child.size = {to.w, to.h};
  child._given = child.size;
  Vector2 place{to.x + child.size.x * child.pivot.x, -to.y - child.size.y * (1 - child.pivot.y)};
  // What code has moved away stays where it is.
  if (child._put.x == 1e9f || child.position.x == child._put.x) child.position.x = place.x;
  if (child._put.y == 1e9f || child.position.y == child._put.y) child.position.y = place.y;
  child._put = place;
}
static void Within(Place place, float want, float& at, float& length) {
  if (place == Place::FILL) return;
  float rest = length - std::min(want, length);
  at += place == Place::START ? 0 : place == Place::END ? rest : std::floor(rest / 2);
  length -= rest;
}
void Flow::Arrange() {
  auto all = Children();
  if (all.empty()) return;
  Vector2 own = Get<Element>()->RectSize();
  Rect in = Rect{0, 0, own.x, own.y}.Inside(padding.left, padding.top, padding.right, padding.bottom);

  if (direction == Direction::STACK) {
    for (auto* e : all) {
      Rect to = in;
      float w = e->WantedWidth();
      Within(e->across, w, to.x, to.w);
      if (e->across != Place::FILL) Within(Place::CENTRE, e->WantedHeight(to.w), to.y, to.h);
      Put(*e, to);
    }
    return;
  }
  if (direction == Direction::GRID) {
    int n = Columns(own.x, int(all.size()));
    float w = cellSize.x > 0 ? cellSize.x : (in.w - (n - 1) * spacing.x) / n, h = cellSize.y;
    if (h <= 0)
      for (auto* e : all) h = std::max(h, e->WantedHeight(w));
    int used = std::min(n, int(all.size()));
    float x = in.x, length = in.w;
    Within(along == Place::FILL ? Place::START : along, used * w + (used - 1) * spacing.x, x, length);
    for (int i = 0; i < int(all.size()); ++i)
      Put(*all[i], {x + (i % n) * (w + spacing.x), in.y + (i / n) * (h + spacing.y), w, h});
    return;
  }

  bool row = direction == Direction::ROW;
  float gap = row ? spacing.x : spacing.y, room = row ? in.w : in.h, used = 0;
  std::vector<float> sizes, others;
  int count = 0;
  for (auto* e : all) {
    float w = e->WantedWidth();
    if (row)
      sizes.push_back(w);
    else {
      others.push_back(e->across == Place::FILL && !keepSizes ? in.w : std::min(in.w, w));
      sizes.push_back(e->WantedHeight(others.back()));
    }
    if (TakesRoom(*e, sizes.back())) used += count++ ? gap : 0;
  }
  Share(sizes, all, room - used, row);
  for (float s : sizes) used += s;
  float at = row ? in.x : in.y, length = room, spread = 0;
  if (along != Place::FILL)
    Within(along, used, at, length);
  else if (count > 1)
    spread = std::max(0.f, room - used) / float(count - 1);
  for (size_t i = 0; i < all.size(); ++i) {
    auto* e = all[i];
    Rect to = row ? Rect{at, in.y, sizes[i], in.h} : Rect{at, at, in.w, sizes[i]};
    if (row)
      Within(e->across, e->WantedHeight(sizes[i]), to.y, to.h);
    else {
      to.x = in.x;
      Within(e->across, others[i], to.x, to.w);
    }
    Put(*e, to);
    if (TakesRoom(*e, sizes[i])) at += sizes[i] + gap + spread;
  }
}
}  // namespace Engine
