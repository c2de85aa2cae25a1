#include "Scripts/Common/UserData/UserDungeonCell.h"

#include "Scripts/Common/Network/APIResult.h"

UserDungeonCellStateList UserDungeonCell::GetUserDungeonCellStateList() const {
  return APIResult::OfJson(cell_state_list).As<UserDungeonCellStateList>();
}
UserDungeonCellReleaseList UserDungeonCell::GetUserDungeonCellReleaseList() const {
  return APIResult::OfJson(cell_release_list).As<UserDungeonCellReleaseList>();
}
UserDungeonAdvLogList UserDungeonCell::GetUserDungeonAdvLogList() const {
  return APIResult::OfJson(adv_log_list).As<UserDungeonAdvLogList>();
}
UserDungeonCellRootList UserDungeonCell::GetUserDungeonCellRootList() const {
  return APIResult::OfJson(cell_root_list).As<UserDungeonCellRootList>();
}
