// A row of a ranking of the high league.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"

class PvpRankPlate;

class PvpHighRankingInfo : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const Rival& entry);

 private:
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<Engine::Label> _txtCoin;
};
