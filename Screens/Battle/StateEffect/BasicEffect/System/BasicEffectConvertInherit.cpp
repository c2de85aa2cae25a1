// Turns a value of a unit into one that the children of this effect inherit.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Takes the shield HP of one unit, scales it and stores it in a result field of the damage status,
// as if it were damage, healing, lost HP or consumed HP. It changes neither HP nor shields itself;
// the output type only chooses the field. ApplyDamageResult must follow the store, since it is
// given the status with the new value in it.
class BasicEffectConvertInheritMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectConvertInherit
    : public BasicEffectSettings<BasicEffectConvertInherit, BasicEffectConvertInheritMain> {
 public:
  static constexpr BasicEffectInfo INFO{110022, "継承値変換", Category::SYSTEM, Style::ONE_SHOT};
  SingleTargetType TargetType = SingleTargetType::SELF_UNIT;
  ConvertInheritInputType InputType{};
  ConvertInheritOutputType OutputType{};
  double Value = 0;
  StateEffectID FilterStateEffectID{};  // only the shields of this state effect
  FIELDS_OF(BaseBasicSettings, TargetType, InputType, OutputType, Value, FilterStateEffectID)
  std::string Detail() const override {
    return Format("{0}({1}の{2:0.###%})", Name(), GetConvertInheritInputText(InputType), Value);
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    // The filter id moves with the group too, so that it keeps naming the effect that belongs to
    // that group.
    StateEffectMaster::GroupShift(FilterStateEffectID, group);
  }
};
bool BasicEffectConvertInheritMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectConvertInherit>();
  auto& damage = *DamageStatus;
  auto* target = StateEffectUtil::GetSingleTargetUnit(s.TargetType, {&OwnerUnit(), &fire, &self});
  int64_t value = 0;
  // Another input type, a missing target or a unit without shields leaves the value at 0, which
  // makes the start return false below.
  if (s.InputType == ConvertInheritInputType::SHIELD_HP && target && target->StateEffect.Shield.HasShield()) {
    auto& shield = target->StateEffect.Shield;
    // The filter matches on the owner as well as the id, so shields of the same state effect from
    // another owner are not counted. Without a filter the collection's LastTotalShieldHp is used.
    value = int(s.FilterStateEffectID)
                ? shield.GetShieldHp({OwnerUnit().Status.BattleUnitId, s.FilterStateEffectID})
                : shield.LastTotalShieldHp;
  }
  // Rounding up keeps a small share alive: 0.1 of 5 HP is 0.5 and becomes 1.
  value = CeilLong(s.Value * double(value));
  if (value == 0) return false;
  switch (s.OutputType) {
    case ConvertInheritOutputType::INHERIT_DAMAGE:
      // The field is overwritten, not added to, and the other result fields keep what they held.
      damage.ResultDmg = value;
      break;
    case ConvertInheritOutputType::INHERIT_HEAL:
      damage.ResultHeal = value;
      break;
    case ConvertInheritOutputType::INHERIT_LOST_HP:
      damage.ResultLostHp = value;
      break;
    case ConvertInheritOutputType::INHERIT_CONSUME_HP:
      damage.ResultConsumeHp = value;
      break;
    default:
      break;
  }
  damage.ApplyDamageResult(damage, &fire, &self);
  return true;
}

BASIC_EFFECT(BasicEffectConvertInherit)

}  // namespace
