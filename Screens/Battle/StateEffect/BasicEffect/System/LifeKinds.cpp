// Death with all that follows it, revival, paying HP, and handing over SP.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// The steps build on each other: the unit counts as dead before anyone is told, and its death
// triggers are collected before its effects end.
class BasicEffectDeadMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& killer, BattleUnit& dead) override;
};
class BasicEffectDead : public BasicEffectSettings<BasicEffectDead, BasicEffectDeadMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110001, "戦闘不能", Category::SYSTEM, Style::ONE_SHOT};
};

// The order of these steps is what the rest of the battle relies on.
bool BasicEffectDeadMain::OnStart(BattleUnit& killer, BattleUnit& dead) {
  auto& battle = Battle();
  auto& damage = *DamageStatus;
  InvokeInfo info(*this, false, false);
  // Must stay ahead of the first write: an immortal unit is to keep its state and HP, and the
  // killer earns nothing.
  if (dead.Status.IsImmortal) return false;
  dead.SetAliveState(UnitConst::AliveStateType::DEAD);
  dead.Status.Hp(0);

  const int killSp = battle.UnitConfig.KillSP;
  killer.Status.Sp(killer.Status.Sp() + killSp);
  // The gain is also written to the shared status before the result is applied, so that the result
  // includes it.
  damage.ResultHealSp = killSp;
  damage.ApplyDamageResult(damage, &killer, &dead);
  // Needs a gain above zero, a status not yet marked, and a trigger on the killer. The sub-status
  // is then marked, so handling it again skips this branch.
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
  // A battle in the background skips the stage refresh; all other steps are the same.
  if (!battle.IsBackground) battle.UpdateStageEffect();

  // Only the sub-status is marked, so that a follow-up working with it does not raise the last hit
  // again.
  if (!damage.IsDoneLastHit && killer.StateEffect.HasTriggers(TriggerEvent::LAST_HIT)) {
    auto& sub = SubStatus();
    sub.IsDoneLastHit = true;
    killer.StateEffect.OnEvent(TriggerEvent::LAST_HIT, &info, &killer, sub);
  }
  // When the mark is already set, neither the unit's own triggers nor the listeners of the living
  // units run.
  if (!damage.IsDoneDead) {
    if (!triggers.empty()) {
      auto& sub = SubStatus();
      sub.IsDoneDead = true;
      dead.StateEffect.OnDead(&info, triggers, &killer, sub);
    }
    // The hooks are walked over a Snapshot, since a hook may change the list it is called from.
    for (auto* unit : battle.BattleUnitList)
      if (unit->Status.IsAlive())
        for (auto* hook : Snapshot<DotEventListener>(unit->StateEffect.DotEventHook.OnDeadOtherList))
          hook->OnDeadOther(killer, dead, damage);
  }

  if (auto* record = FireUnitOfRecord()) record->FireData.SetDead();
  if (auto* record = SelfUnitOfRecord()) record->TargetData.SetDead();
  // Both flags go off although the start succeeds, so a death brings no children of its own.
  IsInvokeChildren = IsInvokeChildrenOnEnd = false;
  return true;
}

// Sets the state first, then lets the unit and the stage react, and tells the listeners last.
class BasicEffectReviveMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    self.SetAliveState(UnitConst::AliveStateType::ALIVE);
    self.OnRevive();
    if (!Battle().IsBackground) Battle().UpdateStageEffect();
    // The unit is alive again by now, so its own hooks are called along with those of the others.
    for (auto* unit : Battle().BattleUnitList)
      if (unit->Status.IsAlive())
        for (auto* hook : Snapshot<DotEventListener>(unit->StateEffect.DotEventHook.OnReviveOtherList))
          hook->OnReviveOther(fire, self, *DamageStatus);
    if (auto* record = FireUnitOfRecord()) record->FireData.SetRevive();
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetRevive();
    return true;
  }
};
class BasicEffectRevive : public BasicEffectSettings<BasicEffectRevive, BasicEffectReviveMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110014, "復活", Category::SYSTEM, Style::ONE_SHOT};
};

// Lets a unit pay HP as a cost, which can kill it. What was asked and what was really lost are
// kept apart in the damage status.
class BasicEffectConsumeHPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectConsumeHP : public BasicEffectSettings<BasicEffectConsumeHP, BasicEffectConsumeHPMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110021, "HP消費", Category::SYSTEM, Style::ONE_SHOT};
  DamageValueType Type = DamageValueType::TOTAL_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override { return MakeDetailDamageValue(Name(), Type, Value, "", true); }
};
bool BasicEffectConsumeHPMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectConsumeHP&>(*Settings);
  auto& damage = *DamageStatus;
  // Rounded up, so a cost of 0.5 still takes 1 HP.
  damage.ResultConsumeHp = CeilLong(GetDetailDamageValue(s.Type, s.Value, fire, self, damage));
  if (damage.ResultConsumeHp > 0) {
    int64_t before = self.Status.Hp();
    self.Status.Hp(before - damage.ResultConsumeHp);
    // Measured from the HP read back, not from the cost: if the setter stops at zero, a cost of 50
    // against 30 HP is recorded as 30 lost.
    damage.ResultLostHp = before - self.Status.Hp();
    // IsDead has to be set before the common death effect is invoked, because that effect receives
    // the same damage status.
    if (self.Status.Hp() < 1) {
      damage.IsDead = true;
      InvokeCommon(self, self, fire, StateEffectID::CMN_DEAD, damage);
    }
    // Written after the death has been handled, and only when there was a cost.
    if (auto* record = FireUnitOfRecord()) record->FireData.SetLostHp(damage);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetLostHp(damage);
  }
  // Reached without a cost too: the result is applied and the hooks hear of it even when nothing
  // was paid.
  damage.ApplyDamageResult(damage, &fire, &self);
  for (auto* hook : Snapshot<DotEventListener>(self.StateEffect.DotEventHook.OnConsumeHpList))
    hook->OnConsumeHp(*Parent, fire, self, damage);
  return true;
}

// The receiver's gain is bounded by its free room, the giver's payment by the minimum from below.
class BasicEffectTransferSPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& giver, BattleUnit& receiver) override;
};
class BasicEffectTransferSP : public BasicEffectSettings<BasicEffectTransferSP, BasicEffectTransferSPMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110008, "SP譲渡", Category::SYSTEM, Style::ONE_SHOT};
  int MinCostSP = 0;  // the giver pays at least this
  FIELDS_OF(BaseBasicSettings, MinCostSP)
  std::string Detail() const override { return Engine::Format("{0}(最低消費SP:{1})", Name(), MinCostSP); }
};
bool BasicEffectTransferSPMain::OnStart(BattleUnit& giver, BattleUnit& receiver) {
  int minCost = static_cast<const BasicEffectTransferSP&>(*Settings).MinCostSP, sp = giver.Status.Sp();
  // Guarantees that the payment never exceeds the giver's SP, as both give and the minimum are
  // then at most sp.
  if (sp < minCost) return false;
  // A giver with 500 SP and a receiver lacking 50 give 50. With a minimum of 120 the giver drops
  // to 380, so 70 SP are lost on the way.
  int give = std::min(sp, receiver.Status.MaxSp - receiver.Status.Sp());
  receiver.Status.Sp(receiver.Status.Sp() + give);
  giver.Status.Sp(sp - std::max(give, minCost));
  return true;
}

BASIC_EFFECT(BasicEffectDead)
BASIC_EFFECT(BasicEffectRevive)
BASIC_EFFECT(BasicEffectConsumeHP)
BASIC_EFFECT(BasicEffectTransferSP)

}  // namespace
