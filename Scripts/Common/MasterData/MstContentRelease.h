#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// When a mode or screen unlocks, and what is said while it is locked.
struct MstContentRelease {
  int content_id = 0;
  int content_type = 0;     // content type number; no client operation interprets it
  int trigger_type = 0;     // which unlock condition applies
  int trigger_value_1 = 0;  // first condition value (level, area id or VIP level)
  int trigger_value_2 = 0;
  int trigger_value_3 = 0;  // third condition value (VIP level or level of combined conditions)
  int image_id = 0;         // picture number of the content's unlock window
  int sort_order = 0;       // order (ascending) in which newly released contents are presented
  std::string name;  // the content's name; may contain the two characters backslash and n for a line break
  std::string trigger_string;  // the unlock condition in words, shown in the lock message
  Engine::DateTime open_time;  // time from which the content counts as opened (IsOpen)
  FIELDS(content_id, content_type, trigger_type, trigger_value_1, trigger_value_2, trigger_value_3, image_id,
         sort_order, name, trigger_string, open_time)
  static constexpr auto KEY = &MstContentRelease::content_id;

  static bool IsOpen(int contentId);  // its time has come
};

// The pages that explain a content.
struct MstContentTutorial {
  int content_id = 0, tutorial_type = 0;
  std::string info_name;  // name of the information page
  std::string title;
  std::string image_path;  // address of the tutorial image
  int adv_id = 0;          // story script id played as the tutorial
  std::string adv_script;  // story script played as the tutorial
  std::string scene_name;
  std::string scene_param;  // parameters of that screen
  FIELDS(content_id, tutorial_type, info_name, title, image_path, adv_id, adv_script, scene_name, scene_param)

  void Set(const std::vector<std::string>& dataList);  // title and picture of a tutorial made on the spot
};
