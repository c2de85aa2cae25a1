// Lengthens the running cool times of skills.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

class BasicEffectDamageCoolTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectDamageCoolTime
    : public BasicEffectSettings<BasicEffectDamageCoolTime, BasicEffectDamageCoolTimeMain> {
 public:
  static constexpr BasicEffectInfo INFO{20007, "クールタイム延長", Category::DAMAGE, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;  // one skill or SKILL_ALL; other sets do nothing
  CoolTimeValueType Type = CoolTimeValueType::TOTAL_VALUE;
  float Value = 0;
  FIELDS_OF(BaseBasicSettings, SkillTarget, Type, Value)
  std::string Detail() const override {
    return Name() + "(" + GetSkillTargetTypeShortText(SkillTarget) + ":" + GetCoolTimeValue(Type, Value) +
           ")";
  }
};
bool BasicEffectDamageCoolTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDamageCoolTime>();
  auto lengthen = [&](BattleUnitSkillStatus& skill) {
    if (!skill.IsValid || skill.IgnoreCoolTimeDebuffCount >= 1) return;
    if (s.Type == CoolTimeValueType::TOTAL_VALUE) skill.CoolTime += s.Value;
    if (s.Type == CoolTimeValueType::TOTAL_RATIO && skill.CoolTime > 0)
      skill.CoolTime += skill.CoolTime * s.Value;
    if (s.Type == CoolTimeValueType::TOTAL_MAX_RATIO) skill.CoolTime += skill.MaxCoolTime.Value() * s.Value;
  };
  auto& status = self.Status;
  bool isAll = s.SkillTarget == SkillTargetType::SKILL_ALL;
  if (isAll || s.SkillTarget == SkillTargetType::EX_SKILL) lengthen(status.ExSkill());
  if (isAll || s.SkillTarget == SkillTargetType::SKILL_2) lengthen(status.Skill2());
  if (isAll || s.SkillTarget == SkillTargetType::SKILL_3) lengthen(status.Skill3());
  if (isAll || s.SkillTarget == SkillTargetType::SKILL_4) lengthen(status.Skill4());
  return true;
}

BASIC_EFFECT(BasicEffectDamageCoolTime)

}  // namespace
