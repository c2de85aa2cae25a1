// What goes from the story's map to a battle, and what comes back.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/GalgeConst.h"

// The mid-way or the final live, with its scenes.
struct GalgeRewardBattleData {
  int GalgeId = 0, RewardBattlePosId = 0, BeforeAdvId = 0, WinAdvId = 0, LoseADVId = 0;
};

struct GalgeBattleReadyData {
  APIResult BattleReadyResult;
  int GalgeId = 0, SelectPosId = 0, CurrentProgress = 0;
  GalgeConst::EventType GalgeEventType{};
  int WinADVId = 0, LoseADVId = 0;
  std::string BattleTitleName;
  int BeforeADVId = 0, CurrentStamina = 0;
  float StaminaRatio = 0;
};

struct GalgeBattleResultData {
  bool IsWin = false;
  GalgeConst::EventType GalgeEventType{};
  int SelectPosId = 0, PlayAdvId = 0;
  bool IsShowRewardWindow = false;  // the final live is won
  int RewardCatalystId = 0;
};
