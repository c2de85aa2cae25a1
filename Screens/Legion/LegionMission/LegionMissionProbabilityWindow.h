// The chance of every prize that a mission of the tour can add to the lottery, rank by rank.
#pragma once
#include "Scripts/Common/MasterData/MstLegionMission.h"
#include "Scripts/Common/UserData/LegionMission.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class LegionMissionProbabilityParts;

class LegionMissionProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Prizes = std::vector<MstLegionMissionRewardLot>;
  void Init(const Prizes& prizes);
  static std::vector<LegionMissionProbParts> LinesOf(const Prizes& prizes);  // the rank that came last leads

 private:
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionMissionProbabilityParts> _probabilityParts;
  std::vector<LegionMissionProbParts> _probPartsList;
};
