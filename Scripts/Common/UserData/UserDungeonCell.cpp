#include "Scripts/Common/UserData/UserDungeonCell.h"

#include "Engine/Data/Json.h"

template <class T>
static T Parse(const std::string& text) {
  T list;
  if (!text.empty()) Engine::Fill(list, Engine::Json::Read(text));
  return list;
}
UserDungeonCellStateList UserDungeonCell::GetUserDungeonCellStateList() const {
  return Parse<UserDungeonCellStateList>(cell_state_list);
}
UserDungeonCellReleaseList UserDungeonCell::GetUserDungeonCellReleaseList() const {
  return Parse<UserDungeonCellReleaseList>(cell_release_list);
}
UserDungeonAdvLogList UserDungeonCell::GetUserDungeonAdvLogList() const {
  return Parse<UserDungeonAdvLogList>(adv_log_list);
}
UserDungeonCellRootList UserDungeonCell::GetUserDungeonCellRootList() const {
  return Parse<UserDungeonCellRootList>(cell_root_list);
}
