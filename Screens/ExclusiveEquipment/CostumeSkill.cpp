/*
 * Translates between costume levels and skill stages by scanning the unlock table. StageAt finds
 * the stage a level has reached, LevelThatOpens goes the other way, and Stages uses the first to
 * mark which descriptions are still locked.
 */
#include "Screens/ExclusiveEquipment/CostumeSkill.h"

#include "Screens/Equipment/SkillStages.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"

using namespace Engine;

namespace CostumeSkill {

int StageAt(int level) {
  // The table need not be sorted: the row with the highest level not above `level` wins, and the
  // later one on a tie. With stages 1, 2 and 3 at levels 0, 5 and 10, level 7 gives 2.
  const MasterExclusiveEquipmentSkillUnlockModel* reached = nullptr;
  for (auto& row : MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_SKILL_UNLOCK_LIST)
    if (row.exclusive_equipment_level <= level &&
        (!reached || row.exclusive_equipment_level >= reached->exclusive_equipment_level))
      reached = &row;
  return reached ? reached->skill_level : 0;
}

std::optional<int> LevelThatOpens(int stage) {
  // Stays empty if no row has this stage, which callers can take as no such stage.
  std::optional<int> lowest;
  for (auto& row : MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_SKILL_UNLOCK_LIST)
    if (row.skill_level == stage && (!lowest || row.exclusive_equipment_level < *lowest))
      lowest = row.exclusive_equipment_level;
  return lowest;
}

std::vector<SkillDescriptionSet> Stages(const std::string& description, bool isReleased, int level) {
  // A costume that is not released reaches stage 0, so each of its stages is marked locked,
  // whatever the level.
  const int reached = isReleased ? StageAt(level) : 0;
  std::vector<SkillDescriptionSet> sets;
  for (auto& text : SkillStages::Texts(description)) {
    SkillDescriptionSet set{.Level = int(sets.size()) + 1, .Description = text};
    if (set.Level > reached) set.ToUnlockCondition = SkillDescriptionSet::UnlockCondition{};
    sets.push_back(std::move(set));
  }
  return sets;
}

}  // namespace CostumeSkill
