// A pool of HP that takes damage before the unit does.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Works out an amount of HP once at the start, registers it in the unit's shield collection and
// takes it out again at the end. The amount goes through fixed steps: the base and optional second
// amount are summed, the sum is capped, and the result is scaled by the receiver's shield ratio.
// The number drawn at the start is kept in the instance, since it is the only handle by which the
// end finds its entry.
class BasicEffectShieldMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  int _shieldNumber = 0;
};
class BasicEffectShield : public BasicEffectSettings<BasicEffectShield, BasicEffectShieldMain> {
 public:
  static constexpr BasicEffectInfo INFO{50001, "シールド", Category::SHIELD, Style::DURATION};
  DamageValueType Type = DamageValueType::TOTAL_RATIO;
  BuffAttackType AttackType = BuffAttackType::BOTH;
  double Value = 1;
  bool IsSyncParent = true;  // its end ends the whole state effect
  StateEffectConst::LimitShieldType LimitShieldType{};
  double LimitValue = 0;
  bool IsAddnl = false;  // a second amount is added
  DamageValueType AddnlType = DamageValueType::TOTAL_RATIO;
  double AddnlValue = 1;
  FIELDS_OF(BaseBasicSettings, Type, AttackType, Value, IsSyncParent, LimitShieldType, LimitValue, IsAddnl,
            AddnlType, AddnlValue)
  std::string Detail() const override {
    std::string limit = GetLimitShieldText(LimitShieldType, LimitValue);
    if (!limit.empty()) limit = "/" + limit;
    // With one amount the limit goes into its text; with two it follows the total, because OnStart
    // caps the sum and not each part.
    if (!IsAddnl) return MakeDetailDamageValue(Name(), Type, Value, limit, true);
    return MakeDetailDamageValue(Name(), Type, Value, "", true) + "と" +
           MakeDetailDamageValue(Name(), AddnlType, AddnlValue, "", true) + "の合計" + limit;
  }
};

bool BasicEffectShieldMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectShield>();
  auto& shields = self.StateEffect.Shield;
  _shieldNumber = shields.GetNumber();
  // Each amount is rounded up by itself, so 10.2 and 5.3 give 11 + 6 = 17, not 16.
  int64_t hp = CeilLong(GetDetailDamageValue(s.Type, s.Value, fire, self, *DamageStatus));
  if (s.IsAddnl) hp += CeilLong(GetDetailDamageValue(s.AddnlType, s.AddnlValue, fire, self, *DamageStatus));
  if (hp <= 0) return false;
  // The cap follows the attack of the firing unit, not of the shielded one, and loses its
  // fraction: a ratio of 0.5 on an attack of 1001 turns 700 into 500.
  if (s.LimitShieldType == LimitShieldType::ATK_RATIO)
    if (double cap = s.LimitValue * double(fire.Status.AtkOrg()); cap < double(hp))
      hp = Truncate<int64_t>(cap);
  // Scaling comes after the cap, so the shield can exceed it: 500 at a ratio of 1.5 becomes 750. A
  // ratio of zero or less is what the second test catches.
  hp = CeilLong(self.Status.TargetShieldRatio.Value() * double(hp));
  if (hp <= 0) return false;
  shields.Add(_shieldNumber, *this, s.AttackType, hp);
  return true;
}

void BasicEffectShieldMain::OnEnd(BattleUnit&, BattleUnit& self) {
  self.StateEffect.Shield.Remove(_shieldNumber);
  if (SettingsAs<BasicEffectShield>().IsSyncParent) Parent->Kill();
}

BASIC_EFFECT(BasicEffectShield)

}  // namespace
