// A past match of the high league, with the way to its statistics.
#pragma once
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Scripts/Common/UserData/UserPvp.h"

class PvpHighLeaguePlace;

class PvpHighHistoryInfo : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const UserPvpHighHistory& history);

 private:
  Engine::Ptr<PvpHighLeaguePlace> _place;
  Engine::Ptr<Engine::Image> _imgResult;
  Engine::Ptr<Engine::Button> _btnDetail;
};
