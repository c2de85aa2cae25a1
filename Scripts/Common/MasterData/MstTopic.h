#pragma once
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One notice page.
struct MstTopic {
  int topic_id = 0, group_id = 0, close_type = 0, close_value = 0;
  int priority = 0;         // page order, higher first
  std::string image_path;   // content-catalog address of the page image
  std::string button_name;  // caption of the page's link button
  std::string term;         // period text shown on the page
  std::string scene_name;
  std::string scene_param;  // parameters of that screen in the link convention (key=value pairs)
  Engine::DateTime open, close;
  FIELDS(topic_id, group_id, close_type, close_value, priority, image_path, button_name, term, scene_name,
         scene_param, open, close)
  static constexpr auto KEY = &MstTopic::topic_id;
};

// One topic group.
struct MstTopicGroup {
  int group_id = 0;
  std::string title;
  int priority = 0;
  Engine::DateTime reset_time, open, close;
  FIELDS(group_id, title, priority, reset_time, open, close)
};
