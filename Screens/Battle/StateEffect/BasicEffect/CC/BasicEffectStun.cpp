// A control that freezes a unit and raises an event when the last one ends.
#include "Screens/Battle/StateEffect/BasicEffect/CC/ControlMain.h"

using namespace StateEffectConst;
using Manager = StateEffectManager;

namespace {

class BasicEffectStunMain final : public ControlMain {
 public:
  static constexpr Counter COUNTERS[] = {&Manager::StunCount, &Manager::LockedExSkillCount};
  BasicEffectStunMain() : ControlMain(COUNTERS) {}

 private:
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -1);
    if (self.StateEffect.StunCount == 0) self.StateEffect.OnEndStun();
    Show(self, false);
  }
};
class BasicEffectStun : public BasicEffectSettings<BasicEffectStun, BasicEffectStunMain> {
 public:
  static constexpr BasicEffectInfo INFO{80002, "混乱#スタン", Category::CC, Style::DURATION};
};

BASIC_EFFECT(BasicEffectStun)

}  // namespace
