// Buffs and debuffs of the rate and the damage of critical hits.
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffectSync.h"
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using BattleValue::BuffDouble;
using Engine::Format;

namespace {

BuffDouble* CriticalStat(BattleUnitStatus& s, CriticalBuffValueType type) {
  switch (type) {
    case CriticalBuffValueType::RATIO:
      return &s.CrtRatio;
    case CriticalBuffValueType::DAMAGE_RATIO:
      return &s.CrtDmgRatio;
    case CriticalBuffValueType::DAMAGE_AMP_RATIO:
      return &s.CrtDmgAmpRatio;
    case CriticalBuffValueType::DAMAGE_REG_RATIO:
      return &s.CrtDmgRegRatio;
    default:
      return nullptr;
  }
}

template <class S>
class CriticalMain final : public BaseBasicEffectSyncMain {
  void OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) override {
    auto& s = SettingsAs<S>();
    auto* stat = CriticalStat(self.Status, s.Type);
    if (!stat) return;
    _val = RatioAmount(s.ValueType, value, fire, self, *DamageStatus,
                       [&](BattleUnitStatus& u) { return CriticalStat(u, s.Type)->Org; });
    Delta(*stat, S::IS_DEBUFF, _val, s.BuffAttachType);
  }
  void OnCancel(BattleUnit&, BattleUnit& self) override {
    auto& s = SettingsAs<S>();
    if (auto* stat = CriticalStat(self.Status, s.Type)) Delta(*stat, S::IS_DEBUFF, -_val, s.BuffAttachType);
  }
  double _val = 0;
};

template <class Self>
class CriticalSettings : public BasicEffectSyncSettings<Self, CriticalMain<Self>> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  CriticalBuffValueType Type = CriticalBuffValueType::RATIO;
  RatioValueType ValueType = RatioValueType::DELTA_RATIO;
  FIELDS_OF(BaseBasicEffectSync, BuffAttachType, Type, ValueType)
  std::string Name() const override {
    std::string name = GetCriticalBuffValueText(Type);
    return (name.empty() ? "クリティカル" : name) + (Self::IS_DEBUFF ? "デバフ" : "バフ");
  }
  std::string Detail() const override {
    bool isPoints =
        Type == CriticalBuffValueType::DAMAGE_AMP_RATIO || Type == CriticalBuffValueType::DAMAGE_REG_RATIO;
    return Format(isPoints ? "{0}({1}{2:0.###}/{3}/{4})" : "{0}({1}{2:0.###%}/{3}/{4})", Name(),
                  Self::IS_DEBUFF ? "-" : "+", this->Value, GetRatioValueText(ValueType),
                  GetValueControlModeText(this->ControlMode));
  }
  int DefaultUISettingsIndex() const override { return int(Type) >= 2 && int(Type) <= 4 ? int(Type) - 1 : 0; }
};
class BasicEffectBuffCritical : public CriticalSettings<BasicEffectBuffCritical> {
 public:
  static constexpr BasicEffectInfo INFO{40004, "", Category::BUFF, Style::DURATION};
  static constexpr bool IS_DEBUFF = false;
};
class BasicEffectDebuffCritical : public CriticalSettings<BasicEffectDebuffCritical> {
 public:
  static constexpr BasicEffectInfo INFO{70004, "", Category::DEBUFF, Style::DURATION};
  static constexpr bool IS_DEBUFF = true;
};

BASIC_EFFECT(BasicEffectBuffCritical)
BASIC_EFFECT(BasicEffectDebuffCritical)

}  // namespace
