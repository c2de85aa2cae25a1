// A row of the normal league's ranking.
#pragma once
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Scripts/Common/UserData/UserPvp.h"

class PanelValueView;
class PvpRankPlate;

class PvpRankingInfo : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const UserPvpRanking& entry);

 private:
  Engine::Ptr<PvpRankPlate> _rankPlate;
  // Shows the points, already rounded to text by Init.
  Engine::Ptr<PanelValueView> _txtPoint;
  // Opens the same point info in every row, whoever the player is.
  Engine::Ptr<Engine::Button> _btnPoint;
};
