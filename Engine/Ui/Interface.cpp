#include "Engine/Ui/Interface.h"

#include "Engine/Ui/Button.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/ScreenPainter.h"

namespace Engine {
Color Interface::background{230, 225, 240};

static ShownElements& Shown() {
  static ShownElements shown;
  return shown;
}
static ScreenPainter& OnScreen() {
  static ScreenPainter painter;
  return painter;
}

void Interface::LayOut() { Shown().Update(); }
void Interface::Draw() {
  if (Shown().IsOutdated()) LayOut();  // the end of the frame may have freed what the list points at
  OnScreen().Draw(Shown());
}
Picture& Interface::screen() { return OnScreen().screen; }
Rect Interface::redrawn() { return OnScreen().redrawn; }
void Interface::Changed() { ++Shown().tree; }
unsigned Interface::tree() { return Shown().tree; }
unsigned Interface::pass() { return Shown().pass; }
void Interface::NextPass() { ++Shown().pass; }
void Interface::Reset() {
  Shown().Clear();
  OnScreen().Reset();
}

// ---------------------------------------------------------------- touches
static bool Covers(const ShownElements::Node& n, Vector2 p, float grow) {
  if (!n.clip.Has(p) || n.at.a * n.at.d - n.at.b * n.at.c == 0) return false;
  Vector2 q = n.at.Back(p);
  auto& m = n.graphic->touchMargin;
  float wide = grow > n.size.x ? (grow - n.size.x) / 2 : 0,
        high = grow > n.size.y ? (grow - n.size.y) / 2 : 0;
  return q.x >= m.left - wide && q.y >= m.top - high && q.x < n.size.x - m.right + wide &&
         q.y < n.size.y - m.bottom + high;
}
static std::vector<const ShownElements::Node*> NodesAt(Vector2 world, float grow) {
  Interface::LayOut();
  std::vector<const ShownElements::Node*> found;
  auto& all = Shown();
  Vector2 p{world.x, Interface::HEIGHT - world.y};
  for (auto s = all.surfaces.rbegin(); s != all.surfaces.rend(); ++s)
    for (auto i = s->nodes.rbegin(); i != s->nodes.rend(); ++i) {
      auto& n = all.nodes[size_t(*i)];
      if (!n.graphic || !n.graphic->raycastTarget || !n.touchable || !n.graphic->running()) continue;
      if (Covers(n, p, grow && n.press ? grow : 0)) found.push_back(&n);
    }
  return found;
}
Ptr<Element> Interface::Hit(Vector2 world) {
  const ShownElements::Node* direct = nullptr;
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
