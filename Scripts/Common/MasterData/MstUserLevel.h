#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct UserStatus;

// exp is what this level takes, not the sum.
struct MstUserLevel {
  int level = 0;
  int64_t exp = 0;  // experience needed within this level to reach the next one
  int stamina = 0;
  FIELDS(level, exp, stamina)
  static constexpr auto KEY = &MstUserLevel::level;

  struct Progress {
    int64_t gained, needed;  // none is needed without a record of the level
  };
  static Progress ProgressOf(const UserStatus& player);  // on his present level
};

struct MstBadge {
  int badge_id = 0, category = 0;
  std::string name;
  std::string path;  // the badge picture is loaded from the content-catalog address "Badge/" + path + ".png"
  std::string condition, detail;
  FIELDS(badge_id, category, name, path, condition, detail)
  static constexpr auto KEY = &MstBadge::badge_id;
};

// A notice with a reward that is received once.
struct MstNotice {
  int notice_id = 0;
  int item_id = 0;  // reward item, 1 or more when the notice carries a reward
  int64_t amount = 0;
  int is_adult = 0;
  int news_id = 0;  // linked news article
  int priority = 0;
  std::string image_path, description;
  Engine::DateTime open_time, close_time;
  FIELDS(notice_id, item_id, amount, is_adult, news_id, priority, image_path, description, open_time,
         close_time)
  static constexpr auto KEY = &MstNotice::notice_id;
};

// One step of the first tutorial.
struct MstFirstTutorial {
  int tutorial_progress = 0;       // the step this record describes
  int adv_id = 0;                  // story script id
  int next_tutorial_progress = 0;  // the step that follows
  std::string script;
  int can_use_skip = 0;  // 1 when the step may be skipped
  FIELDS(tutorial_progress, adv_id, next_tutorial_progress, script, can_use_skip)
};

// A tip that the loading panel shows.
struct MstTips {
  int tips_id = 0;
  std::string title, message;
  int unit_id = 0;  // the unit whose picture is shown with the tip
  FIELDS(tips_id, title, message, unit_id)
};

struct MstUserSubscription {
  int subscription_id = 0, subscription_type = 0;
  std::string detail_text;
  FIELDS(subscription_id, subscription_type, detail_text)
  static constexpr auto KEY = &MstUserSubscription::subscription_id;
};
