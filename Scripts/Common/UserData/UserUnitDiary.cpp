/*
 * Decides whether a diary place deserves a badge, and ties the diary's reply keys to UserData so
 * that each one announces a change of the diary badge.
 */
#include "Scripts/Common/UserData/UserUnitDiary.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/UserData/UserTable.h"

bool UserUnitDiaryEntryUnitExtensions::IsBadgeActive(
    const std::vector<std::shared_ptr<UserUnitDiaryEntryUnit>>& list, const MstUnitDiaryUnit& unit,
    const UserUnitDiaryEntryUnit* target) {
  if (target && target->rank > int(AppConstData::Unit::Rank::EPIC)) return false;  // the poster's last step
  auto* wanted = MasterData::Inst().MASTER_UNIT_LIST.Find(unit.unit_id);
  int character = wanted ? wanted->character_id : 0;
  // With no target, any entry of the wanted character lights the badge. With one, the entry must
  // have a higher rank; an equal rank, and so the target itself, does not count.
  return std::ranges::any_of(list, [&](auto& entry) {
    return entry->character_id == character && (!target || entry->rank > target->rank);
  });
}

USER_TABLE("UserUnitDiary", USER_UNIT_DIARY, DIARY_BADGE)
USER_TABLE("UserUnitDiaryEntryUnitList", USER_UNIT_DIARY_ENTRY_UNIT_LIST, DIARY_BADGE)
USER_RECORD("UserUnitDiarySupport", USER_UNIT_DIARY_SUPPORT, DIARY_BADGE)
