#include "Engine/Ui/Interface.h"

#include <cmath>
#include <unordered_map>

#include "Engine/Draw/Camera.h"
#include "Engine/Draw/Simd.h"
#include "Engine/Draw/Threads.h"
#include "Engine/Ui/Button.h"
#include "Engine/Ui/Graphic.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/PaintEffects.h"

namespace Engine {
Color Interface::background{230, 225, 240};

// All that is shown, as a list: an idle frame only compares it with what was painted.
struct Stock {
  struct Painted {
    Affine at;
    Vector2 size;
    Rect clip, reach;  // reach: the part of the screen it was painted on
    float alpha = 0;
    bool grey = false;
    bool operator==(const Painted&) const = default;
  };
  struct Node {
    Element* element;
    Graphic* graphic;
    CanvasGroup* group;
    RectMask* mask;
    Flow* flow;
    Selectable* press;
    int parent, surface;
    Affine at;
    Vector2 size;
    float alpha = 1;
    bool grey = false, touchable = true, repaint = false;
    Rect clip;
    Painted painted;
    ShadowEffect* shadow = nullptr;
    EdgeFade* fade = nullptr;
  };
  struct Surface {
    Canvas* canvas;
    ptrdiff_t layer;
    int order;
    std::vector<int> nodes;
  };
  std::vector<Node> nodes;
  std::vector<Surface> surfaces;  // from back to front
  unsigned tree = 1, built = 0, pass = 1;
  std::vector<Rect> dirty;
  Picture screen;
  Rect redrawn;
  Painter painter;

  // Everything below the lowest surface that keeps changing, as one picture.
  Picture below;
  int belowCount = 0, lowest = 0, calm = 0;
  bool changed = false, painted = false;

  void Collect(SceneObject& o, int parent, int surface, Canvas* root);
  void Build();
  bool Look();  // what changed; true when the layout may be another one
  void Arrange();
  void Place();
  void Dirty(const Rect& r);
  void Paint(Picture& target, const Rect& part, int from, int to);
  void Draw();

  // Over a scene, the interface is painted on a clear sheet of its own, so what rests there stays as it is.
  Picture sheet;
  void Compose(const Picture& scene);
};
static Stock& All() {
  static Stock all;
  return all;
}

// ---------------------------------------------------------------- the list
void Stock::Collect(SceneObject& o, int parent, int surface, Canvas* root) {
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
      surfaces[surface].nodes.push_back(int(nodes.size()) - 1);
    }
    parent = at;
  }
  for (int i = 0; i < o.childCount(); ++i)
    if (auto child = o.child(i); child->active()) Collect(*child, parent, surface, root);
}
void Stock::Build() {
  built = tree;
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
  for (auto& [graphic, old] : before) Dirty(old.second.reach);
  belowCount = 0;
}

// ---------------------------------------------------------------- the frame
bool Stock::Look() {
  bool layout = false, any = false;
  if (built == tree)  // else canvases may be gone
    for (auto& s : surfaces) {
      auto* c = s.canvas;
      if (c->sortingLayer != c->_seenLayer || c->sortingOrder != c->_seenOrder ||
          c->overrideSorting != c->_seenOverride) {
        ++tree;
        break;
      }
    }
  if (built != tree) {
    Build();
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
  changed = any;
  return layout;
}
void Stock::Arrange() {
  Interface::NextPass();
  for (auto& s : surfaces)
    if (s.nodes.empty() || nodes[s.nodes[0]].parent < 0)
      if (auto e = s.canvas->Get<Element>()) e->Arrange();
  for (auto& n : nodes) n.element->_seen = n.element->Now();
}
void Stock::Dirty(const Rect& r) {
  Rect part = r.Common({0, 0, Interface::WIDTH, Interface::HEIGHT});
  if (part.empty()) return;
  for (size_t i = 0; i < dirty.size(); ++i) {
    Rect both = part.Around(dirty[i]);
    if (both.w * both.h > 1.2f * (part.w * part.h + dirty[i].w * dirty[i].h) && dirty.size() < 12) continue;
    dirty.erase(dirty.begin() + ptrdiff_t(i));
    return Dirty(both);
  }
  dirty.push_back(part);
}
void Stock::Place() {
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
      Dirty(n.painted.reach);
      Dirty(now.reach);
      lowest = std::min(lowest, n.surface);
    }
    n.repaint = false;
    n.painted = now;
  }
}

