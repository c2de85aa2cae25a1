// Brings a fallen unit back.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// The alive state is set before the stage refresh and the listeners, so both already find the unit
// among the living.
class BasicEffectReviveMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    self.SetAliveState(UnitConst::AliveStateType::ALIVE);
    self.OnRevive();
    Battle().UpdateStageEffect();
    // The revived unit is in this walk too, so its own listeners hear of the revival as well.
    for (auto* unit : Battle().BattleUnitList)
      if (unit->Status.IsAlive())
        for (auto* hook : Snapshot<DotEventListener>(unit->StateEffect.DotEventHook.OnReviveOtherList))
          hook->OnReviveOther(fire, self, *DamageStatus);
    // Either side may have no record.
    if (auto* record = FireUnitOfRecord()) record->FireData.SetRevive();
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetRevive();
    return true;
  }
};
class BasicEffectRevive : public BasicEffectSettings<BasicEffectRevive, BasicEffectReviveMain> {
 public:
  static constexpr BasicEffectInfo INFO{110014, "復活", Category::SYSTEM, Style::ONE_SHOT};
};

BASIC_EFFECT(BasicEffectRevive)

}  // namespace
