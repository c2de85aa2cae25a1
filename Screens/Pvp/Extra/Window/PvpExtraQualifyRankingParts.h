// A row of the qualifying's ranking.
#pragma once
#include "Screens/Pvp/Extra/PvpExtraRecords.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"

class PanelValueView;
class PvpRankPlate;

class PvpExtraQualifyRankingParts : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const PvpExtraQualifyRanking& ranking);

 private:
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<PanelValueView> _point;
};
