// The recent battles of the normal league. A lost one can be fought once more.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpListWindow.h"

class PvpHistoryListWindow : public PvpListWindow {
 public:
  void Init(int userPoint, int challengeCount, Engine::Action<Rival, bool> onSelectRival);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void OnMoveBattle(const Rival& rival);
  int _userPoint = 0, _challengeCount = 0;
  Engine::Action<Rival, bool> _onSelectRival;
};
