// A control that freezes a unit and breaks at a heavy hit.
#include "Screens/Battle/StateEffect/BasicEffect/CC/ControlMain.h"

using namespace StateEffectConst;
using Manager = StateEffectManager;

namespace {

// Holds a unit through ControlMain's counters and listens to the damage it takes, ending itself
// early when one hit is large enough. The listener is registered after an accepted start and
// removed at the end.
class BasicEffectStoneMain final : public ControlMain, public DotEventListener {
 public:
  static constexpr double CANCEL_DAMAGE_RATIO = 0.25;
  static constexpr Counter COUNTERS[] = {&Manager::StoneCount, &Manager::LockedExSkillCount};
  BasicEffectStoneMain() : ControlMain(COUNTERS) {}
  void OnDamage(const StateEffect&, BattleUnit&, BattleUnit& self, BattleDamageStatus& damage) override {
    // Hits are judged singly and not summed: at a maximum of 1000 HP, 250 damage breaks the
    // control and 249 doesn't. The casts keep the fraction that whole-number division would drop.
    if (double(damage.ResultDmg) / double(self.Status.MaxHp.Value()) >= CANCEL_DAMAGE_RATIO) Kill(false);
  }

 private:
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (!ControlMain::OnStart(fire, self)) return false;
    // The list holds a bare pointer to this effect, so OnEnd has to erase it before the effect is
    // gone.
    self.StateEffect.DotEventHook.OnDamageList.push_back(this);
    return true;
  }
  void OnEnd(BattleUnit& fire, BattleUnit& self) override {
    std::erase(self.StateEffect.DotEventHook.OnDamageList, this);
    ControlMain::OnEnd(fire, self);
  }
};
class BasicEffectStone : public BasicEffectSettings<BasicEffectStone, BasicEffectStoneMain> {
 public:
  static constexpr BasicEffectInfo INFO{80005, "ど忘れ#石化", Category::CC, Style::DURATION};
};

BASIC_EFFECT(BasicEffectStone)

}  // namespace
