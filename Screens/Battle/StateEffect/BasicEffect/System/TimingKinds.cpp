// Changes of clocks: chanting and cool times, a fixed speed, and how long effects last.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/SkillTargets.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// A positive difference is kept as a debuff, a negative one as a buff.
template <class T>
void AddDifference(T& time, double value) {
  // The sign picks the side and the stored amount is a positive magnitude that adds up over calls:
  // with Buff() at 1, a value of -1.5 stores 2.5. Zero takes the buff branch and adds nothing.
  if (value > 0)
    time.Debuff(time.Debuff() + float(value));
  else
    time.Buff(time.Buff() - float(value));
}

// Overrides only OnStart, so this class has no step that takes the new time back when the effect
// is over.
class BasicEffectChangeChantingTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectChangeChantingTime
    : public BasicEffectSettings<BasicEffectChangeChantingTime, BasicEffectChangeChantingTimeMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110024, "詠唱時間変更", Category::SYSTEM, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;
  ChantingTimeValueType Type = ChantingTimeValueType::VALUE;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, SkillTarget, Type, Value)
  std::string Detail() const override {
    return Format("{0}({1}:{2}秒)", Name(), GetChantingTimeValueText(Type), Value);
  }
};
// The cast is unchecked and relies on this class running with the settings type it is paired with
// in BasicEffectSettings.
bool BasicEffectChangeChantingTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectChangeChantingTime&>(*Settings);
  ForEachSkill(self.Status, s.SkillTarget, [&](BattleUnitSkillStatus& skill) {
    // Leaves only the lambda, so an invalid skill is skipped and the remaining ones are still
    // visited.
    if (!skill.IsValid) return;
    // Differences pile up beside the base time, so several effects of this type add together,
    // whereas VALUE overwrites the base and the last one to start wins.
    if (s.Type == ChantingTimeValueType::DELTA_VALUE) AddDifference(skill.ChantingTime, s.Value);
    if (s.Type == ChantingTimeValueType::VALUE) skill.ChantingTime.Org(float(s.Value));
  });
  // The result is true even when no skill was valid or selected.
  return true;
}

class BasicEffectChangeMaxCoolTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectChangeMaxCoolTime
    : public BasicEffectSettings<BasicEffectChangeMaxCoolTime, BasicEffectChangeMaxCoolTimeMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110019, "最大クールタイム変更", Category::SYSTEM, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;
  MaxCoolTimeValueType Type = MaxCoolTimeValueType::VALUE;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, SkillTarget, Type, Value)
  std::string Detail() const override {
    // A ratio is a factor on the base time and is shown as a percentage; the other types are in
    // seconds.
    return Format(Type == MaxCoolTimeValueType::RATIO ? "{0}({1}:{2:0.###%})" : "{0}({1}:{2}秒)", Name(),
                  GetMaxCoolTimeValueText(Type), Value);
  }
};
bool BasicEffectChangeMaxCoolTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectChangeMaxCoolTime&>(*Settings);
  ForEachSkill(self.Status, s.SkillTarget, [&](BattleUnitSkillStatus& skill) {
    if (!skill.IsValid) return;
    auto& time = skill.MaxCoolTime;
    // Scales the base in place, so repeated effects compound: a base of 20 with ratio 0.5 becomes
    // 10, and a second such effect makes it 5. Buffs and debuffs are not part of the product.
    if (s.Type == MaxCoolTimeValueType::RATIO) time.Org(float(s.Value * time.Org()));
    if (s.Type == MaxCoolTimeValueType::DELTA_VALUE) AddDifference(time, s.Value);
    if (s.Type == MaxCoolTimeValueType::VALUE) time.Org(float(s.Value));
  });
  return true;
}

class BasicEffectFixedCoolTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectFixedCoolTime
    : public BasicEffectSettings<BasicEffectFixedCoolTime, BasicEffectFixedCoolTimeMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110007, "クールタイム固定", Category::SYSTEM, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;  // EX_SKILL, SKILL_2, or both as SKILL_ALL
  // Works as a set of flags: each one names a kind of change that the skill is to ignore, and
  // OnStart tests them one by one.
  CoolTimeBuffType IgnoreCoolTimeBuffType = CoolTimeBuffType::ALL;
  FIELDS_OF(BaseBasicSettings, SkillTarget, IgnoreCoolTimeBuffType)
};
// Raises counters on the skill instead of writing a time. As they are counts and not flags,
// several of these effects can overlap on one skill.
bool BasicEffectFixedCoolTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectFixedCoolTime&>(*Settings);
  auto fix = [&](BattleUnitSkillStatus& skill) {
    if (!skill.IsValid) return;
    auto type = s.IgnoreCoolTimeBuffType;
    // The CURRENT flags are counted on the skill itself, the MAX flags inside its MaxCoolTime
    // value.
    if (Has(type, CoolTimeBuffType::CURRENT_BUFF)) ++skill.IgnoreCoolTimeBuffCount;
    if (Has(type, CoolTimeBuffType::CURRENT_DEBUFF)) ++skill.IgnoreCoolTimeDebuffCount;
    if (Has(type, CoolTimeBuffType::MAX_BUFF)) skill.MaxCoolTime.UpIgnoreBuff();
    if (Has(type, CoolTimeBuffType::MAX_DEBUFF)) skill.MaxCoolTime.UpIgnoreDebuff();
  };
  // SKILL_ALL means just these two skills here, as ForEachSkill is not used. A target other than
  // the three tested changes nothing.
  bool isAll = s.SkillTarget == SkillTargetType::SKILL_ALL;
  if (isAll || s.SkillTarget == SkillTargetType::EX_SKILL) fix(self.Status.ExSkill());
  if (isAll || s.SkillTarget == SkillTargetType::SKILL_2) fix(self.Status.Skill2());
  return true;
}

