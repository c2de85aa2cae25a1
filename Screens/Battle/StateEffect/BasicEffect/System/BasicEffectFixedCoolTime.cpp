// Shields the cool times of skills from buffs and debuffs.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Raises ignore counters on the chosen skills. There is no OnEnd, so this kind does not lower them
// again.
class BasicEffectFixedCoolTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectFixedCoolTime
    : public BasicEffectSettings<BasicEffectFixedCoolTime, BasicEffectFixedCoolTimeMain> {
 public:
  static constexpr BasicEffectInfo INFO{110007, "クールタイム固定", Category::SYSTEM, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;  // EX_SKILL, SKILL_2, or both as SKILL_ALL
  // Treated as a set of flags: each of the four bits is tested by itself.
  CoolTimeBuffType IgnoreCoolTimeBuffType = CoolTimeBuffType::ALL;
  FIELDS_OF(BaseBasicSettings, SkillTarget, IgnoreCoolTimeBuffType)
};
bool BasicEffectFixedCoolTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectFixedCoolTime>();
  // Current and maximum cool time have separate counters, each split into buffs and debuffs. With
  // only CURRENT_BUFF set, one counter goes up by one and the other three stay.
  auto fix = [&](BattleUnitSkillStatus& skill) {
    // A skill the unit does not have is passed over, and the effect still succeeds.
    if (!skill.IsValid) return;
    auto type = s.IgnoreCoolTimeBuffType;
    if (Has(type, CoolTimeBuffType::CURRENT_BUFF)) ++skill.IgnoreCoolTimeBuffCount;
    if (Has(type, CoolTimeBuffType::CURRENT_DEBUFF)) ++skill.IgnoreCoolTimeDebuffCount;
    if (Has(type, CoolTimeBuffType::MAX_BUFF)) skill.MaxCoolTime.UpIgnoreBuff();
    if (Has(type, CoolTimeBuffType::MAX_DEBUFF)) skill.MaxCoolTime.UpIgnoreDebuff();
  };
  // SKILL_ALL reaches both skills; any target outside the three tested here changes none.
  bool isAll = s.SkillTarget == SkillTargetType::SKILL_ALL;
  if (isAll || s.SkillTarget == SkillTargetType::EX_SKILL) fix(self.Status.ExSkill());
  if (isAll || s.SkillTarget == SkillTargetType::SKILL_2) fix(self.Status.Skill2());
  return true;
}

BASIC_EFFECT(BasicEffectFixedCoolTime)

}  // namespace
