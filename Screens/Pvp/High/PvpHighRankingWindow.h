// The rankings of the high league: a tab for each league, the highest first.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"

class ToggleTab;

class PvpHighRankingWindow : public PvpListWindow {
 public:
  HAS_FIELDS
  void Init(int leagueRank);

 private:
  Engine::Task<> Prepare(Engine::Token token) override;
  Engine::Task<> LoadData(int leagueRank);

  Engine::Ptr<ToggleTab> _toggleTab;
  int _shownTab = 0;
};
