// The card of a rival of the high league.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"

class PvpHighLeaguePlace;

class PvpHighRivalInfo : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const Rival& rival, bool canBattle, Engine::Action<> moveBattleEvent);

 private:
  Engine::Ptr<PvpHighLeaguePlace> _place;
  Engine::Ptr<Engine::Label> _txtRewardCoins;
  Engine::Ptr<Engine::Button> _btnBattle;
};
