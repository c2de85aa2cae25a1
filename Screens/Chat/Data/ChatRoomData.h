// What the chat knows of rooms and of those who write in them.
#pragma once
#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"

// A private room. Its chat id is the partner's user id.
struct ChatRoomData {
  int64_t user_id = 0, target_user_id = 0;
  int is_open = 0, is_delete = 0;
  Engine::DateTime create_time, update_time;
  Engine::Written name, comment;
  int isFriend = 0, isGroup = 0;
  FIELDS(user_id, target_user_id, is_open, is_delete, create_time, update_time, name, comment, isFriend,
         isGroup)
  bool IsOpen() const { return is_open == 1; }
  bool IsDelete() const { return is_delete == 1; }
};

// What this device remembers of a room.
struct ChatRoomConfigData {
  int64_t ChatId = 0;
  bool IsPin = false;
  bool IsReport = true;  // hides the notices of members who join and leave
  int64_t CheckLastPostId = 0;
  FIELDS(ChatId, IsPin, IsReport, CheckLastPostId)
};

struct ChatUserData {
  int64_t user_id = 0;
  int favorite_unit_id = 0, favorite_skin_id = 0, favorite_frame_id = 0, extra_frame_id = 0;
  Engine::Written user_name;
  FIELDS(user_id, favorite_unit_id, favorite_skin_id, favorite_frame_id, extra_frame_id, user_name)
};
