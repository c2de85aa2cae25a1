// Restores HP.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/ValueBoost.h"

using namespace StateEffectConst;
using BasicEffectUtil::ValueBoost;

namespace {

// Turns the set value into a heal in steps: boosts, the amount for its type, the heal ratios,
// rounding up. The heal then goes through HP, damage result, hooks, trigger events, records and
// view, in that order, so the later ones come after ResultHeal and ResultOverHeal are set. A
// refused heal returns false, while one of 0 counts as started.
class BasicEffectHealMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectHeal : public BasicEffectSettings<BasicEffectHeal, BasicEffectHealMain> {
 public:
  static constexpr BasicEffectInfo INFO{30001, "回復", Category::HEAL, Style::ONE_SHOT};
  DamageValueType Type = DamageValueType::TOTAL_RATIO;
  double Value = 1;
  ValueBoost::Settings BoostSettings;
  bool CanEmptyHP = false;  // heals the fallen, too
  bool IsIgnoreHealRatio = false;
  bool IsInvokeChildrenByValidHeal = true;
  FIELDS_OF(BaseBasicSettings, Type, Value, BoostSettings, CanEmptyHP, IsIgnoreHealRatio,
            IsInvokeChildrenByValidHeal)
  std::string Detail() const override {
    return MakeDetailDamageValue(Name(), Type, Value, BoostSettings.Marks(true), true);
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    // The base call doesn't reach the boosts, which are a member of this class.
    BoostSettings.OnGroupShift(group);
  }
};

bool BasicEffectHealMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectHeal>();
  auto& damage = *DamageStatus;
  if (self.Status.Hp() < 1 && !s.CanEmptyHP) return false;
  if (fire.StateEffect.IsNoHeal() || self.StateEffect.IsNoTargetHeal()) return false;
  double value = ValueBoost::Apply(*this, s.BoostSettings, s.Value);
  double amount = GetDetailDamageValue(s.Type, value, fire, self, damage);
  // The ratios add up before they multiply: 0.25 and -0.5 turn 100 into 75, and a sum below -1
  // stops at 0 instead of going negative.
  if (!s.IsIgnoreHealRatio)
    amount =
        std::max(0.0, amount * (1 + fire.Status.HealRatio.Value() + self.Status.TargetHealRatio.Value()));
  damage.ResultHeal = CeilLong(amount);
  if (damage.ResultHeal > 0) {
    self.Status.Hp(self.Status.Hp() + damage.ResultHeal);
    damage.ResultOverHeal = self.Status.LastOverHeal;
    damage.ApplyDamageResult(damage, &fire, &self);
    // Loops over a snapshot, so a hook that changes the list doesn't disturb the loop.
    for (auto* hook : Snapshot<DotEventListener>(self.StateEffect.DotEventHook.OnHealList))
      hook->OnHeal(*Parent, fire, self, damage);
    // The last argument names the flag that marks this event as already raised.
    RaiseOnce(fire, TriggerEvent::ATTACK_HEAL, self, &BattleDamageStatus::IsDoneAttackHeal);
    RaiseOnce(self, TriggerEvent::DEFENSE_HEAL, fire, &BattleDamageStatus::IsDoneDefenseHeal);
    if (auto* record = FireUnitOfRecord()) record->FireData.SetRecovery(damage);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetRecovery(damage);
    Battle().Show([&](BattleView& view) {
      view.OnHeal(fire, self, damage);
      view.PlayVoice(self, UnitSerifConst::SerifType::HEAL);
      if (!s.HitEffectSettings.Enabled) view.OnEffectFlash(self, HitEffectObjectType::HEAL);
    });
  }
  // A heal of 0 keeps the children from running; with the setting off, both flags stay as they
  // were.
  if (s.IsInvokeChildrenByValidHeal) IsInvokeChildren = IsInvokeChildrenOnEnd = damage.ResultHeal > 0;
  return true;
}

BASIC_EFFECT(BasicEffectHeal)

}  // namespace
