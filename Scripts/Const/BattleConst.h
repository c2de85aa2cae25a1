// Battle modes and the rules that only depend on them.
#pragma once
#include "Engine/Core/Enum.h"

namespace BattleConst {
inline constexpr int UNIT_ID_RANDOM = 999999;  // stands for any unit

ENUM(PartyEditMode, REGISTER_ONLY, PREPARE_BATTLE)
// Every battle request and start table is keyed by it.
ENUM(StageMode, NONE, AREA = 1, TOWER = 2, DUNGEON = 3, DUNGEON_BOSS = 5, LABYRINTH = 6, GALGE = 7,
     PARTY_REGISTER = 11, PVP_ATTACK = 101, PVP_DEFENCE = 102, PVP_HIGH_ATTACK = 111, PVP_HIGH_DEFFENSE = 112,
     PVP_EXTRA_ATTACK = 121, PVP_EXTRA_DEFENSE = 122, PVP_EXTRA_QUALIFY = 123, PVP_EXTRA_FINAL = 124,
     PVP_SURVIVAL = 125, PVP_GLORY_ATTACK = 141, PVP_GLORY_DEFENSE = 142, FRIEND = 201, GUILD_MEMBER = 301,
     GUILD_HUNT = 302, GUILD_RAID = 303, LEGION = 401, LEGION_TUTORIAL = 402, EVENT_CHRONICLE = 501,
     EVENT_CHRONICLE_BOSS = 502, DEMO_BATTLE = 9001, TRIAL = 9002, RESULT_REPLAY = 10000, AREA_REPLAY = 10001,
     TOWER_REPLAY = 10002, DUNGEON_BOSS_REPLAY = 10005, PVP_REPLAY = 10101, PVP_HIGH_REPLAY = 10111,
     GUILD_HUNT_REPLAY = 10302, GUILD_RAID_REPLAY = 10303, LEGION_REPLAY = 10401,
     EVENT_CHRONICLE_REPLAY = 10501, DEBUG = 99999999)
// The heading of a finished battle's statistics.
ENUM(ResultType, None, Clear, Failed, Win, Lose)

inline constexpr StageMode ForcedWinStageModeList[] = {StageMode::GUILD_HUNT, StageMode::GUILD_HUNT_REPLAY,
                                                       StageMode::GUILD_RAID, StageMode::GUILD_RAID_REPLAY,
                                                       StageMode::EVENT_CHRONICLE_BOSS};
// A lost battle of such a mode still goes on to the winning result.
constexpr bool IsForcedWinStageMode(StageMode mode) {
  for (auto forced : ForcedWinStageModeList)
    if (forced == mode) return true;
  return false;
}
constexpr ResultType GetBattleStatsResultType(StageMode mode, bool isClear) {
  using enum StageMode;
  switch (mode) {
    case AREA:
    case TOWER:
    case DUNGEON:
    case LABYRINTH:
    case GALGE:
    case LEGION:
    case EVENT_CHRONICLE:
      return isClear ? ResultType::Clear : ResultType::Failed;
    case GUILD_HUNT:
    case GUILD_RAID:
    case LEGION_TUTORIAL:
    case EVENT_CHRONICLE_BOSS:
      return ResultType::Clear;
    case PVP_ATTACK:
    case PVP_HIGH_ATTACK:
    case PVP_EXTRA_ATTACK:
    case PVP_EXTRA_QUALIFY:
    case PVP_EXTRA_FINAL:
    case PVP_SURVIVAL:
    case PVP_GLORY_ATTACK:
    case FRIEND:
    case GUILD_MEMBER:
      return isClear ? ResultType::Win : ResultType::Lose;
    default:
      return ResultType::None;
  }
}
}  // namespace BattleConst
