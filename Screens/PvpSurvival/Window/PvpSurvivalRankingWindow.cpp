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

void PvpSurvivalRankingWindow::Init(const Value& ranking) {
  const auto own = FromReply<PvpSurvivalTopRankingData>(ranking["MyRankingData"]);
  ShowRows<PvpSurvivalRankingItem>(Table<PvpSurvivalTopRankingData>(ranking["RankingData"]));
  PvpStanding::ShowRank(_myRank, _myRankUnit, own.rank);
  _myTotalPower->SetStatus(own.total_power);
  CurrencyViewExtensions::SetupByItem(_myCoinGainValue, ConstPvpSurvival::COIN, own.survival_coin_gain);
  _rewardButton->OnlyOnClick(this, [ranking, rank = own.rank] {
    ShowWindow<PvpSurvivalRankingRewardWindow>(
        rank, Table<MstPvpSurvivalReward>(ranking["MstPvpSurvivalReward"]),
        Table<MstPvpSurvivalRankingReward>(ranking["MstPvpSurvivalRankingReward"]));
  });
}
