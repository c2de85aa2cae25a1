// The description of a map. Cells have doubled-width coordinates: column i of row y is x = 2i + y % 2.
#pragma once
#include "Screens/Dungeon/Event/DungeonEvent.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"

struct DungeonCell {
  static constexpr int GROUND_FLOOR = 1, UPPER_FLOOR = 2;
  int x = 0, y = 0, floor = GROUND_FLOOR;
  int is_pass = 0;     // without it the cell can only be the goal of a walk
  int is_release = 0;  // open from the start, and never dimmed
  int ground_id = 0, object_id = 0;
  int detail_id = 0, detail2_id = 0, drop_id = 0;  // each kind of object has its own use for them
  int bg_id = 0, stage_id = 0;
  int diff_day = 0;  // it opens so many days after the dungeon
  std::vector<int> event_type_jsons;
  std::vector<std::string> event_jsons;
  FIELDS(x, y, floor, is_pass, is_release, ground_id, object_id, detail_id, detail2_id, drop_id, bg_id,
         stage_id, diff_day, event_type_jsons, event_jsons)

  std::vector<std::shared_ptr<DungeonEvent>> events;
  void Init();  // reads the triggers
  DungeonCell DeepCopy() const;
};

struct DungeonMapDetail {
  int bg = 0;
  UserDungeonPoint mapSize, startPos;
  std::vector<DungeonCell> cellList;
  FIELDS(bg, mapSize, startPos, cellList)
};

struct MstDungeonMap {
  int dungeon_id = 0;
  DungeonMapDetail detail;

  MstDungeonMap() = default;
  explicit MstDungeonMap(const APIResult& map);
};
