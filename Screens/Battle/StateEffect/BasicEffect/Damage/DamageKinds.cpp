// Kinds that harm a unit without taking HP: they remove effects, SP or readiness.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Each kind here pairs a settings class, which holds the configured fields, with a Main class
// whose OnStart acts once on the affected unit and then returns true. Where OnStart needs fields,
// it casts Settings to the paired class, so the two must stay together. The cancelling kinds hand
// ids or category lists to the unit's StateEffect, and the cool time kind changes the skills
// directly. The SP kind works in two steps: Prepare computes the amount, and OnStart takes it.
class BasicEffectDamageEmptyMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override { return true; }  // carries children
};
class BasicEffectDamageEmpty
    : public BasicEffectSettings<BasicEffectDamageEmpty, BasicEffectDamageEmptyMain> {
 public:
  static constexpr BasicEffectInfo kInfo{20000, "空ダメージ", Category::DAMAGE, Style::ONE_SHOT};
};

class BasicEffectCancelStateEffectMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectCancelStateEffect
    : public BasicEffectSettings<BasicEffectCancelStateEffect, BasicEffectCancelStateEffectMain> {
 public:
  static constexpr BasicEffectInfo kInfo{20002, "状態効果解除", Category::DAMAGE, Style::ONE_SHOT};
  // An id of 0 marks an unused slot. Unused slots may stand in any position, because List is
  // walked to its end.
  StateEffectID CancelStateEffectID{}, CancelStateEffectID2{}, CancelStateEffectID3{};
  int Value = 0, Value2 = 0, Value3 = 0;  // how many; 0: all
  FIELDS_OF(BaseBasicSettings, CancelStateEffectID, Value, CancelStateEffectID2, Value2, CancelStateEffectID3,
            Value3)
  std::array<std::pair<StateEffectID, int>, 3> List() const {
    // Pairs each id with its own count, so that the text and the removal work from the same
    // entries. A further slot has to be added here, in the field list and in OnGroupShift.
    return {{{CancelStateEffectID, Value}, {CancelStateEffectID2, Value2}, {CancelStateEffectID3, Value3}}};
  }
  std::string Detail() const override {
    std::string text;
    // If A and B stand for the texts of two ids, the slots (A, 2) and (B, 0) give "Aを×2,Bをすべて".
    for (auto& [id, count] : List())
      if (int(id))
        text += (text.empty() ? "" : ",") + ToText(id) + "を" + (count ? Format("×{0}", count) : "すべて");
    return Name() + "(" + text + ")";
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    // The loop goes over pointers so that the shift reaches the fields themselves and not copies.
    // Unused ids are passed on too, unlike in OnStart.
    for (auto* id : {&CancelStateEffectID, &CancelStateEffectID2, &CancelStateEffectID3})
      StateEffectMaster::GroupShift(*id, group);
  }
};
bool BasicEffectCancelStateEffectMain::OnStart(BattleUnit&, BattleUnit& self) {
  // List returns a temporary array, which the range loop keeps alive until it ends. The slots are
  // handled in order, so an id that is named twice is killed twice, once with each count.
  for (auto& [id, count] : static_cast<const BasicEffectCancelStateEffect&>(*Settings).List())
    if (int(id)) self.StateEffect.Kill(SiblingID(id), count);
  return true;
}

class BasicEffectCancelBuffMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    // Nothing is configurable here: which effects go is decided by the category list alone.
    self.StateEffect.Cancel(CANCEL_BUFF_CATE_LIST);
    return true;
  }
};
class BasicEffectCancelBuff : public BasicEffectSettings<BasicEffectCancelBuff, BasicEffectCancelBuffMain> {
 public:
  static constexpr BasicEffectInfo kInfo{20003, "バフ解除", Category::DAMAGE, Style::ONE_SHOT};
};

class BasicEffectCancelShieldMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectCancelShield
    : public BasicEffectSettings<BasicEffectCancelShield, BasicEffectCancelShieldMain> {
 public:
  static constexpr BasicEffectInfo kInfo{20004, "シールド解除", Category::DAMAGE, Style::ONE_SHOT};
  bool IsBreak = false;  // locked ones, too
  FIELDS_OF(BaseBasicSettings, IsBreak)
};
bool BasicEffectCancelShieldMain::OnStart(BattleUnit&, BattleUnit& self) {
  // Both calls get the same categories; IsBreak only decides how firmly they are removed.
  if (static_cast<const BasicEffectCancelShield&>(*Settings).IsBreak)
    self.StateEffect.Break(CANCEL_SHIELD_CATE_LIST);
  else
    self.StateEffect.Cancel(CANCEL_SHIELD_CATE_LIST);
  return true;
}

class BasicEffectDamageMPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    // Unset differs from 0: a prepared amount of 0 goes on and reports a loss of 0.
    if (!Options.DamageSp) return true;
    int before = self.Status.Sp();
    self.Status.Sp(before - *Options.DamageSp);
    // The loss is the difference between two readings, not the demand. If the setter stops at 0, a
    // unit with 3 SP that is asked for 5 reports 3.
    DamageStatus->ResultLostSp = before - self.Status.Sp();
    DamageStatus->ApplyDamageResult(*DamageStatus, &fire, &self);
    return true;
  }
};
class BasicEffectDamageSP : public BasicEffectSettings<BasicEffectDamageSP, BasicEffectDamageMPMain> {
 public:
  static constexpr BasicEffectInfo kInfo{20006, "SP消失", Category::DAMAGE, Style::ONE_SHOT};
  DamageSpValueType Type = DamageSpValueType::TOTAL_VALUE;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override {
    return Format("{0}{1:0.###}（{2}）", Name(), Value, GetDamageSpValueTypeText(Type));
  }
  void Prepare(PrepareOptions& options, const ChildStateEffectSettings::Units& units,
               const BattleDamageStatus& damage) const override {
    auto& self = units.Self->Status;
    auto amount = [&]() -> int {
      switch (Type) {
        case DamageSpValueType::TOTAL_VALUE:
          // The flat amount is cut, so 2.9 takes 2, while the ratios below round up.
          return Truncate<int>(Value);
        case DamageSpValueType::SP_RATIO:
          // A share of what the unit has now: 0.3 of 5 SP is 1.5 and takes 2. Because of the
          // rounding, even a tiny positive share of a positive SP takes at least 1.
          return CeilInt(Value * self.Sp());
        case DamageSpValueType::MAX_SP_RATIO:
          return CeilInt(Value * self.MaxSp);
        case DamageSpValueType::INHERIT_LOST_SP_RATIO:
          // This type and the next take their base from the damage status that is passed in, not
          // from the unit's own SP.
          return CeilInt(Value * double(damage.UnderLostSp));
        case DamageSpValueType::INHERIT_HEAL_SP_RATIO:
          return CeilInt(Value * double(damage.UnderHealSp));
        case DamageSpValueType::INHERIT_OVERHEAL_MAX_HP_RATIO:
          // Turns HP into SP by way of the unit's maximum HP. With Value 10, an overheal of 500
          // and a maximum of 2000, 10 * 500 / 2000 is 2.5 and takes 3 SP. The conversion to double
          // keeps the division from dropping the fraction.
          return CeilInt(Value * double(damage.UnderOverHeal) / double(self.MaxHp.Value()));
        default:
          // An unknown type still sets an amount, so OnStart runs through and reports what it
          // finds.
          return 0;
      }
    };
    options.DamageSp = amount();
  }
};

class BasicEffectDamageCoolTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectDamageCoolTime
    : public BasicEffectSettings<BasicEffectDamageCoolTime, BasicEffectDamageCoolTimeMain> {
 public:
  static constexpr BasicEffectInfo kInfo{20007, "クールタイム延長", Category::DAMAGE, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;  // one skill or SKILL_ALL; other sets do nothing
  CoolTimeValueType Type = CoolTimeValueType::TOTAL_VALUE;
  // Added as it stands for TOTAL_VALUE, a factor for the two ratio types.
  float Value = 0;
  FIELDS_OF(BaseBasicSettings, SkillTarget, Type, Value)
  std::string Detail() const override {
    return Name() + "(" + GetSkillTargetTypeShortText(SkillTarget) + ":" + GetCoolTimeValue(Type, Value) +
           ")";
  }
};
bool BasicEffectDamageCoolTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectDamageCoolTime&>(*Settings);
  auto lengthen = [&](BattleUnitSkillStatus& skill) {
    // A skill is left alone if it is not valid or if at least one ignore count is held on it.
    if (!skill.IsValid || skill.IgnoreCoolTimeDebuffCount >= 1) return;
    if (s.Type == CoolTimeValueType::TOTAL_VALUE) skill.CoolTime += s.Value;
    // The base is the current cool time, so a skill at 0 gains nothing. With 10 on the clock, a
    // maximum of 40 and Value 0.5, this type gives 15, and TOTAL_MAX_RATIO gives 30.
    if (s.Type == CoolTimeValueType::TOTAL_RATIO && skill.CoolTime > 0)
      skill.CoolTime += skill.CoolTime * s.Value;
    // The base is the maximum, so this lengthens a skill whose cool time is already at 0 as well.
    if (s.Type == CoolTimeValueType::TOTAL_MAX_RATIO) skill.CoolTime += skill.MaxCoolTime.Value() * s.Value;
  };
  auto& status = self.Status;
  // The target is compared for equality, not as a set of flags, so SKILL_ALL must be tested beside
  // each single skill.
  bool isAll = s.SkillTarget == SkillTargetType::SKILL_ALL;
  if (isAll || s.SkillTarget == SkillTargetType::EX_SKILL) lengthen(status.ExSkill());
  if (isAll || s.SkillTarget == SkillTargetType::SKILL_2) lengthen(status.Skill2());
  if (isAll || s.SkillTarget == SkillTargetType::SKILL_3) lengthen(status.Skill3());
  if (isAll || s.SkillTarget == SkillTargetType::SKILL_4) lengthen(status.Skill4());
  return true;
}

BASIC_EFFECT(BasicEffectDamageEmpty)
BASIC_EFFECT(BasicEffectCancelStateEffect)
BASIC_EFFECT(BasicEffectCancelBuff)
BASIC_EFFECT(BasicEffectCancelShield)
BASIC_EFFECT(BasicEffectDamageSP)
BASIC_EFFECT(BasicEffectDamageCoolTime)

}  // namespace
