#include "Screens/PvpSurvival/Window/PvpSurvivalRankingWindow.h"

#include "Screens/Pvp/Shared/PvpStanding.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalRankingItem.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalRankingRewardWindow.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(PvpSurvivalRankingWindow)
FIELDS_IN(PvpSurvivalRankingWindow, PvpListWindow, _myRank, _myRankUnit, _myTotalPower, _myCoinGainValue,
          _rewardButton)

void PvpSurvivalRankingWindow::Init(const APIResult& ranking) {
  const auto own = ranking["MyRankingData"].As<PvpSurvivalTopRankingData>();
  ShowRows<PvpSurvivalRankingItem>(ranking["RankingData"].As<Table<PvpSurvivalTopRankingData>>());
  PvpStanding::ShowRank(_myRank, _myRankUnit, own.rank);
  _myTotalPower->SetStatus(own.total_power);
  CurrencyViewExtensions::SetupByItem(_myCoinGainValue, ConstPvpSurvival::COIN, own.survival_coin_gain);
  _rewardButton->OnlyOnClick(this, [ranking, rank = own.rank] {
    ShowWindow<PvpSurvivalRankingRewardWindow>(
        rank, ranking["MstPvpSurvivalReward"].As<Table<MstPvpSurvivalReward>>(),
        ranking["MstPvpSurvivalRankingReward"].As<Table<MstPvpSurvivalRankingReward>>());
  });
}
