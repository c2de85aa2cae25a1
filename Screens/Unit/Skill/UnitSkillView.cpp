#include "Screens/Unit/Skill/UnitSkillView.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitSkillView)
FIELDS_IN(UnitSkillView, Component, skillIcons)

void UnitSkillView::OnBuilt() {
  object()->DestroyChildren();
  auto row = Make::Line("Icons", object(), Direction::ROW, 22, Sides::Of(8, 8));
  row->Get<Element>()->Fill();
  object()->Get<Element>()->wish = {(104 + 22) * VIEW_SKILL_COUNT_MAX, 122};
  object()->Get<Element>()->least = object()->Get<Element>()->wish;
  skillIcons.clear();
  for (int i = 0; i < VIEW_SKILL_COUNT_MAX; ++i) {
    skillIcons.push_back(
        Make::Node("Skill" + std::to_string(i + 1), row->object())->object()->Add<SkillIcon>());
    skillIcons.back()->OnBuilt();
  }
}

void UnitSkillView::Init(int unitId, int rank, int level, int interiorSkillLevel, OnClicked onClicked) {
  _onClicked = std::move(onClicked);
  UnitSkill = ::UnitSkill(unitId, rank, level, interiorSkillLevel, false);
  HideAllSkillIcons();
  ShowAvailableSkillIcons(MasterData::Inst().MASTER_UNIT_LIST.Find(unitId), rank, level, interiorSkillLevel);
}

void UnitSkillView::HideAllSkillIcons() {
  for (auto& icon : skillIcons)
    if (icon) icon->object()->SetActive(false);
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
    if (index < 0 || index >= int(skillIcons.size()) || !skillIcons[index]) continue;
    skillIcons[index]->object()->SetActive(true);
    skillIcons[index]->Init(slot, [=, this] {
      if (_onClicked) _onClicked(mstUnit, rank, level, interiorSkillLevel, slot, index);
    });
  }
}

void UnitSkillView::UpdateSkillIfNeeded(int unitId, int rank, int level, int interiorSkillLevel) {
  const auto before = UnitSkill.skillSlotList;
  for (auto& icon : skillIcons)
    if (icon && icon->IsSkillUnlocked(rank, level)) {
      UnitSkill = ::UnitSkill(unitId, rank, level, interiorSkillLevel, false);
      ShowAvailableSkillIcons(MasterData::Inst().MASTER_UNIT_LIST.Find(unitId), rank, level,
                              interiorSkillLevel);
      break;
    }
  for (auto& slot : UnitSkill.skillSlotList) {
    auto old = std::find_if(before.begin(), before.end(),
                            [&](auto& s) { return s->UnitSkillSlotId == slot->UnitSkillSlotId; });
    const int index = slot->UnitSkillSlotId - 1;
    if ((old == before.end() || slot->SkillLevel > (*old)->SkillLevel) && index >= 0 &&
        index < int(skillIcons.size()) && skillIcons[index])
      skillIcons[index]->SetBadgeActive(true);
  }
}

void UnitSkillView::SetBadgeActive(const UserUnit* userUnit) {
  if (!userUnit) return;
  for (int i = 0; i < int(skillIcons.size()); ++i)
    if (skillIcons[i]) skillIcons[i]->SetBadgeActive(userUnit->is_skill_check >> i & 1);
}
void UnitSkillView::SelectSlotIcon(int index) {
  for (int i = 0; i < int(skillIcons.size()); ++i)
    if (skillIcons[i]) skillIcons[i]->SetSelectedActive(i == index);
}
void UnitSkillView::ResetSelectedAllSkillIcons() { SelectSlotIcon(-1); }
