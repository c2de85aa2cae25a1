#include "Engine/Ui/ShownElements.h"

#include <cmath>
#include <unordered_map>

#include "Engine/Ui/Button.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/PaintEffects.h"

namespace Engine {
void ShownElements::Update() {
  if (FindChanges()) {
    Arrange();
    if (IsOutdated()) FindChanges();
  }
  if (std::exchange(_hasChanged, false)) Place();
}
void ShownElements::Clear() {
  nodes.clear();
  surfaces.clear();
  dirty = {{0, 0, Interface::WIDTH, Interface::HEIGHT}};
  lowest = 0;
  ++tree;
}

void ShownElements::Collect(SceneObject& o, int parent, int surface, Canvas* root) {
  Element* element = nullptr;
  CanvasGroup* group = nullptr;
  RectMask* mask = nullptr;
  Flow* flow = nullptr;
  Selectable* press = nullptr;
  Canvas* canvas = nullptr;
  ShadowEffect* shadow = nullptr;
  EdgeFade* fade = nullptr;
  Graphic* graphics[4] = {};
  int count = 0;
  o.EachComponent([&](Component& c) {
    const auto& type = typeid(c);
    if (type == typeid(Element))
      element = static_cast<Element*>(&c);
    else if (type == typeid(Flow))
      flow = static_cast<Flow*>(&c);
    else if (auto* g = dynamic_cast<Graphic*>(&c))
      count < 4 ? graphics[count++] = g : nullptr;
    else if (auto* s = dynamic_cast<Selectable*>(&c))
      press = s;
    else if (!c.enabled())
      return;
    else if (auto* x = dynamic_cast<CanvasGroup*>(&c))
      group = x;
    else if (auto* m = dynamic_cast<RectMask*>(&c))
      mask = m;
    else if (auto* k = dynamic_cast<Canvas*>(&c))
      canvas = k;
    else if (auto* e = dynamic_cast<ShadowEffect*>(&c))
      shadow = e;
    else if (auto* f = dynamic_cast<EdgeFade*>(&c))
      fade = f;
  });
  if (canvas && canvas != root && canvas->overrideSorting) {
    surface = int(surfaces.size());
    surfaces.push_back({canvas, 0, 0, {}});
  }
  if (element) {
    int at = int(nodes.size());
    for (int i = 0; i < std::max(1, count); ++i) {
      nodes.push_back({element, graphics[i], i ? nullptr : group, i ? nullptr : mask, i ? nullptr : flow,
                       press, parent, surface});
      nodes.back().shadow = shadow;
      nodes.back().fade = i ? nullptr : fade;
      nodes.back().overlay = dynamic_cast<Overlay*>(graphics[i]);
      surfaces[surface].nodes.push_back(int(nodes.size()) - 1);
    }
    parent = at;
  }
  for (int i = 0; i < o.childCount(); ++i)
    if (auto child = o.child(i); child->active()) Collect(*child, parent, surface, root);
}
void ShownElements::List() {
  _listed = tree;
  std::unordered_map<Graphic*, std::pair<int, Painted>> before;
  for (auto& s : surfaces)
    for (int i : s.nodes)
      if (!nodes[i].painted.reach.empty())
        before.emplace(nodes[i].graphic, std::pair(int(before.size()), nodes[i].painted));
  nodes.clear();
  surfaces.clear();
  for (auto* c : Canvas::Shown()) {
    if (c->destroyed()) continue;  // its hooks run at the end of the frame
    if (auto above = c->object()->parent(); above && above->GetInParents<Canvas>()) continue;
    surfaces.push_back({c, 0, 0, {}});
    Collect(*c->object(), -1, int(surfaces.size()) - 1, c);
  }
  for (auto& s : surfaces) {
    s.layer = std::ranges::find(Canvas::layers, s.canvas->sortingLayer) - Canvas::layers.begin();
    s.order = s.canvas->sortingOrder;
    s.canvas->_seenLayer = s.canvas->sortingLayer;
    s.canvas->_seenOrder = s.canvas->sortingOrder;
    s.canvas->_seenOverride = s.canvas->overrideSorting;
  }
  std::ranges::stable_sort(surfaces, {}, [](const Surface& s) { return std::pair(s.layer, s.order); });
  int last = -1;
  for (size_t s = 0; s < surfaces.size(); ++s)
    for (int i : surfaces[s].nodes) {
      nodes[i].surface = int(s);
      auto it = before.find(nodes[i].graphic);
      if (!nodes[i].graphic || it == before.end()) continue;
      nodes[i].painted = it->second.second;
      if (it->second.first < last)  // lies on others now
        nodes[i].repaint = true;
      else
        last = it->second.first;
      before.erase(it);
    }
  for (auto& [graphic, old] : before) AddDirty(old.second.reach);
  lowest = 0;
}

bool ShownElements::FindChanges() {
  bool layout = false, any = false;
  if (_listed == tree)  // else canvases may be gone
    for (auto& s : surfaces) {
      auto* c = s.canvas;
      if (c->sortingLayer != c->_seenLayer || c->sortingOrder != c->_seenOrder ||
          c->overrideSorting != c->_seenOverride) {
        ++tree;
        break;
      }
    }
  if (_listed != tree) {
    List();
    layout = any = true;
  }
  for (auto& n : nodes) {
    if (auto now = n.element->Now(); !(now == n.element->_seen)) {
      any = true;
      auto& old = n.element->_seen;
      layout |= !(now.size == old.size && now.anchorMin == old.anchorMin && now.anchorMax == old.anchorMax &&
                  now.least == old.least && now.most == old.most && now.wish == old.wish &&
                  now.grow == old.grow && now.across == old.across && now.loose == old.loose &&
                  now.fitWidth == old.fitWidth && now.fitHeight == old.fitHeight);
      old = now;
    }
    if (n.graphic) {
      n.graphic->_resized = false;
      if (n.graphic->Changed() || n.graphic->_dirty || n.graphic->enabled() != n.graphic->_shown) {
        n.repaint = any = true;
        n.graphic->_dirty = false;
        n.graphic->_shown = n.graphic->enabled();
      }
      layout |= n.graphic->_resized;
    }
    if (n.flow)
      if (auto now = n.flow->Now(); !(now == n.flow->_seen)) {
        n.flow->_seen = now;
        layout = any = true;
      }
    if (n.group && n.group->alpha != n.group->_seen) {
      n.group->_seen = n.group->alpha;
      any = true;
    }
    if (n.mask && !(n.mask->padding == n.mask->_seen)) {
      n.mask->_seen = n.mask->padding;
      any = true;
    }
    if (n.press) any |= n.press->Give();
  }
  _hasChanged = any;
  return layout;
}
void ShownElements::Arrange() {
  Interface::NextPass();
  for (auto& s : surfaces)
    if (s.nodes.empty() || nodes[s.nodes[0]].parent < 0)
      if (auto e = s.canvas->Get<Element>()) e->Arrange();
  for (auto& n : nodes) n.element->_seen = n.element->Now();
}
void ShownElements::AddDirty(const Rect& r) {
  Rect part = r.Common({0, 0, Interface::WIDTH, Interface::HEIGHT});
  if (part.empty()) return;
  for (size_t i = 0; i < dirty.size(); ++i) {
    Rect both = part.Around(dirty[i]);
    if (both.w * both.h > 1.2f * (part.w * part.h + dirty[i].w * dirty[i].h) && dirty.size() < 12) continue;
    dirty.erase(dirty.begin() + ptrdiff_t(i));
    return AddDirty(both);
  }
  dirty.push_back(part);
}
void ShownElements::Place() {
  constexpr Rect screenRect{0, 0, Interface::WIDTH, Interface::HEIGHT};
  for (auto& n : nodes) {
    const Node* above = n.parent < 0 ? nullptr : &nodes[size_t(n.parent)];
    Vector2 room = above ? above->size : Vector2{Interface::WIDTH, Interface::HEIGHT};
    n.size = n.element->SizeIn(room);
    n.at = n.element->PlaceIn(room, n.size);
    if (above) n.at = above->at * n.at;
    if (n.press && n.press->_give > 0) {  // gives under the finger, about its middle
      float k = 1 - (1 - n.press->pressedScale) * n.press->_give;
      n.at = n.at * Affine{k, 0, 0, k, {n.size.x * (1 - k) / 2, n.size.y * (1 - k) / 2}};
    }
    n.alpha = above ? above->alpha : 1;
    n.touchable = !above || above->touchable;
    n.grey = (above && above->grey) || (n.press && !n.press->interactable && n.press->dims);
    n.clip = above ? above->clip : screenRect;
    if (n.group) {
      n.alpha = (n.group->ignoreParentGroups ? 1 : n.alpha) * std::clamp(n.group->alpha, 0.f, 1.f);
      n.touchable = (n.group->ignoreParentGroups || n.touchable) && n.group->blocksTouches;
    }
    if (n.mask) {
      auto& p = n.mask->padding;
      n.clip = n.clip.Common(
          Bounds(n.at, Rect{0, 0, n.size.x, n.size.y}.Inside(p.left, p.top, p.right, p.bottom)));
    }
    if (!n.graphic) continue;
    Painted now{n.at, n.size, n.clip, {}, n.alpha, n.grey};
    if (n.alpha > 0 && n.graphic->enabled() && n.size.x > 0 && n.size.y > 0) {
      Rect reach = n.graphic->Reach({n.size.x, n.size.y}), r = Bounds(n.at, reach);
      if (n.shadow)
        for (auto& copy : n.shadow->Copies())
          r = r.Around(Bounds(n.at, {reach.x + copy.offset.x, reach.y - copy.offset.y, reach.w, reach.h}));
      r = {std::floor(r.x) - 1, std::floor(r.y) - 1, std::ceil(r.w) + 3, std::ceil(r.h) + 3};
      now.reach = r.Common(n.clip);
    }
    if (now.reach.empty() ? !n.painted.reach.empty() : n.repaint || !(now == n.painted)) {
      AddDirty(n.painted.reach);
      AddDirty(now.reach);
      lowest = std::min(lowest, n.surface);
    }
    n.repaint = false;
    n.painted = now;
  }
}
}  // namespace Engine
