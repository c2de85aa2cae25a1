// The unit that brought this effect takes a share of every hit on its holder.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Moves part of a hit from the holder to the unit that FireUnit returns. OnStart takes the
// holder's single OnSubstitute slot, OnSubstitute then splits a hit and returns what is left for
// the holder, and OnEnd gives the slot back. Value is the share as a fraction, and AttackType
// limits which kinds of hit are shared.
class BasicEffectDotSubstituteMain final : public BaseBasicEffect, public DotSubstitute {
  int64_t OnSubstitute(BattleUnit& fire, BattleUnit& self, BattleDamageStatus& damage) override;
  void EndSubstitute() override { Kill(false); }
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    auto& slot = self.StateEffect.DotEventHook.OnSubstitute;
    // The earlier effect is ended before the slot is written, so that its OnEnd still finds itself
    // there and not this one.
    if (slot) slot->EndSubstitute();
    slot = this;
    IsInvokeChildren = false;
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    auto& slot = self.StateEffect.DotEventHook.OnSubstitute;
    // An effect that has been replaced must not empty the slot of its successor.
    if (slot == this) slot = nullptr;
  }
};
class BasicEffectDotSubstitute
    : public BasicEffectSettings<BasicEffectDotSubstitute, BasicEffectDotSubstituteMain> {
 public:
  static constexpr BasicEffectInfo INFO{90005, "庇う効果", Category::DOT, Style::DURATION};
  BuffAttackType AttackType = BuffAttackType::BOTH;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, AttackType, Value)
  std::string Detail() const override { return Engine::Format("{0}({1:0.###%})", Name(), Value); }
};
int64_t BasicEffectDotSubstituteMain::OnSubstitute(BattleUnit& fire, BattleUnit& self,
                                                   BattleDamageStatus& damage) {
  auto& s = SettingsAs<BasicEffectDotSubstitute>();
  if (!Has(s.AttackType, ToBuffAttackType(damage.AttackType))) return damage.ResultDmg;
  BattleUnit& cover = FireUnit();
  // Rounded up and capped at the whole hit: with Value 0.3 a ResultDmg of 101 gives a share of 31
  // and leaves 70 to the holder.
  int64_t share = std::min(CeilLong(s.Value * double(damage.ResultDmg)), damage.ResultDmg);
  DamageStatus->ResultDmg = share;
  DamageStatus->ApplyDamageResult(*DamageStatus, &cover, &self);
  if (damage.AttackType != UnitConst::AttackType::NONE) {
    auto* sub = damage.CreateSubInstance(Battle().Arena, &fire, &self);
    sub->IsDoneDefenseDamage = sub->IsDoneSubstitute = true;
    sub->UnderDmg = share;
    InvokeCommon(cover, cover, fire,
                 damage.AttackType == UnitConst::AttackType::PHYSICS
                     ? StateEffectID::CMN_INHERIT_PHYSICS_DAMAGE_100
                     : StateEffectID::CMN_INHERIT_MAGIC_DAMAGE_100,
                 *sub);
  }
  InvokeChildrenForInterval();
  return damage.ResultDmg - share;
}

BASIC_EFFECT(BasicEffectDotSubstitute)

}  // namespace
