// What a mode orders when it wants a battle: which one, against whom, and what follows it.
#pragma once
#include "Screens/Battle/Request/BattleStartParams.h"

struct BattleOrder {
  struct Player {
    int64_t userId = 0;
    std::string name;
    int favoriteUnitId = 0;
    bool isRematch = false;
  };
  BattleConst::StageMode mode{};
  int area = 0, stage = 0;
  int index = 0;               // in a series of battles
  bool isOfSeries = false;     // the teams of its earlier battles stay as they were
  Engine::Value::Map content;  // further keys for the mode's requests
  Player opponent;             // where one is chosen
  BattleStartParams::ResultProc onWin, onLose;
  bool hidesResult = false;  // they run in place of the result screens
  BattleRequest::OnError onStartError, onFinishError;
  std::function<Engine::Task<>()> onAbort;  // in place of the usual way out
  std::string abortWarning, retryWarning;
  bool followsInBackground = false;  // after a battle of its mode that runs there

  std::shared_ptr<BattleStartParams> ToStartParams() const;
};
