#include "Scripts/Common/UserData/UserDungeonCell.h"

#include "Engine/Data/Json.h"

template <class T>
static T ParseCells(const std::string& text) {
  T list;
  if (!text.empty()) Engine::Fill(list, Engine::Json::Read(text));
  return list;
}
UserDungeonCellStateList UserDungeonCell::GetUserDungeonCellStateList() const {
  return ParseCells<UserDungeonCellStateList>(cell_state_list);
}
UserDungeonCellReleaseList UserDungeonCell::GetUserDungeonCellReleaseList() const {
  return ParseCells<UserDungeonCellReleaseList>(cell_release_list);
}
UserDungeonAdvLogList UserDungeonCell::GetUserDungeonAdvLogList() const {
  return ParseCells<UserDungeonAdvLogList>(adv_log_list);
}
UserDungeonCellRootList UserDungeonCell::GetUserDungeonCellRootList() const {
  return ParseCells<UserDungeonCellRootList>(cell_root_list);
}
