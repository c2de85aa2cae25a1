#include "Screens/Unit/Skill/UnitSkill.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/UnitPotentialConst.h"

static int At(const std::vector<int>& list, int skillLevel) {
  return skillLevel >= 1 && skillLevel <= int(list.size()) ? list[skillLevel - 1] : -1;
}

// The last row in reach counts, even when one before it is out of reach.
int UnitSkill::SkillSlot::LevelAt(int rank, int level) const {
  for (int i = int(unlockRankList.size()); i > 0; --i)
    if (unlockRankList[i - 1] <= rank && unlockLevelList[i - 1] <= level) return i;
  return 0;
}
SkillDescriptionSet::UnlockCondition UnitSkill::SkillSlot::GetUnlockCondition(int skillLevel) const {
  return {At(unlockRankList, skillLevel), At(unlockLevelList, skillLevel), false};
}
SkillDescriptionSet::UnlockCondition UnitSkill::PotentialSkillSlot::GetUnlockCondition(int skillLevel) const {
  return {-1, At(unlockPotentialLevelList, skillLevel), true};
}

std::vector<UnitSkill::SlotPtr> UnitSkill::GetUnitSkillSlots(int unitId, int rank, int level,
                                                             int interiorSkillLevel, bool isBoss) {
  constexpr int BOSS_GRADE = 3, REGULAR_SLOTS = 4, INTERIOR_SLOT = 5;
  auto& master = MasterData::Inst();
  auto* unit = master.MASTER_UNIT_LIST.Find(unitId);
  const int grade = isBoss ? BOSS_GRADE : unit ? unit->grade : 0;
  std::vector<SlotPtr> slots;
  for (int id = 1; id <= REGULAR_SLOTS; ++id) {
    auto slot = std::make_shared<SkillSlot>();
    std::vector<const MstUnitSkillUnlock*> rows;
    for (auto& row : master.MASTER_UNIT_SKILL_UNLOCK_LIST.All(&MstUnitSkillUnlock::grade, grade,
                                                              &MstUnitSkillUnlock::unit_skill_slot_id, id))
      rows.push_back(&row);
    std::ranges::stable_sort(rows, [](auto* a, auto* b) { return a->skill_level < b->skill_level; });
    for (auto* row : rows) {
      slot->unlockRankList.push_back(row->unlock_unit_rank);
      slot->unlockLevelList.push_back(row->unlock_unit_level);
      if (level >= row->unlock_unit_level && rank >= row->unlock_unit_rank)
        slot->SkillLevel = row->skill_level;
    }
    slot->UnitSkillSlotId = id;
    slot->CurrentSkill = master.MASTER_SKILL_LIST.Find(&MstSkill::unit_id, unitId, &MstSkill::number, id);
    slots.push_back(std::move(slot));
  }
  auto* interior = master.MASTER_HOTEL_INTERIOR_SKILL_LIST.Find(&MstHotelInteriorSkill::unit_id, unitId);
  auto* skill = interior ? master.MASTER_SKILL_LIST.Find(interior->skill_id) : nullptr;
  if (!skill || skill->unit_id != unitId) return slots;
  auto slot = std::make_shared<PotentialSkillSlot>();
  slot->UnitSkillSlotId = INTERIOR_SLOT;
  slot->SkillLevel = interiorSkillLevel;
  slot->CurrentSkill = skill;
  slot->unlockPotentialLevelList = UnitPotentialConst::GetUnlockInteriorSkillPotentialLevelList(unitId);
  slots.push_back(std::move(slot));
  return slots;
}

std::vector<const MstSkill*> UnitSkill::GetAvailableSkillList() const {
  std::vector<const MstSkill*> list;
  for (auto& slot : skillSlotList) list.push_back(slot->CurrentSkill);
  return list;
}
