// A band of the ranking and its rewards.
#pragma once
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
#include "Scripts/Common/MasterData/Table.h"

class PvpRankPlate;

class PvpSurvivalRankingRewardItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstPvpSurvivalRankingReward& band, const Table<MstPvpSurvivalReward>& rewards);

 private:
  // Active only for a band of one rank; otherwise _textRank gives the range.
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<Engine::Label> _textRank;
  // Init destroys its children, so nothing lasting belongs under it.
  Engine::Ptr<Engine::SceneObject> _rootReward;
  float _iconScale = 1;
};
