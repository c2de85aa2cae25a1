// Makes a unit pay HP, past all protections; it may die of it.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Works out a cost, takes it straight from the unit's HP and passes the outcome on through the
// shared damage status. The cost and the real loss are stored there first; death handling, the
// records, ApplyDamageResult and the listeners come afterwards and depend on those values.
class BasicEffectConsumeHPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectConsumeHP : public BasicEffectSettings<BasicEffectConsumeHP, BasicEffectConsumeHPMain> {
 public:
  static constexpr BasicEffectInfo INFO{110021, "HP消費", Category::SYSTEM, Style::ONE_SHOT};
  DamageValueType Type = DamageValueType::TOTAL_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override { return MakeDetailDamageValue(Name(), Type, Value, "", true); }
};
bool BasicEffectConsumeHPMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectConsumeHP>();
  auto& damage = *DamageStatus;
  // A cost of zero or less skips the HP change, but the result is still applied and the listeners
  // are still called.
  damage.ResultConsumeHp = CeilLong(GetDetailDamageValue(s.Type, s.Value, fire, self, damage));
  if (damage.ResultConsumeHp > 0) {
    int64_t before = self.Status.Hp();
    self.Status.Hp(before - damage.ResultConsumeHp);
    // The loss is measured, not assumed: if the HP setter stops at 0, a cost of 50 on 30 HP is a
    // loss of 30, while ResultConsumeHp stays 50.
    damage.ResultLostHp = before - self.Status.Hp();
    if (self.Status.Hp() < 1) {
      // Set before the call, so that the death effect receives a status already marked as dead.
      damage.IsDead = true;
      InvokeCommon(self, self, fire, StateEffectID::CMN_DEAD, damage);
    }
    // Either record may be absent, so each is tested by itself.
    if (auto* record = FireUnitOfRecord()) record->FireData.SetLostHp(damage);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetLostHp(damage);
  }
  damage.ApplyDamageResult(damage, &fire, &self);
  for (auto* hook : Snapshot<DotEventListener>(self.StateEffect.DotEventHook.OnConsumeHpList))
    hook->OnConsumeHp(*Parent, fire, self, damage);
  return true;
}

BASIC_EFFECT(BasicEffectConsumeHP)

}  // namespace
