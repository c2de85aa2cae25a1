// Changes the chanting time or the full cool time of skills, for good.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/SkillTargets.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// A positive difference is kept as a debuff, a negative one as a buff.
template <class T>
void AddDifference(T& time, double value) {
  // Both sides are kept as positive sums: -2 on a buff of 1 gives a buff of 3. They don't cancel
  // here, so +2 followed by -2 leaves 2 more on each side. Zero takes the second branch and
  // changes nothing.
  if (value > 0)
    time.Debuff(time.Debuff() + float(value));
  else
    time.Buff(time.Buff() - float(value));
}

// Sets or shifts the chanting time of the chosen skills. It has no OnEnd that would take the
// change back.
class BasicEffectChangeChantingTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectChangeChantingTime
    : public BasicEffectSettings<BasicEffectChangeChantingTime, BasicEffectChangeChantingTimeMain> {
 public:
  static constexpr BasicEffectInfo INFO{110024, "詠唱時間変更", Category::SYSTEM, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;
  ChantingTimeValueType Type = ChantingTimeValueType::VALUE;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, SkillTarget, Type, Value)
  std::string Detail() const override {
    return Format("{0}({1}:{2}秒)", Name(), GetChantingTimeValueText(Type), Value);
  }
};
bool BasicEffectChangeChantingTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectChangeChantingTime>();
  // Each bit of SkillTarget picks the skill at that index: a value of 5, binary 101, picks entries
  // 0 and 2.
  ForEachSkill(self.Status, s.SkillTarget, [&](BattleUnitSkillStatus& skill) {
    // This leaves only the lambda, so the remaining skills are still handled.
    if (!skill.IsValid) return;
    if (s.Type == ChantingTimeValueType::DELTA_VALUE) AddDifference(skill.ChantingTime, s.Value);
    // Only the base is replaced. Differences added earlier stay in the buff and debuff and still
    // go with the new base.
    if (s.Type == ChantingTimeValueType::VALUE) skill.ChantingTime.Org(float(s.Value));
  });
  return true;
}

// Works like the chanting time change, with a ratio as a third way to state the new time.
class BasicEffectChangeMaxCoolTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectChangeMaxCoolTime
    : public BasicEffectSettings<BasicEffectChangeMaxCoolTime, BasicEffectChangeMaxCoolTimeMain> {
 public:
  static constexpr BasicEffectInfo INFO{110019, "最大クールタイム変更", Category::SYSTEM, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;
  MaxCoolTimeValueType Type = MaxCoolTimeValueType::VALUE;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, SkillTarget, Type, Value)
  std::string Detail() const override {
    // A ratio is shown as a percentage, so 0.8 reads 80%; the other types are shown in seconds.
    return Format(Type == MaxCoolTimeValueType::RATIO ? "{0}({1}:{2:0.###%})" : "{0}({1}:{2}秒)", Name(),
                  GetMaxCoolTimeValueText(Type), Value);
  }
};
bool BasicEffectChangeMaxCoolTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectChangeMaxCoolTime>();
  ForEachSkill(self.Status, s.SkillTarget, [&](BattleUnitSkillStatus& skill) {
    if (!skill.IsValid) return;
    auto& time = skill.MaxCoolTime;
    // The ratio scales the current base, so repeated starts multiply: 10 at 0.8 becomes 8, then
    // 6.4. Buffs and debuffs are not scaled.
    if (s.Type == MaxCoolTimeValueType::RATIO) time.Org(float(s.Value * time.Org()));
    // The difference leaves the base alone, so a later ratio does not scale it.
    if (s.Type == MaxCoolTimeValueType::DELTA_VALUE) AddDifference(time, s.Value);
    if (s.Type == MaxCoolTimeValueType::VALUE) time.Org(float(s.Value));
  });
  // True is returned even if no chosen skill was valid.
  return true;
}

BASIC_EFFECT(BasicEffectChangeChantingTime)
BASIC_EFFECT(BasicEffectChangeMaxCoolTime)

}  // namespace
