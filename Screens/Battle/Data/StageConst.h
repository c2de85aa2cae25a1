// The vocabulary of a stage: its process, finish conditions, kinds and speeds.
#pragma once
#include "Engine/Core/Enum.h"
#include "Engine/Core/Flags.h"

namespace StageConst {
// StageProcess, StageFieldType and PlaySpeedMode hold one value at a time. FinishCondition and
// BattleOptions are bit sets, so a new member needs an unused power of two: TIME_UP |
// DEAD_PLAYER_ALL is 1 | 2 = 3, and each condition can still be tested alone.
ENUM(StageProcess, BOOT, OBSERVER_BOOTING, OBSERVER_PLAYING, BOOTING, OPEN, STANDBY, READY, START, PLAYING,
     SKIP, FINISH_WIN_LINE, FINISH_LOSE_LINE, FINISH_WIN_RECORD, FINISH_LOSE_RECORD, FINISH_WIN, FINISH_LOSE,
     FINISH_SLEEP, VICTORY_LAP, RESULT_WIN, RESULT_LOSE, RESULT_SLEEP)
ENUM(FinishCondition, NONE, TIME_UP = 1, DEAD_PLAYER_ALL = 2, DEAD_ENEMY_ALL = 4, LIMIT_SCORE = 8,
     HIGH_HP_RATIO_AT_TIME_UP = 16, LOW_HP_RATIO_AT_TIME_UP = 32)
ENUM(StageFieldType, NONE, IDOL_VS_FAN, IDOL_VS_IDOL, IDOL_VS_FAN_BOSS)
ENUM(PlaySpeedMode, BASE, X1, X2, X4)
ENUM(BattleOptions, NONE, SKIP = 1, BACKGROUND = 2, SPEED_X2 = 4, SPEED_X4 = 8, FULL_AUTO = 16, RETRY = 32,
     ABORT = 64, FIRST_TUTORIAL = 1048576)
FLAGS(FinishCondition)
FLAGS(BattleOptions)
}  // namespace StageConst
