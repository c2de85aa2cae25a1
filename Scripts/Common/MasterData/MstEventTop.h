#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One event.
struct MstEventTop {
  int event_id = 0;    // event id; joins every other event record
  int event_type = 0;  // kind of event (EventTopConst::EventType); selects the content page
  int priority = 0;    // tab order in the event hub, higher first
  std::string name, description;
  std::string bg_path;  // content-catalog address of the event's background image
  Engine::DateTime open, close, close_view;
  FIELDS(event_id, event_type, priority, name, description, bg_path, open, close, close_view)
  static constexpr auto KEY = &MstEventTop::event_id;

  std::string GetName() const;
  bool IsNow() const;
  bool IsEnd() const;
};

// A reward-up campaign on one content.
struct MstEventRewardUp {
  uint64_t event_id = 0;  // campaign id (unsigned 64-bit)
  int content_id = 0;
  float rate = 0;
  Engine::DateTime open, close;
  FIELDS(event_id, content_id, rate, open, close)
};

// The trial idol of a sample-unit or idol-exchange event.
struct MstEventSampleUnit {
  int64_t event_unit_id = 0;  // id of the trial idol; identifies it among the player's sample units
  int event_id = 0, unit_id = 0, exchange_event_id = 0, user_day_count = 0;
  Engine::DateTime limit_time;
  std::string assetbundle_name, file_name;
  int gacha_page_id = 0, dungeon_id = 0, reward_point_type = 0;
  FIELDS(event_unit_id, event_id, unit_id, exchange_event_id, user_day_count, limit_time, assetbundle_name,
         file_name, gacha_page_id, dungeon_id, reward_point_type)
};
