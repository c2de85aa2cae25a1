/*
 * Gives the tour records answers that draw on the server's clock, the class table and the player's
 * own data. A class id without a row yields no venues and no weapon link, so callers of those two
 * need no null check.
 */
#include "Scripts/Common/UserData/Legion.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/LegionTables.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserFriend.h"
#include "Scripts/Common/UserData/UserStatus.h"

bool MstLegion::IsStopEnergyAndStamina() const {
  return ServerTimeKeeper::Inst().IsCheckOver(GetStoppingEnergyAndStamina());
}
const MstLegionClass* UserLegionStatus::GetCurrentClass() const {
  return LegionTables::Inst().Classes.Find(class_id);
}
int UserLegionStatus::GetOccupancyMax() const {
  auto* current = GetCurrentClass();
  return current ? current->occupancy_num : 0;
}
bool UserLegionStatus::CanWeaponLink() const {
  auto* current = GetCurrentClass();
  return current && current->CanWeaponLink();
}
int Legion::GetCurrentAreaCount(int startPoint) const {
  // Start points count from 0 but the fields from 1: start point 2 reads area_3_count, and an
  // unknown one gives 0.
  return startPoint == 0 ? area_1_count : startPoint == 1 ? area_2_count : startPoint == 2 ? area_3_count : 0;
}
bool Legion::CanChangeName() const {
  return ServerTimeKeeper::Inst().IsCheckOver(name_update_time.AddHours(24));
}
bool LegionRegisterEntry::IsFriend() const { return UserData::Inst().USER_FRIEND_LIST.Contains(user_id); }
bool LegionRegisterEntry::IsSameGuild() const {
  return UserData::Inst().USER_STATUS->guild_id == entry_guild_id;
}
