#include "Screens/Pvp/Normal/PvpRewardListWindow.h"

#include <set>

#include "Screens/Pvp/Normal/PvpRankingRewardInfo.h"
#include "Screens/Pvp/Normal/PvpSceneManager.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/Pvp/Shared/PvpStanding.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(PvpRewardListWindow)
FIELDS_IN(PvpRewardListWindow, VantorWindow, _txtMyRanking, _txtMyRankingUnit, _totalPower, _myPointValue,
          _dailyList, _seasonList, _winRewardList, _btnClose, _templateRankingReward, _winRewardScale)

static constexpr size_t WIN_REWARDS_SHOWN = 3;

void PvpRewardListWindow::Init(const Table<MstPvpRanking>& rankingList, const Table<MstPvpReward>& rewardList,
                               const Table<MstPvpWinRewardLot>& winRewardLotList, int userRank, int userPoint,
                               int64_t userPower) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  PvpStanding::ShowRank(_txtMyRanking, _txtMyRankingUnit, userRank);
  _totalPower->SetStatus(userPower);
  _myPointValue->SetText(VantorTextFormat::ToRoundedItemAmountText(userPoint));
  for (auto& [type, list] : {std::pair(PvpSceneManager::TYPE_DAILY, _dailyList),
                             std::pair(PvpSceneManager::TYPE_SEASON, _seasonList)})
    for (auto& band : rankingList.All(&MstPvpRanking::type, type))
      if (auto* reward = rewardList.Find(&MstPvpReward::reward_id, band.reward_id))
        PvpRows::Add(_templateRankingReward, list, "Band")
            ->Init(*reward, band.ranking_upper, band.ranking_lower,
                   band.ranking_upper <= userRank && userRank <= band.ranking_lower);
  ShowWinRewards(winRewardLotList);
}
void PvpRewardListWindow::ShowWinRewards(const Table<MstPvpWinRewardLot>& lots) {
  if (!lots.Find(&MstPvpWinRewardLot::inner_id, 1)) return;
  std::set<int> shown;
  for (auto& lot : lots)
    if (shown.size() < WIN_REWARDS_SHOWN && shown.insert(lot.item_id).second)
      GiftIcon::Create(_winRewardList)
          ->Init({GiftData::GiftType(lot.item_type), lot.item_id, 1}, _winRewardScale);
}
