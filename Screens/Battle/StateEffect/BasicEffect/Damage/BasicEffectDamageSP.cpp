// Takes SP from a unit; the amount is fixed when the effect is invoked.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/SpAmount.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Prepare turns the configured type and value into a whole number of SP and leaves it in the
// options; OnStart later subtracts that number from the unit and reports the loss through
// DamageStatus. An effect without a prepared amount takes nothing but still counts as started.
class BasicEffectDamageMPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (!Options.DamageSp) return true;
    int before = self.Status.Sp();
    self.Status.Sp(before - *Options.DamageSp);
    // Read back after the write, so that if the setter limits the value, the report holds the real
    // loss and not the demand.
    DamageStatus->ResultLostSp = before - self.Status.Sp();
    DamageStatus->ApplyDamageResult(*DamageStatus, &fire, &self);
    return true;
  }
};
class BasicEffectDamageSP : public BasicEffectSettings<BasicEffectDamageSP, BasicEffectDamageMPMain> {
 public:
  static constexpr BasicEffectInfo INFO{20006, "SP消失", Category::DAMAGE, Style::ONE_SHOT};
  DamageSpValueType Type = DamageSpValueType::TOTAL_VALUE;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override {
    return Format("{0}{1:0.###}（{2}）", Name(), Value, GetDamageSpValueTypeText(Type));
  }
  void Prepare(PrepareOptions& options, const ChildStateEffectSettings::Units& units,
               BattleDamageStatus& damage) const override {
    double amount = GetSpAmount(Type, Value, units.Self->Status, damage);
    // A flat total is cut, the other types round up: 2.7 gives 2 as a total but 3 as a share.
    options.DamageSp = Type == DamageSpValueType::TOTAL_VALUE ? Truncate<int>(amount) : CeilInt(amount);
  }
};

BASIC_EFFECT(BasicEffectDamageSP)

}  // namespace
