// What each band of the ranking earns, and the band that the player is in.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
#include "Scripts/Common/MasterData/Table.h"

class PvpSurvivalRankingRewardItem;

class PvpSurvivalRankingRewardWindow : public PvpListWindow {
 public:
  HAS_FIELDS
  void Init(int myRank, const Table<MstPvpSurvivalReward>& rewards,
            const Table<MstPvpSurvivalRankingReward>& bands);

 private:
  Engine::Ptr<Engine::SceneObject> _noMyDataUI;
  Engine::Ptr<PvpSurvivalRankingRewardItem> _myBand;
};
