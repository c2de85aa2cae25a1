// The jacks that the player has stood against, and those that the player has tried.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"

class ToggleTab;

class PvpSurvivalBattleHistoryWindow : public PvpListWindow {
 public:
  HAS_FIELDS
  void Init(const Engine::Value& lists, Engine::Action<PvpSurvivalBattleHistory> onShowStats);

 private:
  Engine::Ptr<ToggleTab> _tab;
};
