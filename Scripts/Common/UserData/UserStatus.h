#pragma once
#include <array>
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"
#include "Scripts/Common/GiftData.h"

struct MstVipLevel;

struct UserStatus {
  int64_t user_id = 0;  // player id on the current server
  int server_id = 0;
  int64_t guild_id = 0;  // the player's group; 0 or less: none
  int level = 0;
  int64_t exp = 0;
  int tutorial_progress = 0;  // first-run tutorial step reached
  int vip_level = 0;
  int64_t vip_point = 0;
  int vip_icon = 0;  // VIP level shown on the player's VIP icon in the global menu
  int favorite_unit_id = 0, favorite_skin_id = 0, favorite_frame_id = 0, extra_frame_id = 0;
  int64_t total_power = 0;
  // Platform app id under which the name is registered with the platform's text service.
  int64_t name_app_id = 0;
  int64_t name_text_id = 0;  // id of that registered name text (0: none yet)
  Engine::Written name;
  Engine::DateTime resign_guild_time;  // when the player last left a group
  Engine::DateTime create_time;
  FIELDS(user_id, server_id, guild_id, level, exp, tutorial_progress, vip_level, vip_point, vip_icon,
         favorite_unit_id, favorite_skin_id, favorite_frame_id, extra_frame_id, total_power, name_app_id,
         name_text_id, name, resign_guild_time, create_time)

  bool IsEnoughLevel(int compareLevel) const { return level >= compareLevel; }
  bool IsEnoughVipLevel(int vipLevel) const { return vip_level >= vipLevel; }
  bool IsInGuild() const { return guild_id > 0; }
  const MstVipLevel* GetMstVipLevel() const;
};

// The idols on the player's profile; 0 is an empty place.
struct UserProfile {
  int64_t user_id = 0, user_unit_id_1 = 0, user_unit_id_2 = 0, user_unit_id_3 = 0, user_unit_id_4 = 0,
          user_unit_id_5 = 0;
  FIELDS(user_id, user_unit_id_1, user_unit_id_2, user_unit_id_3, user_unit_id_4, user_unit_id_5)

  std::array<int64_t, 5> GetUserUnitIDList() const {
    return {user_unit_id_1, user_unit_id_2, user_unit_id_3, user_unit_id_4, user_unit_id_5};
  }
};

// A badge on the player's board.
struct UserBadge {
  int64_t user_id = 0;
  int badge_id = 0, page_id = 0, x = 0, y = 0, category = 0;
  std::string path, name, detail;
  Engine::DateTime create_time;
  FIELDS(user_id, badge_id, page_id, x, y, category, path, name, detail, create_time)

  GiftData GetGiftData() const { return {GiftData::GiftType::BADGE, badge_id, 1}; }
};

// The player has received the reward of a notice.
struct UserNoticeReceive {
  int64_t user_id = 0;
  int notice_id = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, notice_id, create_time, update_time)
};
