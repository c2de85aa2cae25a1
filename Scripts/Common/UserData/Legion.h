#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"
#include "Scripts/Const/ConstLegion.h"

struct MstLegionClass;

// A season of the tour.
struct MstLegion {
  int legion_season_id = 0;
  std::string name, name_en;
  Engine::DateTime open;         // registration opens
  Engine::DateTime entry_close;  // communities are formed
  Engine::DateTime map_open;     // the tour begins
  Engine::DateTime reentry_close;
  Engine::DateTime map_close;  // the tour ends
  Engine::DateTime close;
  FIELDS(legion_season_id, name, name_en, open, entry_close, map_open, reentry_close, map_close, close)

  bool IsStopEnergyAndStamina() const;  // the last day of the map has begun
  Engine::DateTime GetStoppingEnergyAndStamina() const { return map_close.AddHours(-24); }
};

// The player's tour status.
struct UserLegionStatus {
  int64_t user_id = 0;
  int64_t legion_id = 0;  // tour community the player was matched into; 0 before matching
  int class_id = 0, order_id = 0;
  int x = 0;  // column of the player's start cell
  int y = 0;
  int64_t total_damage = 0;  // damage the player dealt to bosses this season
  int64_t energy = 0;
  ConstLegion::EntryType entry_type{};  // how the player registered
  int64_t entry_guild_id = 0;           // group the player registered with; 0 for a lone registration
  FIELDS(user_id, legion_id, class_id, order_id, x, y, total_damage, energy, entry_type, entry_guild_id)

  const MstLegionClass* GetCurrentClass() const;
  int GetOccupancyMax() const;  // how many venues the player may hold
  bool CanWeaponLink() const;
  bool IsEntryTypeSerious() const { return entry_type == ConstLegion::EntryType::SERIOUS; }
  bool IsInEntryGuildID() const { return entry_guild_id > 0; }
};

// The player's tour community.
struct Legion {
  int64_t legion_id = 0;
  Engine::Written name;  // community name as the members last set it
  int64_t name_app_id = 0, name_text_id = 0;
  int member_count = 0, emblem_id = 0;
  int area_1_count = 0;               // members whose start position lies on start point 0
  int area_2_count = 0;               // members on start point 1
  int area_3_count = 0;               // members on start point 2
  int cycle = 0;                      // number of rounds of the final boss that the community reached
  Engine::DateTime name_update_time;  // when the name was last changed
  FIELDS(legion_id, name, name_app_id, name_text_id, member_count, emblem_id, area_1_count, area_2_count,
         area_3_count, cycle, name_update_time)

  int GetCurrentAreaCount(int startPoint) const;
  bool CanChangeName() const;  // a day after the last change
};

// One member of the community.
struct LegionMember {
  int64_t legion_id = 0, user_id = 0;
  Engine::Written name;
  int level = 0;
  int favorite_unit_id = 0;  // favourite idol shown as the member's icon
  int favorite_frame_id = 0, extra_frame_id = 0, favorite_skin_id = 0;
  std::string last_active_time;  // last activity, as the server's text
  int class_id = 0;
  int64_t total_damage = 0;          // damage dealt to bosses
  Engine::Written entry_guild_name;  // name of the group the member registered with
  int64_t entry_guild_id = 0;        // that group; 0 for none
  int64_t total_power = 0;
  int position = 0;
  Engine::DateTime entry_time;
  FIELDS(legion_id, user_id, name, level, favorite_unit_id, favorite_frame_id, extra_frame_id,
         favorite_skin_id, last_active_time, class_id, total_damage, entry_guild_name, entry_guild_id,
         total_power, position, entry_time)
};

// One player's registration for a season.
struct LegionEntry {
  int64_t user_id = 0;
  int legion_season_id = 0;
  ConstLegion::EntryType entry_type{};  // how the player registered
  int64_t entry_guild_id = 0;
  int is_legion_first_time = 1;  // non-zero until the player has played a tour
  FIELDS(user_id, legion_season_id, entry_type, entry_guild_id, is_legion_first_time)
};

// A group member as the registration screen lists him.
struct LegionRegisterEntry {
  int64_t user_id = 0;
  int entry_type = 0;          // how the member registered (numbers of ConstLegion::EntryType)
  int64_t entry_guild_id = 0;  // group the member registered with
  Engine::Written name;
  int level = 0;
  int64_t active_value = 0;  // the member's activity value in the group
  int favorite_unit_id = 0, favorite_skin_id = 0, favorite_frame_id = 0, extra_frame_id = 0;
  bool is_leader = false;  // the member leads the group
  bool is_sub_leader = false;
  FIELDS(user_id, entry_type, entry_guild_id, name, level, active_value, favorite_unit_id, favorite_skin_id,
         favorite_frame_id, extra_frame_id, is_leader, is_sub_leader)

  bool IsFriend() const;
  bool IsSameGuild() const;
};

// The declared record of a community box.
struct LegionBox {
  int64_t legion_id = 0, legion_box_group_id = 0, user_id = 0, quantity = 0;
  int is_opened = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(legion_id, legion_box_group_id, user_id, quantity, is_opened, create_time, update_time)
};
