// Attack and defense: a ratio on top of the stat, or the stat itself by an amount that may be read off a
// base.
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffectSync.h"
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

struct AttackDefenseKind {
  bool isDefense, isDebuff;
  bool isFixedValueUp = false;  // a fixed amount is rounded up instead of cut

  void Ratio(BattleUnitStatus& s, BuffAttackType type, BuffAttachType attach, double value) const {
    if (Has(type, BuffAttackType::PHYSICS))
      Delta(isDefense ? s.DefPhsRatio : s.AtkPhsRatio, isDebuff, value, attach);
    if (Has(type, BuffAttackType::MAGIC))
      Delta(isDefense ? s.DefMagRatio : s.AtkMagRatio, isDebuff, value, attach);
  }
  void Flat(BattleUnitStatus& s, BuffAttackType type, BuffAttachType attach, int64_t value) const {
    if (Has(type, BuffAttackType::PHYSICS)) Delta(isDefense ? s.DefPhs : s.AtkPhs, isDebuff, value, attach);
    if (Has(type, BuffAttackType::MAGIC)) Delta(isDefense ? s.DefMag : s.AtkMag, isDebuff, value, attach);
  }

  // The amount applied, to be handed to Undo.
  template <class S>
  double Apply(const S& s, double value, BattleUnit& fire, BattleUnit& self,
               const BattleDamageStatus& damage) const {
    auto org = [&](BattleUnit& u) { return double(isDefense ? u.Status.DefOrg() : u.Status.AtkOrg()); };
    double base = 0;
    switch (s.Type) {
      case DeltaValueType::DELTA_RATIO:
        Ratio(self.Status, s.AttackType, s.BuffAttachType, value);
        return value;
      case DeltaValueType::DELTA_VALUE:
        if (isFixedValueUp) value = double(CeilLong(value));
        Flat(self.Status, s.AttackType, s.BuffAttachType, Truncate<int64_t>(value));
        return value;
      case DeltaValueType::DELTA_VALUE_BY_SELF_UNIT:
        base = org(self);
        break;
      case DeltaValueType::DELTA_VALUE_BY_FIRE_UNIT:
        base = org(fire);
        break;
      case DeltaValueType::DELTA_VALUE_BY_PREV_SELF_UNIT:
        if (!damage.LastSelfUnit) return 0;
        base = org(*damage.LastSelfUnit);
        break;
      case DeltaValueType::DELTA_VALUE_BY_INHERIT_DAMAGE:
        base = double(damage.UnderDmg);
        break;
      case DeltaValueType::DELTA_VALUE_BY_INHERIT_CONSUME_HP:
        base = double(damage.UnderConsumeHp);
        break;
      case DeltaValueType::DELTA_VALUE_BY_ATTACK_OF_SELF_UNIT:
        base = double(self.Status.AtkOrg());
        break;
      case DeltaValueType::DELTA_VALUE_BY_DEFENSE_OF_SELF_UNIT:
        base = double(self.Status.DefOrg());
        break;
      default:
        return 0;
    }
    int64_t amount = CeilLong(value * base);
    Flat(self.Status, s.AttackType, s.BuffAttachType, amount);
    return double(amount);
  }
  template <class S>
  void Undo(const S& s, double val, BattleUnit& self) const {
    if (s.Type == DeltaValueType::DELTA_RATIO)
      Ratio(self.Status, s.AttackType, s.BuffAttachType, -val);
    else
      Flat(self.Status, s.AttackType, s.BuffAttachType, Truncate<int64_t>(-val));
  }
};

template <class S>
class AttackDefenseMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    auto& s = SettingsAs<S>();
    _val = S::KIND.Apply(s, s.Value, fire, self, *DamageStatus);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override { S::KIND.Undo(SettingsAs<S>(), _val, self); }
  double _val = 0;
};

template <class Self>
class AttackDefenseSettings : public BasicEffectSettings<Self, AttackDefenseMain<Self>> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  BuffAttackType AttackType = BuffAttackType::BOTH;
  DeltaValueType Type = DeltaValueType::DELTA_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, BuffAttachType, AttackType, Type, Value)
  std::string Detail() const override {
    return Format(
        Type == DeltaValueType::DELTA_VALUE ? "{0}({1}{2:0.###}/{3}/{4})" : "{0}({1}{2:0.###%}/{3}/{4})",
        this->Name(), Self::KIND.isDebuff ? "-" : "+", Value, GetBuffAttackText(AttackType),
        GetDeltaValueText(Type));
  }
};

class BasicEffectBuffDefense : public AttackDefenseSettings<BasicEffectBuffDefense> {
 public:
  static constexpr BasicEffectInfo INFO{40002, "防御力バフ", Category::BUFF, Style::DURATION};
  static constexpr AttackDefenseKind KIND{true, false};
};
class BasicEffectDebuffAttack : public AttackDefenseSettings<BasicEffectDebuffAttack> {
 public:
  static constexpr BasicEffectInfo INFO{70001, "攻撃力デバフ", Category::DEBUFF, Style::DURATION};
  static constexpr AttackDefenseKind KIND{false, true};
};
class BasicEffectDebuffDefense : public AttackDefenseSettings<BasicEffectDebuffDefense> {
 public:
  static constexpr BasicEffectInfo INFO{70002, "防御力デバフ", Category::DEBUFF, Style::DURATION};
  static constexpr AttackDefenseKind KIND{true, true};
};

class BasicEffectBuffAttackMain final : public BaseBasicEffectSyncMain {
  void OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) override;
  void OnCancel(BattleUnit&, BattleUnit& self) override;
  double _val = 0;
};
class BasicEffectBuffAttack
    : public BasicEffectSyncSettings<BasicEffectBuffAttack, BasicEffectBuffAttackMain> {
 public:
  static constexpr BasicEffectInfo INFO{40001, "攻撃力バフ", Category::BUFF, Style::DURATION};
  static constexpr AttackDefenseKind KIND{false, false, true};
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  BuffAttackType AttackType = BuffAttackType::BOTH;
  DeltaValueType Type = DeltaValueType::DELTA_RATIO;
  FIELDS_OF(BaseBasicEffectSync, BuffAttachType, AttackType, Type)
  std::string Detail() const override {
    return Format(
        Type == DeltaValueType::DELTA_VALUE ? "{0}(+{1:0.###}/{2}/{3}/{4})" : "{0}(+{1:0.###%}/{2}/{3}/{4})",
        Name(), Value, GetBuffAttackText(AttackType), GetDeltaValueText(Type),
        GetValueControlModeText(ControlMode));
  }
};
void BasicEffectBuffAttackMain::OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) {
  auto& s = SettingsAs<BasicEffectBuffAttack>();
  _val = s.KIND.Apply(s, value, fire, self, *DamageStatus);
}
void BasicEffectBuffAttackMain::OnCancel(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectBuffAttack>();
  s.KIND.Undo(s, _val, self);
}

BASIC_EFFECT(BasicEffectBuffAttack)
BASIC_EFFECT(BasicEffectBuffDefense)
BASIC_EFFECT(BasicEffectDebuffAttack)
BASIC_EFFECT(BasicEffectDebuffDefense)

}  // namespace
