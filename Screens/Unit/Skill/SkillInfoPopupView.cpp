#include "Screens/Unit/Skill/SkillInfoPopupView.h"

#include <charconv>

#include "Screens/Unit/Skill/EffectDescriptionPart.h"
#include "Screens/Unit/Skill/SkillDescriptionTable.h"
#include "Screens/Unit/Skill/SkillTypeDetailView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"

using namespace Engine;

COMPONENT(SkillInfoPopupView)
FIELDS_IN(SkillInfoPopupView, Component, _skillDescriptionTable, _skillTypeDetailView,
          _effectDescriptionPartOrigin)

static constexpr std::string_view LEVEL_TAG = "<level>", LEVEL_PREFIX = "Lv";

void SkillInfoPopupView::Init(UnitSkill::SlotPtr slot) {
  if (slot && slot->CurrentSkill) Render(*slot->CurrentSkill, slot.get());
}
void SkillInfoPopupView::Render(const MstSkill& skill, const UnitSkill::ISkillSlot* slot) {
  _skillTypeDetailView->ShowSkillDetailView(skill);
  ShowEffectDescriptions(skill);
  _skillDescriptionTable->Show(skill.skill_name, CreateDescriptionSets(skill.description, slot));
}
std::vector<SkillDescriptionSet> SkillInfoPopupView::CreateDescriptionSets(
    const std::string& originDescription, const UnitSkill::ISkillSlot* slot) {
  std::vector<SkillDescriptionSet> sets;
  for (auto& piece : Split(WithLineBreaks(originDescription), LEVEL_TAG)) {
    SkillDescriptionSet set;
    if (piece.starts_with(LEVEL_PREFIX))
      std::from_chars(piece.data() + LEVEL_PREFIX.size(), piece.data() + piece.size(), set.Level);
    const size_t colon = piece.find(':');
    set.Description =
        SkillDescriptionSet::EmphasizeNumberInString(colon == piece.npos ? piece : piece.substr(colon + 1));
    if (slot && slot->SkillLevel < set.Level) {
      set.ToUnlockCondition = slot->GetUnlockCondition(set.Level);
      set.IsShowUnlockCondition = true;
    }
    sets.push_back(std::move(set));
  }
  return sets;
}
void SkillInfoPopupView::ShowEffectDescriptions(const MstSkill& skill) {
  _effectDescriptionInstances.HideAll();
  for (auto& id : Split(skill.ref_effect_ids, ",", false))
    if (auto* effect = MasterData::Inst().MASTER_EFFECT_DESCRIPTION_LIST.Find(std::atoi(id.c_str())))
      _effectDescriptionInstances.Next(_effectDescriptionPartOrigin)->Show(*effect);
}
