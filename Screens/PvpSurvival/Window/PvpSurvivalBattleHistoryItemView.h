// A past jack, and the coin that it has moved.
#pragma once
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"

class PvpSurvivalBattleHistoryItemView : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const PvpSurvivalBattleHistory& history, Engine::Action<PvpSurvivalBattleHistory> onShowStats);
  static std::string GetCoinText(bool isWin, int64_t coinDelta);

 private:
  Engine::Ptr<Engine::Image> _imgResult;
  Engine::Ptr<Engine::Label> _areaName, _textCoin;
  Engine::Ptr<Engine::Button> _buttonStats;
};
