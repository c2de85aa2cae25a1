// The state of a dungeon's cells: four lists that travel as texts.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"

struct UserDungeonPoint {
  int x = 0, y = 0;
  FIELDS(x, y)
  bool operator==(const UserDungeonPoint&) const = default;
};
struct UserDungeonCellState {
  int x = 0, y = 0, state = 0;
  FIELDS(x, y, state)
  bool IsMatch(int atX, int atY) const { return x == atX && y == atY; }
};
// Where the movable object of a cell has gone and came from; -1 when it has not moved.
struct UserDungeonCellPosition {
  int x = 0, y = 0, move_x = -1, move_y = -1, origin_x = -1, origin_y = -1;
  FIELDS(x, y, move_x, move_y, origin_x, origin_y)
  bool IsMatch(int atX, int atY) const { return x == atX && y == atY; }
};
struct UserDungeonCellStateList {
  std::vector<UserDungeonCellState> DataList;
  std::vector<UserDungeonCellPosition> PositionList;
  FIELDS(DataList, PositionList)
  std::string GetJsonData() const { return Engine::ToJson(*this); }
};
struct UserDungeonCellReleaseList {
  std::vector<UserDungeonPoint> DataList;
  FIELDS(DataList)
  std::string GetJsonData() const { return Engine::ToJson(*this); }
};
struct UserDungeonAdvLog {
  static constexpr int CATEGORY_MAIN = 1, CATEGORY_SUB = 2;
  int category = 0, id = 0;
  FIELDS(category, id)
};
struct UserDungeonAdvLogList {  // the scenes that have been played
  std::vector<UserDungeonAdvLog> DataList;
  FIELDS(DataList)
};
struct UserDungeonCellRootList {  // the cells walked since the last save
  std::vector<UserDungeonPoint> RootList;
  FIELDS(RootList)
  std::string GetJsonData() const { return Engine::ToJson(*this); }
};

struct UserDungeonCell {
  int64_t user_id = 0;
  int dungeon_id = 0;
  std::string cell_state_list, cell_release_list, adv_log_list, cell_root_list;
  FIELDS(user_id, dungeon_id, cell_state_list, cell_release_list, adv_log_list, cell_root_list)

  // Each reads its text anew; an empty text gives an empty list. A broken one is an error: what is read here
  // is sent back with the next save.
  UserDungeonCellStateList GetUserDungeonCellStateList() const;
  UserDungeonCellReleaseList GetUserDungeonCellReleaseList() const;
  UserDungeonAdvLogList GetUserDungeonAdvLogList() const;
  UserDungeonCellRootList GetUserDungeonCellRootList() const;
};
