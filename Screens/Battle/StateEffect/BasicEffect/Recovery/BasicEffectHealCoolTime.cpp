// Shortens the running cool times of skills.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/SkillTargets.h"

using namespace StateEffectConst;

namespace {

// Takes a cut off the cool time of the skills that the settings select. The type decides whether
// the cut is a fixed value, a share of what is left, or a share of the maximum; another type cuts
// nothing.
class BasicEffectHealCoolTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectHealCoolTime
    : public BasicEffectSettings<BasicEffectHealCoolTime, BasicEffectHealCoolTimeMain> {
 public:
  static constexpr BasicEffectInfo INFO{30007, "クールタイム短縮", Category::HEAL, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;
  CoolTimeValueType Type = CoolTimeValueType::TOTAL_VALUE;
  double Value = 0;
  bool IsBorderZero = false;  // not below 0
  FIELDS_OF(BaseBasicSettings, SkillTarget, Type, Value, IsBorderZero)
  std::string Detail() const override {
    return Name() + "(" + GetSkillTargetTypeShortText(SkillTarget) + ":" + GetCoolTimeValue(Type, Value) +
           ")";
  }
};
bool BasicEffectHealCoolTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectHealCoolTime>();
  ForEachSkill(self.Status, s.SkillTarget, [&](BattleUnitSkillStatus& skill) {
    // Skills with IgnoreCoolTimeBuffCount at 1 or more keep their cool time.
    if (!skill.IsValid || skill.IgnoreCoolTimeBuffCount >= 1) return;
    float old = skill.CoolTime;
    double cut = 0;
    if (s.Type == CoolTimeValueType::TOTAL_VALUE) cut = s.Value;
    // Below 0 a share would be a negative cut and raise the cool time.
    if (s.Type == CoolTimeValueType::TOTAL_RATIO && old > 0) cut = s.Value * old;
    if (s.Type == CoolTimeValueType::TOTAL_MAX_RATIO) cut = s.Value * skill.MaxCoolTime.Value();
    skill.CoolTime = float(old - cut);
    // Stops at 0, or at the old value if that was lower: 3 less 5 gives 0, and -1 less 2 stays -1.
    if (s.IsBorderZero) skill.CoolTime = std::max(skill.CoolTime, std::min(old, 0.f));
  });
  return true;
}

BASIC_EFFECT(BasicEffectHealCoolTime)

}  // namespace
