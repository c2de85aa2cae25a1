// Orders the next action of the effect's owner.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Leaves a request in the owner's status instead of carrying out the action itself. The normal
// attack and skills 2 to 4 are looked up and stored as a pointer to the skill, while the ex-skill
// uses a separate reservation value. The two units handed to OnStart are ignored, so the request
// goes to the owner whichever unit the effect lands on.
class BasicEffectCallUnitActionMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override;
  void ReserveStepInSkill(UnitConst::SkillIndex skillIndex);
};
class BasicEffectCallUnitAction
    : public BasicEffectSettings<BasicEffectCallUnitAction, BasicEffectCallUnitActionMain> {
 public:
  static constexpr BasicEffectInfo INFO{110023, "スキル強制発動", Category::DAMAGE, Style::ONE_SHOT};
  StateEffectConst::CallableUnitAction CallableUnitAction{};
  // Read only for EX_SKILL; the other actions ignore it.
  bool IsConsumeSp = true;
  FIELDS_OF(BaseBasicSettings, CallableUnitAction, IsConsumeSp)
  std::string Detail() const override {
    return Name() + "(" + GetCallableUnitActionText(CallableUnitAction) + ")";
  }
};
void BasicEffectCallUnitActionMain::ReserveStepInSkill(UnitConst::SkillIndex skillIndex) {
  auto& status = OwnerUnit().Status;
  // Clearing first means that a skill absent from the valid list leaves null here, and an earlier
  // request is dropped too. OnStart returns true in that case as well.
  status.StepInSkillStatus = nullptr;
  for (auto* skill : status.ValidSkillStatusList)
    if (skill->SkillIndex == skillIndex) {
      status.StepInSkillStatus = skill;
      break;
    }
}
bool BasicEffectCallUnitActionMain::OnStart(BattleUnit&, BattleUnit&) {
  auto& s = SettingsAs<BasicEffectCallUnitAction>();
  using Reserve = UnitConst::ReserveExSkillStatusType;
  switch (s.CallableUnitAction) {
    case CallableUnitAction::NORMAL_ATTACK:
      ReserveStepInSkill(UnitConst::SkillIndex::NORMAL_ATTACK);
      return true;
    case CallableUnitAction::SKILL_2:
      ReserveStepInSkill(UnitConst::SkillIndex::SKILL_2);
      return true;
    case CallableUnitAction::SKILL_3:
      ReserveStepInSkill(UnitConst::SkillIndex::SKILL_3);
      return true;
    case CallableUnitAction::SKILL_4:
      ReserveStepInSkill(UnitConst::SkillIndex::SKILL_4);
      return true;
    case CallableUnitAction::EX_SKILL:
      // StepInSkillStatus is not touched here, so a request made earlier for another skill stays
      // beside this one.
      OwnerUnit().Status.ReservedExSkillStatus =
          s.IsConsumeSp ? Reserve::RESERVED_STEP_IN_WITH_CONSUME_SP : Reserve::RESERVED_STEP_IN;
      return true;
    default:
      // An action without a case changes neither reservation.
      return false;
  }
}

BASIC_EFFECT(BasicEffectCallUnitAction)

}  // namespace