// ---------------------------------------------------------------- drawing
void Stock::Paint(Picture& target, const Rect& part, int from, int to) {
  // What fades out at its sides is painted over a copy of what lies there, which then shows through.
  struct Fading {
    int node, x, y;
    Rect whole;
    Picture before;
  };
  std::vector<Fading> fading;
  auto end = [&] {
    painter.PaintOn(target, part);
    auto& [node, x, y, whole, before] = fading.back();
    auto& at = nodes[size_t(node)].at;
    nodes[size_t(node)].fade->Apply(target, before, x, y, whole, std::hypot(at.a, at.b));
    fading.pop_back();
  };
  auto below = [&](const Node& n, int above) {
    return n.parent >= above || n.element == nodes[size_t(above)].element;
  };
  for (int s = from; s < to; ++s) {
    for (int i : surfaces[size_t(s)].nodes) {
      auto& n = nodes[size_t(i)];
      while (!fading.empty() && !below(n, fading.back().node)) end();
      if (n.fade) {
        Rect whole = Bounds(n.at, {0, 0, n.size.x, n.size.y}), in = whole.Common(n.clip).Common(part);
        int x = int(in.x), y = int(in.y), right = std::min(target.width(), int(std::ceil(in.x + in.w))),
            bottom = std::min(target.height(), int(std::ceil(in.y + in.h)));
        if (!in.empty() && right > x && bottom > y) {
          painter.PaintOn(target, part);
          fading.push_back({i, x, y, whole, target.Part(x, y, right - x, bottom - y).Copy()});
        }
      }
      if (!n.graphic || n.painted.reach.Common(part).empty()) continue;
      painter.at = n.at;
      painter.alpha = n.alpha;
      painter.clip = n.clip.Common(part);
      painter.grey = n.grey;
      if (n.shadow) n.shadow->Paint(*n.graphic, painter, {n.size.x, n.size.y});
      n.graphic->Paint(painter, {n.size.x, n.size.y});
    }
    while (!fading.empty()) end();
  }
  painter.PaintOn(target, part);
}
static void Clear(Picture& picture, const Rect& part) {
  constexpr int ROWS = 64;
  const int left = std::max(0, int(part.x)),
            right = std::min(picture.width(), int(std::ceil(part.x + part.w)));
  const int top = std::max(0, int(part.y)),
            bottom = std::min(picture.height(), int(std::ceil(part.y + part.h)));
  if (left >= right) return;
  Parallel((bottom - top + ROWS - 1) / ROWS, [&](int job) {
    for (int y = top + job * ROWS; y < std::min(bottom, top + (job + 1) * ROWS); ++y)
      std::fill(picture.Row(y) + left, picture.Row(y) + right, 0u);
  });
}
void Stock::Compose(const Picture& scene) {
  constexpr int ROWS = 24;
  const int width = screen.width();
  Parallel((screen.height() + ROWS - 1) / ROWS, [&](int job) {
    for (int y = job * ROWS; y < std::min(screen.height(), (job + 1) * ROWS); ++y) {
      const uint32_t *below = scene.Row(y), *above = sheet.Row(y);
      uint32_t* out = screen.Row(y);
      const __m128i zero = _mm_setzero_si128(), full = _mm_set1_epi16(255), half = _mm_set1_epi16(128);
      for (int x = 0; x < width; x += 4) {
        const __m128i a = _mm_loadu_si128(reinterpret_cast<const __m128i*>(above + x)),
                      b = _mm_loadu_si128(reinterpret_cast<const __m128i*>(below + x));
        __m128i sum = b;
        if (_mm_movemask_epi8(_mm_cmpeq_epi8(a, zero)) != 0xffff) {
          auto under = [&](__m128i top, __m128i low) {
            __m128i alpha = _mm_shufflehi_epi16(_mm_shufflelo_epi16(top, 0xff), 0xff);
            __m128i v = _mm_add_epi16(_mm_mullo_epi16(low, _mm_sub_epi16(full, alpha)), half);
            return _mm_srli_epi16(_mm_add_epi16(v, _mm_srli_epi16(v, 8)), 8);
          };
          sum = _mm_adds_epu8(
              a, _mm_packus_epi16(under(_mm_unpacklo_epi8(a, zero), _mm_unpacklo_epi8(b, zero)),
                                  under(_mm_unpackhi_epi8(a, zero), _mm_unpackhi_epi8(b, zero))));
        }
        _mm_storeu_si128(reinterpret_cast<__m128i*>(out + x), sum);
      }
    }
  });
}
void Stock::Draw() {
  redrawn = {};
  constexpr Rect whole{0, 0, Interface::WIDTH, Interface::HEIGHT};
  const Picture& scene = Cameras::Draw();
  if (!screen) screen = Picture(int(whole.w), int(whole.h));
  if (bool(scene) != bool(sheet) || !painted) {
    sheet = scene ? Picture(int(whole.w), int(whole.h)) : Picture();
    painted = true;
    below = {};
    belowCount = lowest = 0;
    dirty = {whole};
  }
  Picture& target = scene ? sheet : screen;
  const auto compose = [&] {
    if (!scene) return;
    Compose(scene);
    redrawn = whole;
  };
  if (dirty.empty()) return compose();
  auto reset = [&](const Rect& clip) {
    painter.at = {};
    painter.alpha = 1;
    painter.clip = clip;
    painter.grey = false;
  };
  int count = int(surfaces.size()), still = std::min(lowest, count);
  if (still < belowCount) belowCount = 0;
  calm = still > 0 ? calm + 1 : 0;
  if (!belowCount && calm > 3 && still > 0) {  // an open window moves over a scene at rest
    if (!below) below = Picture(int(whole.w), int(whole.h));
    reset(whole);
    if (scene)
      Clear(below, whole);
    else
      painter.Fill(whole, Interface::background);
    Paint(below, whole, 0, still);
    belowCount = still;
  }
  for (auto& part : dirty) {
    reset(part);
    if (scene) Clear(target, part);
    if (belowCount)
      painter.Show(below, whole);
    else if (!scene)
      painter.Fill(whole, Interface::background);
    Paint(target, part, belowCount, count);
    redrawn = redrawn.Around(part);
  }
  dirty.clear();
  lowest = 1 << 30;
  compose();
}

