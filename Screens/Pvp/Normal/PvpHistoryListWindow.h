// The recent battles of the normal league. A lost one can be fought once more.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpListWindow.h"

class PvpHistoryListWindow : public PvpListWindow {
 public:
  Engine::Task<> Init(int userPoint, int challengeCount, Engine::Action<Rival, bool> onSelectRival);

 private:
  void OnMoveBattle(const Rival& rival);
  int _challengeCount = 0;
  Engine::Action<Rival, bool> _onSelectRival;
};
