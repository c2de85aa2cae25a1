// How the player has set up the home screen: who stands there, how near, before which background, to which
// music.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Fields.h"

struct ConstHomeSetting {
  static constexpr int RANDOM_UNIT_ID = -1;  // in a place that is left to chance
  static constexpr int MAX_SHOW_UNIT = 5;
  static constexpr int MAX_LOCK_SHOW_UNIT = 3;  // while the picture quality is not the highest
  ENUM_IN_CLASS(DistanceMode, SHORT, NORMAL, LONG, SUPER_LONG)
  // The occasion of a line.
  ENUM_IN_CLASS(HomeSerifType, GROUP_TALK_AND_LEFT_ALONE = -1, LEFT_ALONE, TOUCH_HEAD, TOUCH_BODY = 3,
                GROUP_TALK, MORNING, NOON, NIGHT, WELCOME_BACK, IDOL_BIRTHDAY, NEW_YEAR, VALENTINE, CHRISTMAS,
                HALLOWEEN)
};

struct UserHomeSetting {
  int64_t user_id = 0;
  std::string home_unit_ids;  // by place: an idol, -1 for any, 0 for nobody
  int distance_mode = 0, home_bg_id = 0, music_id = 0;
  std::string bg_path;
  std::string random_home_unit_ids;  // who really stands there
  FIELDS(user_id, home_unit_ids, distance_mode, home_bg_id, music_id, bg_path, random_home_unit_ids)

  // Read once: later changes of the texts do not show.
  const std::vector<int>& GetHomeUnitIds() const { return ConvertToUnitIds().home; }
  const std::vector<int>& GetRandomHomeUnitIdList() const { return ConvertToUnitIds().random; }
  int UnitIdAt(size_t slot) const;  // who stands at a place; 0 for nobody

 private:
  struct Ids {
    std::vector<int> home, random;
    bool isRead = false;
  };
  const Ids& ConvertToUnitIds() const;
  mutable Ids _ids;
};

struct UserHomeBg {  // a background that the player owns
  int64_t user_id = 0;
  int home_bg_id = 0;
  FIELDS(user_id, home_bg_id)
};
struct MstHomeBg {
  int home_bg_id = 0;
  std::string bg_title, bg_name;  // the second is the picture's address
  std::string detail;
  FIELDS(home_bg_id, bg_title, bg_name, detail)
};
struct MstHomeBGM {
  int bgm_id = 1;
  std::string title, asset_name;
  FIELDS(bgm_id, title, asset_name)
};
