#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"

// One group.
struct Guild {
  int64_t guild_id = 0;
  Engine::Written name;
  int64_t name_app_id = 0;  // app id under which the distribution platform's user-text service holds the name
  int64_t name_txt_id = 0;
  int level = 0;
  int64_t exp = 0;
  int activity_value = 0;  // activity value that the members have gathered; spent to unlock hunt stages
  int64_t leader_user_id = 0;
  int member_count = 0, emblem_id = 0;
  Engine::Written message;
  int64_t message_app_id = 0;  // app id of the comment in the user-text service
  int64_t message_txt_id = 0;
  int mail_send_count = 0, join_type = 0;
  int join_level = 0;  // lowest player level that may join
  Engine::Written join_description;
  int64_t join_description_app_id = 0;  // app id of that text in the user-text service
  int64_t join_description_txt_id = 0;
  int is_dissolved = 0;
  Engine::DateTime update_time;
  FIELDS(guild_id, name, name_app_id, name_txt_id, level, exp, activity_value, leader_user_id, member_count,
         emblem_id, message, message_app_id, message_txt_id, mail_send_count, join_type, join_level,
         join_description, join_description_app_id, join_description_txt_id, is_dissolved, update_time)
  static constexpr auto KEY = &Guild::guild_id;
};

// One member, or one applicant.
struct GuildMember {
  int64_t guild_id = 0, user_id = 0;
  Engine::Written name;
  int level = 0, favorite_unit_id = 0, favorite_frame_id = 0, extra_frame_id = 0, favorite_skin_id = 0;
  int is_subleader = 0;  // non-zero for a sub-leader
  int active_value = 0;  // activity value the member gathered
  int64_t total_power = 0;
  std::string last_active_time_txt;  // last activity, as the server's display text
  FIELDS(guild_id, user_id, name, level, favorite_unit_id, favorite_frame_id, extra_frame_id,
         favorite_skin_id, is_subleader, active_value, total_power, last_active_time_txt)
  static constexpr auto KEY = &GuildMember::user_id;
};

// The declared record of a join request.
struct GuildJoin {
  int64_t guild_id = 0, user_id = 0;
  Engine::Written name;
  int status = 0, level = 0, favorite_unit_id = 0, favorite_frame_id = 0, extra_frame_id = 0,
      favorite_skin_id = 0;
  std::string last_active_time;
  int64_t total_power = 0;
  FIELDS(guild_id, user_id, name, status, level, favorite_unit_id, favorite_frame_id, extra_frame_id,
         favorite_skin_id, last_active_time, total_power)
};

// One line of the group's news board.
struct GuildLog {
  int64_t id = 0, guild_id = 0;
  int log_type = 0;
  int64_t user_id = 0, param1 = 0, param2 = 0;
  Engine::Written name;
  std::string log;
  Engine::DateTime create_time, update_time;
  FIELDS(id, guild_id, log_type, user_id, param1, param2, name, log, create_time, update_time)
};

// An emblem the group owns.
struct GuildEmblem {
  int64_t guild_id = 0;
  int emblem_id = 0;
  Engine::DateTime update_time;  // when it was obtained or last changed
  FIELDS(guild_id, emblem_id, update_time)
};

// A member's purchase of the fund's bonus pack.
struct GuildFundPurchaseLog {
  int64_t guild_id = 0, user_id = 0;
  Engine::DateTime last_purchase_time, update_time;
  FIELDS(guild_id, user_id, last_purchase_time, update_time)
};
