#include "Screens/Unit/Skill/UnitSkillView.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitSkillView)
FIELDS_IN(UnitSkillView, Component, skillIcons)

void UnitSkillView::Init(int unitId, int rank, int level, int interiorSkillLevel, OnClicked onClicked) {
  _onClicked = std::move(onClicked);
  UnitSkill = ::UnitSkill(unitId, rank, level, interiorSkillLevel, false);
  HideAllSkillIcons();
  ShowAvailableSkillIcons(MasterData::Inst().MASTER_UNIT_LIST.Find(unitId), rank, level, interiorSkillLevel);
}

void UnitSkillView::HideAllSkillIcons() {
  for (auto& icon : skillIcons) icon->object()->SetActive(false);
}

void UnitSkillView::ShowAvailableSkillIcons(const MstUnit* mstUnit, int rank, int level,
                                            int interiorSkillLevel) {
  for (auto& slot : UnitSkill.skillSlotList) {
    auto* skill = slot->CurrentSkill;
    if (!skill || !skill->skill_id) continue;
    int index = skill->number - 1;
    if (skill->number == 0 && skill->IsInteriorSkill()) {
      if (slot->SkillLevel == HIDE_INTERIOR_SKILL_LEVEL) continue;
      index = VIEW_SKILL_COUNT_MAX - 1;
    }
    if (index < 0 || index >= int(skillIcons.size())) continue;
    skillIcons[index]->object()->SetActive(true);
    skillIcons[index]->Init(slot, [=, this] {
      if (_onClicked) _onClicked(mstUnit, rank, level, interiorSkillLevel, slot, index);
    });
  }
}

void UnitSkillView::UpdateSkillIfNeeded(int unitId, int rank, int level, int interiorSkillLevel) {
  const auto before = UnitSkill.skillSlotList;
  for (auto& icon : skillIcons)
    if (icon->IsSkillUnlocked(rank, level)) {
      UnitSkill = ::UnitSkill(unitId, rank, level, interiorSkillLevel, false);
      ShowAvailableSkillIcons(MasterData::Inst().MASTER_UNIT_LIST.Find(unitId), rank, level,
                              interiorSkillLevel);
      break;
    }
  for (auto& slot : UnitSkill.skillSlotList) {
    auto old =
        std::ranges::find_if(before, [&](auto& s) { return s->UnitSkillSlotId == slot->UnitSkillSlotId; });
    const int index = slot->UnitSkillSlotId - 1;
    if ((old == before.end() || slot->SkillLevel > (*old)->SkillLevel) && index >= 0 &&
        index < int(skillIcons.size()))
      skillIcons[index]->SetBadgeActive(true);
  }
}

void UnitSkillView::SetBadgeActive(const UserUnit* userUnit) {
  if (!userUnit) return;
  for (int i = 0; i < int(skillIcons.size()); ++i)
    skillIcons[i]->SetBadgeActive(userUnit->is_skill_check >> i & 1);
}
void UnitSkillView::SelectSlotIcon(int index) {
  for (int i = 0; i < int(skillIcons.size()); ++i) skillIcons[i]->SetSelectedActive(i == index);
}
void UnitSkillView::ResetSelectedAllSkillIcons() { SelectSlotIcon(-1); }
