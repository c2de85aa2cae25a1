// The battle modes that every battle request and start table is keyed by.
#pragma once
#include <array>

#include "Engine/Core/Enum.h"

namespace BattleConst {
inline constexpr int UNIT_ID_RANDOM = 999999;  // stands for a random unit

ENUM(PartyEditMode, REGISTER_ONLY, PREPARE_BATTLE)
ENUM(StageMode, NONE, AREA, TOWER, DUNGEON, DUNGEON_BOSS = 5, LABYRINTH, GALGE, PARTY_REGISTER = 11,
     PVP_ATTACK = 101, PVP_DEFENCE, PVP_HIGH_ATTACK = 111, PVP_HIGH_DEFFENSE, PVP_EXTRA_ATTACK = 121,
     PVP_EXTRA_DEFENSE, PVP_EXTRA_QUALIFY, PVP_EXTRA_FINAL, PVP_SURVIVAL, PVP_GLORY_ATTACK = 141,
     PVP_GLORY_DEFENSE, FRIEND = 201, GUILD_MEMBER = 301, GUILD_HUNT, GUILD_RAID, LEGION = 401, LEGION_TUTORIAL,
     EVENT_CHRONICLE = 501, EVENT_CHRONICLE_BOSS, DEMO_BATTLE = 9001, TRIAL, RESULT_REPLAY = 10000, AREA_REPLAY,
     TOWER_REPLAY, DUNGEON_BOSS_REPLAY = 10005, PVP_REPLAY = 10101, PVP_HIGH_REPLAY = 10111,
     GUILD_HUNT_REPLAY = 10302, GUILD_RAID_REPLAY = 10303, LEGION_REPLAY = 10401, EVENT_CHRONICLE_REPLAY = 10501,
     DEBUG = 99999999)

// A lost battle of these modes still ends with the winning result.
inline constexpr std::array ForcedWinStageModeList = {
    StageMode::GUILD_HUNT, StageMode::GUILD_HUNT_REPLAY, StageMode::GUILD_RAID, StageMode::GUILD_RAID_REPLAY,
    StageMode::EVENT_CHRONICLE_BOSS};
constexpr bool IsForcedWinStageMode(StageMode mode) {
  for (auto m : ForcedWinStageModeList)
    if (m == mode) return true;
  return false;
}
}  // namespace BattleConst
