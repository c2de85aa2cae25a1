// Where a player stands in the high league: the league's emblem and the rank in it.
#pragma once
#include "Engine/Engine.h"

class PvpHighLeaguePlace : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(int leagueRank, int rank, const char* unit);

 private:
  Engine::Ptr<Engine::Image> _imgLeagueRank;
  Engine::Ptr<Engine::Label> _txtRank;
  Engine::Ptr<Engine::SceneObject> _txtNoneEntry;
};
