#pragma once
#include <array>
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"

// One relation.
struct UserFriend {
  int64_t user_id = 0, target_id = 0;
  int state = 0;                  // state of the relation as the server records it
  std::string yell_send_time;     // when the player last sent friend points to the other player
  std::string yell_receive_time;  // when the other player last sent friend points to the player
  std::string yell_get_time;      // when the player last collected the friend points from the other player
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, target_id, state, yell_send_time, yell_receive_time, yell_get_time, create_time,
         update_time)
  static constexpr auto KEY = &UserFriend::target_id;
};

// A friend with his profile.
struct UserFriendParts : UserFriend {
  int favorite_unit_id = 0, favorite_skin_id = 0, favorite_frame_id = 0, extra_frame_id = 0;
  Engine::Written target_name;
  int level = 0;
  int area_id = 0;                   // main-quest area reached
  int stage_id = 0;                  // main-quest stage reached
  int64_t unit_id_1 = 0;             // showcase party idol 1
  int64_t unit_id_2 = 0;             // showcase party idol 2
  int64_t unit_id_3 = 0;             // showcase party idol 3
  int64_t unit_id_4 = 0;             // showcase party idol 4
  int64_t unit_id_5 = 0;             // showcase party idol 5
  int64_t last_active_time = 0;      // last activity, as a number
  std::string last_active_time_txt;  // last activity, as display text
  int64_t total_power = 0;
  FIELDS_OF(UserFriend, favorite_unit_id, favorite_skin_id, favorite_frame_id, extra_frame_id, target_name,
            level, area_id, stage_id, unit_id_1, unit_id_2, unit_id_3, unit_id_4, unit_id_5, last_active_time,
            last_active_time_txt, total_power)

  std::array<int64_t, 5> UnitIDList() const {
    return {unit_id_1, unit_id_2, unit_id_3, unit_id_4, unit_id_5};
  }
};

// The day's counts of friend points.
struct UserFriendStatus {
  int64_t user_id = 0;
  int friend_item_get_count = 0;             // friend points collected today
  int friend_item_send_count = 0;            // friend points sent today
  Engine::DateTime friend_item_update_time;  // when the counts were last changed
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, friend_item_get_count, friend_item_send_count, friend_item_update_time, create_time,
         update_time)
};
