// Makes the cool times of skills run faster or slower, for good.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/SkillTargets.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

class BasicEffectSkillCycleMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectSkillCycle : public BasicEffectSettings<BasicEffectSkillCycle, BasicEffectSkillCycleMain> {
 public:
  static constexpr BasicEffectInfo INFO{120002, "サイクル", Category::ACTION, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;
  SkillCycleType SkillCycle = SkillCycleType::SPEED;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, SkillTarget, SkillCycle, Value)
  std::string Name() const override { return GetSkillTargetTypeShortText(SkillTarget) + INFO.Name; }
  std::string Detail() const override {
    return Format(SkillCycle == SkillCycleType::SPEED ? "{0}(-{1:0.###%}/{2})" : "{0}({1:0.###}/{2})", Name(),
                  Value, GetSkillCycleText(SkillCycle));
  }
};
bool BasicEffectSkillCycleMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectSkillCycle>();
  if (s.Value == 0) return false;
  if (s.SkillCycle != SkillCycleType::SPEED) return true;
  ForEachSkill(self.Status, s.SkillTarget, [&](BattleUnitSkillStatus& skill) {
    if (s.Value > 0)
      skill.Speed.Buff(skill.Speed.Buff() + float(s.Value));
    else
      skill.Speed.Debuff(skill.Speed.Debuff() - float(s.Value));
  });
  return true;
}

BASIC_EFFECT(BasicEffectSkillCycle)

}  // namespace
