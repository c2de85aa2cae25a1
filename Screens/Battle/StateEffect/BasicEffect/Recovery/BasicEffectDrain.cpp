// Restores a share of the damage that the unit has just dealt.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Heals the unit by its DrnHpRatio times the damage in UnderDmg, which reaches OnStart through a
// sub-instance of the damage status made in Prepare. The result is applied, then recorded, then
// shown.
class BasicEffectDrainMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    auto& damage = *DamageStatus;
    // Set before the first return, so children stay off on every way out.
    IsInvokeChildren = IsInvokeChildrenOnEnd = false;
    if (self.Status.Hp() < 1 || self.StateEffect.IsAntiDrain()) return false;
    // Rounded up: a ratio of 0.1 on 255 damage gives 25.5 and heals 26.
    damage.ResultHeal = CeilLong(self.Status.DrnHpRatio.GetCurrent() * double(damage.UnderDmg));
    damage.ResultOverHeal = 0;
    if (damage.ResultHeal < 1) return true;
    self.Status.Hp(self.Status.Hp() + damage.ResultHeal);
    // Belongs to the HP change just above, so read it before HP changes again.
    damage.ResultOverHeal = self.Status.LastOverHeal;
    damage.ApplyDamageResult(damage, &fire, &self);
    if (auto* record = FireUnitOfRecord()) record->FireData.SetRecovery(damage);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetRecovery(damage);
    Battle().Show([&](BattleView& view) {
      view.OnHeal(fire, self, damage);
      if (!Settings->HitEffectSettings.Enabled) view.OnEffectFlash(self, HitEffectObjectType::HEAL);
    });
    return true;
  }
};
class BasicEffectDrain : public BasicEffectSettings<BasicEffectDrain, BasicEffectDrainMain> {
 public:
  static constexpr BasicEffectInfo INFO{30005, "HP吸収", Category::HEAL, Style::ONE_SHOT};
  void Prepare(PrepareOptions& options, const ChildStateEffectSettings::Units& units,
               BattleDamageStatus& damage) const override {
    options.DamageStatus = damage.CreateSubInstance(units.Self->Battle.Arena);
  }
};

BASIC_EFFECT(BasicEffectDrain)

}  // namespace
