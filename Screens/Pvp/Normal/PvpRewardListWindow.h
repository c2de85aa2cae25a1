// What each rank of the normal league earns in a day and in a season, and what a win may bring.
#pragma once
#include "Scripts/Common/MasterData/MstPvp.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PanelValueView;
class PvpRankingRewardInfo;

class PvpRewardListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const Table<MstPvpRanking>& rankingList, const Table<MstPvpReward>& rewardList,
            const Table<MstPvpWinRewardLot>& winRewardLotList, int userRank, int userPoint,
            int64_t userPower);

 private:
  void ShowWinRewards(const Table<MstPvpWinRewardLot>& lots);

  Engine::Ptr<Engine::Label> _txtMyRanking;
  Engine::Ptr<PanelValueView> _totalPower, _myPointValue;
  Engine::Ptr<Engine::SceneObject> _txtMyRankingUnit, _dailyList, _seasonList, _winRewardList;
  Engine::Ptr<Engine::Button> _btnClose;
  Engine::Ptr<PvpRankingRewardInfo> _templateRankingReward;
  float _winRewardScale = 1;
};
