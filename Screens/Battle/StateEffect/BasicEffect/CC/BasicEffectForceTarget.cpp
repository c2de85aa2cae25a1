// A control that turns a unit against the one who fired it.
#include "Screens/Battle/StateEffect/BasicEffect/CC/ControlMain.h"

using namespace StateEffectConst;
using Manager = StateEffectManager;

namespace {

// Points a unit's ForceTarget at the one who fired, while ControlMain handles the counter that
// tells how many such controls overlap. The latest accepted start decides the target.
class BasicEffectForceTargetMain final : public ControlMain {
 public:
  static constexpr Counter COUNTERS[] = {&Manager::ForceTargetCount};
  BasicEffectForceTargetMain() : ControlMain(COUNTERS) {}

 private:
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (!ControlMain::OnStart(fire, self)) return false;
    self.ForceTarget = &fire;
    return true;
  }
  void OnEnd(BattleUnit& fire, BattleUnit& self) override {
    ControlMain::OnEnd(fire, self);
    // Must come after the base call, which lowers the count. With two overlapping controls the
    // first end leaves 1, so the target stays; the last end clears it.
    if (self.StateEffect.ForceTargetCount == 0) self.ForceTarget = nullptr;
  }
};
class BasicEffectForceTarget
    : public BasicEffectSettings<BasicEffectForceTarget, BasicEffectForceTargetMain> {
 public:
  static constexpr BasicEffectInfo INFO{80013, "魅了#挑発", Category::CC, Style::DURATION};
};

BASIC_EFFECT(BasicEffectForceTarget)

}  // namespace
