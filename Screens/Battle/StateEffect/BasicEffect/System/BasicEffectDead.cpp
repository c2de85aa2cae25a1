// A unit's death, with all that follows it.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Takes a unit out of the battle in one pass: state and HP first, then the killer's reward, then
// the end of the unit's effects, and only then the events that tell others.
class BasicEffectDeadMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& killer, BattleUnit& dead) override;
};
class BasicEffectDead : public BasicEffectSettings<BasicEffectDead, BasicEffectDeadMain> {
 public:
  static constexpr BasicEffectInfo INFO{110001, "戦闘不能", Category::SYSTEM, Style::ONE_SHOT};
};

// The order of these steps is what the rest of the battle relies on.
bool BasicEffectDeadMain::OnStart(BattleUnit& killer, BattleUnit& dead) {
  auto& battle = Battle();
  auto& damage = *DamageStatus;
  InvokeInfo info(*this, false, false);
  // An immortal unit leaves before anything is written, so its state, its HP and the killer's SP
  // stay as they were.
  if (dead.Status.IsImmortal) return false;
  dead.SetAliveState(UnitConst::AliveStateType::DEAD);
  dead.Status.Hp(0);

  const int killSp = battle.UnitConfig.KillSP;
  killer.Status.Sp(killer.Status.Sp() + killSp);
  damage.ResultHealSp = killSp;
  damage.ApplyDamageResult(damage, &killer, &dead);
  // The sub-status has the two units swapped and carries the mark, so a status already marked does
  // not raise this event again.
  if (killSp > 0 && !damage.IsDoneDefenseHealSp &&
      killer.StateEffect.HasTriggers(TriggerEvent::DEFENSE_HEAL_SP)) {
    auto* sub = damage.CreateSubInstance(battle.Arena, &dead, &killer);
    sub->IsDoneDefenseHealSp = true;
    killer.StateEffect.OnDefenseHealSp(&info, &dead, *sub);
  }

  // Taken before the unit's effects end: triggers that these brought still fire.
  auto triggers = dead.StateEffect.FindTriggerList(TriggerEvent::DEAD, StateEffectID::NONE);
  dead.StateEffect.KillAll(true);
  dead.OnDead();
  battle.UpdateStageEffect();

  RaiseOnce(killer, TriggerEvent::LAST_HIT, killer, &BattleDamageStatus::IsDoneLastHit);
  // One mark guards both the unit's own death triggers and the listeners of the other units.
  if (!damage.IsDoneDead) {
    if (!triggers.empty()) {
      auto& sub = SubStatus();
      sub.IsDoneDead = true;
      dead.StateEffect.OnDead(&info, triggers, &killer, sub);
    }
    for (auto* unit : battle.BattleUnitList)
      if (unit->Status.IsAlive())
        for (auto* hook : Snapshot<DotEventListener>(unit->StateEffect.DotEventHook.OnDeadOtherList))
          hook->OnDeadOther(killer, dead, damage);
  }

  // Either record may be absent, so each side is noted on its own.
  if (auto* record = FireUnitOfRecord()) record->FireData.SetDead();
  if (auto* record = SelfUnitOfRecord()) record->TargetData.SetDead();
  // The effect reports success, yet its children must run neither now nor at its end.
  IsInvokeChildren = IsInvokeChildrenOnEnd = false;
  return true;
}

BASIC_EFFECT(BasicEffectDead)

}  // namespace