// Start and end form a pair: what OnStart adds to the unit's fixed speeds, OnEnd removes by the
// same value.
class BasicEffectFixedSpeedMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectFixedSpeed : public BasicEffectSettings<BasicEffectFixedSpeed, BasicEffectFixedSpeedMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110006, "速度固定", Category::SYSTEM, Style::DURATION};
  float Value = 1;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}{1:0.###}", Name(), Value); }
};
bool BasicEffectFixedSpeedMain::OnStart(BattleUnit&, BattleUnit& self) {
  float value = static_cast<const BasicEffectFixedSpeed&>(*Settings).Value;
  // Zero or a negative value means no fixed speed. The effect still starts, and OnEnd repeats this
  // test so that it does not remove a speed that was not added.
  if (value <= 0) return true;
  // The speed is registered first and Refresh follows, so that the refresh already sees the new
  // entry.
  self.Speed.AddFixedSpeed(value);
  self.Speed.Refresh();
  return true;
}
void BasicEffectFixedSpeedMain::OnEnd(BattleUnit&, BattleUnit& self) {
  // Read again from the settings and not remembered from the start, so Value must stay unchanged
  // while the effect runs.
  float value = static_cast<const BasicEffectFixedSpeed&>(*Settings).Value;
  if (value <= 0) return;
  self.Speed.RemoveFixedSpeed(value);
  self.Speed.Refresh();
}

class BasicEffectChangeDurationMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectChangeDuration
    : public BasicEffectSettings<BasicEffectChangeDuration, BasicEffectChangeDurationMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110009, "持続時間変更", Category::SYSTEM, Style::ONE_SHOT};
  // Three independent ways to pick what is changed: by ID, by tag, or the parent of the state
  // effect this one belongs to. Zero or false switches a way off.
  StateEffectConst::StateEffectID StateEffectID{};
  BasicEffectIconTag BasicEffectTag{};
  bool IsParentOfParentStateEffect = false;
  DeltaTimeValueType Type = DeltaTimeValueType::DIFF;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, StateEffectID, BasicEffectTag, IsParentOfParentStateEffect, Type, Value)
  std::string Detail() const override {
    switch (Type) {
      case DeltaTimeValueType::DIFF:
        return Format("{0}({1:+0;-0;+0}秒)", Name(), Value);
      case DeltaTimeValueType::RATIO:
        return Format("{0}({1:P2}%)", Name(), Value);
      case DeltaTimeValueType::VALUE:
        return Format("{0}(変更後{1}秒)", Name(), Value);
      case DeltaTimeValueType::UNIT_STACK_RATIO:
        return Format("{0}(差分：ユニット固有能力スタック1の{1:P2})", Name(), Value);
      default:
        // A type without a text of its own shows the bare name.
        return Name();
    }
  }
  void OnGroupShift(int group) override {
    // The base settings shift their own data first; the ID added by this class has to be shifted
    // here as well, or it would keep naming the effect of the old group.
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(StateEffectID, group);
  }
};
// The three selections are tested one after another, not as alternatives, so one start can change
// durations in all three ways.
bool BasicEffectChangeDurationMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectChangeDuration&>(*Settings);
  if (int(s.BasicEffectTag)) self.StateEffect.ChangeDuration(int(s.BasicEffectTag), s.Type, s.Value);
  // The ID passes through SiblingID before the lookup, while the tag above is used as it is.
  if (int(s.StateEffectID)) self.StateEffect.ChangeDuration(SiblingID(s.StateEffectID), s.Type, s.Value);
  // Parent is the state effect that holds this basic effect; its InvokeInfo.Parent is one level
  // higher and can be null, in which case this step is skipped.
  if (auto* parent = Parent->InvokeInfo.Parent; s.IsParentOfParentStateEffect && parent)
    parent->ChangeDuration(s.Type, s.Value);
  return true;
}

// The classes sit in an unnamed namespace and cannot be named from other files, so each settings
// class has its own macro line here.
BASIC_EFFECT(BasicEffectChangeChantingTime)
BASIC_EFFECT(BasicEffectChangeMaxCoolTime)
BASIC_EFFECT(BasicEffectFixedCoolTime)
BASIC_EFFECT(BasicEffectFixedSpeed)
BASIC_EFFECT(BasicEffectChangeDuration)

}  // namespace