void Interface::LayOut() {
  auto& all = All();
  if (all.Look()) {
    all.Arrange();
    if (all.built != all.tree) all.Look();
  }
  if (std::exchange(all.changed, false)) all.Place();
}
void Interface::Draw() {
  if (All().built != All().tree) LayOut();  // the end of the frame may have freed what the list points at
  All().Draw();
}
Picture& Interface::screen() { return All().screen; }
Rect Interface::redrawn() { return All().redrawn; }
void Interface::Changed() { ++All().tree; }
unsigned Interface::tree() { return All().tree; }
unsigned Interface::pass() { return All().pass; }
void Interface::NextPass() { ++All().pass; }
void Interface::Reset() {
  auto& all = All();
  all.nodes.clear();
  all.surfaces.clear();
  all.dirty = {{0, 0, WIDTH, HEIGHT}};
  all.below = all.sheet = {};
  all.belowCount = all.lowest = 0;
  ++all.tree;
}

// ---------------------------------------------------------------- touches
static bool Covers(const Stock::Node& n, Vector2 p, float grow) {
  if (!n.clip.Has(p) || n.at.a * n.at.d - n.at.b * n.at.c == 0) return false;
  Vector2 q = n.at.Back(p);
  auto& m = n.graphic->touchMargin;
  float wide = grow > n.size.x ? (grow - n.size.x) / 2 : 0,
        high = grow > n.size.y ? (grow - n.size.y) / 2 : 0;
  return q.x >= m.left - wide && q.y >= m.top - high && q.x < n.size.x - m.right + wide &&
         q.y < n.size.y - m.bottom + high;
}
static std::vector<const Stock::Node*> NodesAt(Vector2 world, float grow) {
  Interface::LayOut();
  std::vector<const Stock::Node*> found;
  auto& all = All();
  Vector2 p{world.x, Interface::HEIGHT - world.y};
  for (auto s = all.surfaces.rbegin(); s != all.surfaces.rend(); ++s)
    for (auto i = s->nodes.rbegin(); i != s->nodes.rend(); ++i) {
      auto& n = all.nodes[size_t(*i)];
      if (!n.graphic || !n.graphic->raycastTarget || !n.touchable || !n.graphic->running()) continue;
      if (Covers(n, p, grow && n.press ? grow : 0)) found.push_back(&n);
    }
  return found;
}
std::vector<Ptr<Element>> Interface::HitAll(Vector2 world) {
  std::vector<Ptr<Element>> all;
  for (auto* n : NodesAt(world, 0)) all.push_back(n->element);
  return all;
}
Ptr<Element> Interface::Hit(Vector2 world) {
  const Stock::Node* direct = nullptr;
  if (auto all = NodesAt(world, 0); !all.empty()) direct = all[0];
  if (direct && direct->element->object()->GetInParents<Selectable>()) return direct->element;
  for (auto* n : NodesAt(world, 88)) {  // a small control in front of what was hit
    if (n == direct) break;
    if (n->press) return n->element;
  }
  return direct ? Ptr<Element>(direct->element) : Ptr<Element>();
}
bool Interface::IsPointerOver() { return bool(Hit(Input::position())); }

REGISTER OnStage(Stage::LAYOUT, Interface::LayOut);
}  // namespace Engine
