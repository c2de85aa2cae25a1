// Raises the rates of evading; the amount may follow the state of the holder.
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffectSync.h"
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

class BasicEffectBuffEvadeMain final : public BaseBasicEffectSyncMain {
  void OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) override;
  void OnCancel(BattleUnit&, BattleUnit& self) override { Change(self, -_val); }
  void Change(BattleUnit& self, double value);
  double _val = 0;
};
class BasicEffectBuffEvade : public BasicEffectSyncSettings<BasicEffectBuffEvade, BasicEffectBuffEvadeMain> {
 public:
  static constexpr BasicEffectInfo INFO{40005, "回避率バフ", Category::BUFF, Style::DURATION};
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  BuffAttackType AttackType = BuffAttackType::PHYSICS;
  RefBuffAttackType RefAttackType = RefBuffAttackType::PHYSICS;  // whose base a share is taken of
  RatioValueType Type = RatioValueType::DELTA_RATIO;
  FIELDS_OF(BaseBasicEffectSync, BuffAttachType, AttackType, RefAttackType, Type)
  std::string Detail() const override {
    return Format(Type == RatioValueType::DELTA_RATIO ? "{0}(+{1:0.###%}/{2}/{3})"
                                                      : "{0}(+{1:0.###%}/{2}/{3}（{4}参照）)",
                  Name(), Value, GetBuffAttackText(AttackType), GetRatioValueText(Type),
                  GetRefBuffAttackText(RefAttackType));
  }
  int DefaultUISettingsIndex() const override { return AttackType == BuffAttackType::MAGIC; }
};
void BasicEffectBuffEvadeMain::OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) {
  auto& s = SettingsAs<BasicEffectBuffEvade>();
  _val = RatioAmount(s.Type, value, fire, self, *DamageStatus, [&](const BattleUnitStatus& u) {
    return s.RefAttackType == RefBuffAttackType::PHYSICS ? u.EvadeRatio.Org
           : s.RefAttackType == RefBuffAttackType::MAGIC ? u.EvadeMagRatio.Org
                                                         : 0.0;
  });
  Change(self, _val);
}
void BasicEffectBuffEvadeMain::Change(BattleUnit& self, double value) {
  auto& s = SettingsAs<BasicEffectBuffEvade>();
  if (Has(s.AttackType, BuffAttackType::PHYSICS)) self.Status.EvadeRatio.BuffDelta(value, s.BuffAttachType);
  if (Has(s.AttackType, BuffAttackType::MAGIC)) self.Status.EvadeMagRatio.BuffDelta(value, s.BuffAttachType);
}

BASIC_EFFECT(BasicEffectBuffEvade)

}  // namespace
