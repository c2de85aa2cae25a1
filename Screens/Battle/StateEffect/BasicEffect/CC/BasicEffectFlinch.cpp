// A short control after a heavy hit; a unit cannot flinch again for a while.
#include "Screens/Battle/StateEffect/BasicEffect/CC/ControlMain.h"

using namespace StateEffectConst;
using Manager = StateEffectManager;

namespace {

// Counts a flinch and an EX skill lock through ControlMain and starts a cool time on the unit. As
// that time lies in the unit's StateEffect, it is shared by all flinches there.
class BasicEffectFlinchMain final : public ControlMain {
 public:
  static constexpr Counter COUNTERS[] = {&Manager::FlinchCount, &Manager::LockedExSkillCount};
  BasicEffectFlinchMain() : ControlMain(COUNTERS) {}

 private:
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    // The cool time is tested first, so a refused flinch never reaches the base. It restarts only
    // once the base has accepted.
    if (self.StateEffect.FlinchCoolTime > 0 || !ControlMain::OnStart(fire, self)) return false;
    self.StateEffect.FlinchCoolTime = Battle().Config.FlinchCoolTime;
    return true;
  }
};
class BasicEffectFlinch : public BasicEffectSettings<BasicEffectFlinch, BasicEffectFlinchMain> {
 public:
  static constexpr BasicEffectInfo INFO{80001, "びっくり#怯み", Category::CC, Style::DURATION};
};

BASIC_EFFECT(BasicEffectFlinch)

}  // namespace
