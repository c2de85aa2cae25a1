// The master tables of a memorial story. They come with each screen's reply and live as long as the screen.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Const/GalgeConst.h"

struct MstGalge {
  int galge_id = 0;  // stories are numbered without gaps
  int category = 0;
  std::string title_name;
  int pick_up_unit_id = 0;  // the featured idol
  int max_stamina = 0, bgm_id = 0;
  std::string bg_path;                            // of the map
  int release_area_id = 0, release_stage_id = 0;  // the stage of the main quest that opens it
  std::string summary, description;
  Engine::DateTime release_time;
  int limit_show_type = 0, limit_day = 0;
  FIELDS(galge_id, category, title_name, pick_up_unit_id, max_stamina, bgm_id, bg_path, release_area_id,
         release_stage_id, summary, description, release_time, limit_show_type, limit_day)

  std::string GetSummary() const { return Engine::WithLineBreaks(summary); }
  std::string GetDescription() const { return Engine::WithLineBreaks(description); }
};

struct MstGalgeEvent {
  int galge_id = 0, galge_event_id = 0;
  std::string name, description, play_adv_script;
  FIELDS(galge_id, galge_event_id, name, description, play_adv_script)
};

// What a position of the map holds at one step.
struct MstGalgeMap {
  int galge_id = 0, progress = 0, pos_id = 0, use_stamina = 0, show_unit_id = 0, galge_event_id = 0;
  GalgeConst::EventType event_type{};
  int detail_id_1 = 0, detail_id_2 = 0, detail_id_3 = 0;  // the stamina healed; the further idols of a live
  std::string bg_path;
  int event_adv_id = 0;  // the scene before its battle
  FIELDS(galge_id, progress, pos_id, use_stamina, show_unit_id, galge_event_id, event_type, detail_id_1,
         detail_id_2, detail_id_3, bg_path, event_adv_id)
};

// One step, a day of the story. Step 0 is its opening.
struct MstGalgeProgress {
  int galge_id = 0, progress = 0;
  std::string meessage;
  int enemy_group_id = 0, before_adv_id = 0, win_adv_id = 0, lose_adv_id = 0, reward_set_id = 0;
  FIELDS(galge_id, progress, meessage, enemy_group_id, before_adv_id, win_adv_id, lose_adv_id, reward_set_id)
};

// One reward of a live.
struct MstGalgeRewardSet {
  int reward_id = 0, reward_set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  int is_pick_up = 0;
  FIELDS(reward_id, reward_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, is_pick_up)

  bool IsPickUp() const { return is_pick_up > 0; }
  GiftData GetGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
};
