// Restores SP.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/SpAmount.h"
#include "Screens/Battle/StateEffect/BasicEffect/ValueBoost.h"

using namespace StateEffectConst;
using BasicEffectUtil::ValueBoost;
using Engine::Format;

namespace {

// Works out an SP gain from the boosted value, its type and both units' SP heal ratios, rounds it
// up and caps it, then applies and records it and raises DEFENSE_HEAL_SP on the healed unit. A
// blocked heal returns false and a gain below 1 returns true, in both cases without a record or
// event.
class BasicEffectHealSPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectHealSP : public BasicEffectSettings<BasicEffectHealSP, BasicEffectHealSPMain> {
 public:
  static constexpr BasicEffectInfo INFO{30006, "SP回復", Category::HEAL, Style::ONE_SHOT};
  DamageSpValueType Type = DamageSpValueType::TOTAL_VALUE;
  double Value = 0, MaxValue = 0;  // 0: no cap
  ValueBoost::Settings BoostSettings;
  FIELDS_OF(BaseBasicSettings, Type, Value, MaxValue, BoostSettings)
  std::string Detail() const override {
    return Format("{0}{1:0.###}{2}（{3}）{4}", Name(), Value,
                  MaxValue > 0 ? Format(", 上限{0:0.###}", MaxValue) : std::string(),
                  GetDamageSpValueTypeText(Type), BoostSettings.Marks(true));
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    // Shifted by hand, since the base settings don't hold the boosts.
    BoostSettings.OnGroupShift(group);
  }
};

bool BasicEffectHealSPMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectHealSP>();
  auto& damage = *DamageStatus;
  if (fire.StateEffect.IsNoHealSp() || self.StateEffect.IsNoTargetHealSp()) return false;
  double value = ValueBoost::Apply(*this, s.BoostSettings, s.Value);
  double amount = GetSpAmount(s.Type, value, self.Status, damage);
  amount *= 1 + fire.Status.HealSpRatio.Value() + self.Status.TargetHealSpRatio.Value();
  // Ratios that sum below -1 turn a positive amount negative, which ends as 0 here.
  int n = std::max(0, CeilInt(amount));
  // The cap comes after the ratios and rounds down: 30 with a MaxValue of 20.5 gives 20.
  if (s.MaxValue > 0) n = Truncate<int>(std::min(double(n), s.MaxValue));
  if (n < 1) return true;
  self.Status.Sp(self.Status.Sp() + n);
  // The gain as offered after the cap; SP is not compared before and after.
  damage.ResultHealSp = n;
  damage.ApplyDamageResult(damage, &fire, &self);
  if (auto* record = FireUnitOfRecord()) record->FireData.SetSpRecovery(n);
  if (auto* record = SelfUnitOfRecord()) record->TargetData.SetSpRecovery(n);
  RaiseOnce(self, TriggerEvent::DEFENSE_HEAL_SP, fire, &BattleDamageStatus::IsDoneDefenseHealSp);
  return true;
}

BASIC_EFFECT(BasicEffectHealSP)

}  // namespace
