#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Map.h"

struct Status;

// An idol poster.
struct MstUnitDiary {
  int diary_id = 0;
  int episode_id = 0;  // story episode of the poster
  int image_bg_id = 0;
  std::string adv_title;
  FIELDS(diary_id, episode_id, image_bg_id, adv_title)
  static constexpr auto KEY = &MstUnitDiary::diary_id;
};

// A place on a poster, and the idol it is for.
struct MstUnitDiaryUnit {
  int diary_unit_id = 0, diary_id = 0, unit_id = 0, priority = 0;
  FIELDS(diary_unit_id, diary_id, unit_id, priority)
};

// What a poster gives at a step.
struct MstUnitDiaryStatus {
  int diary_id = 0, step = 0, hp = 0, hp_rate = 0, atk = 0, atk_rate = 0, def = 0, def_rate = 0,
      avoidance_rate = 0, agi = 0, critical_rate = 0, hit_rate = 0, drain = 0;
  FIELDS(diary_id, step, hp, hp_rate, atk, atk_rate, def, def_rate, avoidance_rate, agi, critical_rate,
         hit_rate, drain)

  static Status GetStatus(int diaryId, int step);  // its rates stay rates
  static double BindStatusValueFromId(const MstUnitDiaryStatus& status, int statusId);
  std::vector<int> GetStatusIdList(bool contains0) const;
  Engine::Map<int, double> GetStatusMaps(bool contains0) const;
  Engine::Map<int, std::string> ConvertStatusTextMap(bool contain0) const;
};
