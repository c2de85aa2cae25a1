#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The player's state of one room.
struct UserTalkRoom {
  int room_id = 0;
  int top_message_id = 0;  // the room's latest message
  std::string top_message;
  int notification = 0;
  Engine::DateTime update_time;
  bool is_event = false;  // the room belongs to an event
  FIELDS(room_id, top_message_id, top_message, notification, update_time, is_event)
};

// The player's state of one message of a room.
struct UserTalkMessage {
  int64_t user_id = 0;
  int room_id = 0, message_id = 0, has_read = 0;
  std::string selected_option_csv;
  Engine::DateTime create_time;
  FIELDS(user_id, room_id, message_id, has_read, selected_option_csv, create_time)

  std::vector<int> selectedOption() const;
};
