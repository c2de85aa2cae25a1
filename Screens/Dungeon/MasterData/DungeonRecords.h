// The master records that come with a dungeon, not with the title.
// Texts of these records write a line break as two characters.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Const/DungeonConst.h"

inline std::string WithLineBreaks(const std::string& text) { return Engine::Replace(text, "\\n", "\n"); }

struct MstDungeon {
  int dungeon_id = 0, category = 0, has_continue_hp = 0;
  std::string name;
  int unit_id = 0;  // who walks the map
  int skin_id = 0, map_id = 0, base_area_id = 0, stage_area_id = 0;
  int release_dungeon_id = 0, release_dungeon_progress = 0, release_area_id = 0, release_stage_id = 0;
  int music_id = 0;
  std::string bg_path, summary, description;
  Engine::DateTime open, close;
  FIELDS(dungeon_id, category, has_continue_hp, name, unit_id, skin_id, map_id, base_area_id, stage_area_id,
         release_dungeon_id, release_dungeon_progress, release_area_id, release_stage_id, music_id, bg_path,
         summary, description, open, close)

  std::string GetDescription() const { return WithLineBreaks(description); }
  std::string GetSummary() const { return WithLineBreaks(summary); }
  bool IsEvent() const { return category == DungeonConst::DUNGEON_CATEGORY_EVENT; }
  bool IsScenario() const { return category == DungeonConst::DUNGEON_CATEGORY_SCENARIO; }
  bool IsSample() const { return category == DungeonConst::DUNGEON_CATEGORY_SAMPLE; }
  Engine::DateTime StartOfDay(int day) const {
    return open.Date().AddDays(day);
  }  // 0 is the day that it opens
};

// A kind of thing that can stand on a cell.
struct MstDungeonObj {
  static constexpr int PLAIN_GROUND = 1;  // the object that takes the place of one that is used up
  int object_id = 0, category = 0, sub_category = 0, inner_id = 0;
  std::string name, description;
  FIELDS(object_id, category, sub_category, inner_id, name, description)

  std::string GetDescription() const { return WithLineBreaks(description); }
  bool Is(DungeonConst::DungeonObjCategory kind) const { return category == int(kind); }
  bool IsSpecifiedGimmick(DungeonConst::DungeonObjSubCategory subCategory) const {
    return Is(DungeonConst::DungeonObjCategory::GIMIC) && sub_category == int(subCategory);
  }
};

// One gift of the set that a box holds.
struct MstDungeonRewardSet {
  int reward_id = 0, set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  int is_pick_up = 0;
  FIELDS(reward_id, set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, is_pick_up)

  GiftData GetGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
};

// A scene of the main story.
struct MstDungeonAdv {
  int dungeon_id = 0, order_id = 0;
  std::string script;
  FIELDS(dungeon_id, order_id, script)
};

// A side story, which cells and idols name by its number.
struct MstDungeonAdvSub {
  int dungeon_id = 0, innder_id = 0;
  std::string script;
  FIELDS(dungeon_id, innder_id, script)
};

// The only label whose idols may enter a scenario dungeon; 0 lets all in.
struct MstDungeonScenarioCamp {
  int dungeon_id = 0, camp_id = 0;
  FIELDS(dungeon_id, camp_id)
};
