// What the result screen of a battle is to show, and who adds to it.
#pragma once
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Scripts/Common/Network/APIResult.h"

struct BattleResultProcs {
  BattleStartParams::ResultProc win, lose;
};

struct BattleResultOrder {
  static constexpr const char* KEY = "BattleResultOrder";  // the screen's one parameter
  APIResult reply;                                         // to the finish
  BattleResultProcs procs;
  std::vector<BattleStatsParam> stats;  // of all battles of the series
  bool showsIdol = false;               // and not what each of them has done
};
