#include "Screens/EventTop/EventChronicle/EventChronicleBossRankingRewardWindow.h"

#include "Screens/EventTop/EventChronicle/EventChronicleManager.h"
#include "Scripts/Common/Reward/GiftRows.h"
#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(EventChronicleBossRankingRewardParts, Component, _plates, _textRank, _rewards)
COMPONENT(EventChronicleBossRankingRewardWindow)
FIELDS_IN(EventChronicleBossRankingRewardWindow, VantorWindow, _rootUserRank, _rootNotRanked, _textUserRank,
          _userRewards, _bandTemplate)

std::string EventChronicleBossRankingRewardParts::RanksText(const MstEventChronicleBossRanking& band,
                                                            bool isLast) {
  return isLast ? Format("{0}位 ~", band.ranking_upper)
                : Format("{0}~{1}位", band.ranking_upper, band.ranking_lower);
}
void EventChronicleBossRankingRewardParts::Init(const MstEventChronicleBossRanking& band,
                                                const std::vector<GiftData>& rewards, bool isLast) {
  const int plate = band.ranking_lower < std::ssize(_plates) ? band.ranking_upper : 0;
  for (int index = 0; auto& each : _plates) each->SetActive(index++ == plate);
  _textRank->text = RanksText(band, isLast);
  _rewards->Init(rewards, IconSize::ROW);
}

void EventChronicleBossRankingRewardWindow::Init(Ptr<EventChronicleManager> manager) {
  if (!manager) return Close();
  auto& own = manager->UserEventChronicleBossRanking;
  _rootNotRanked->SetActive(!own.IsRanked());
  _rootUserRank->SetActive(own.IsRanked());
  _textUserRank->text = std::to_string(own.rank);

  auto& bands = manager->MstEventChronicleBossRankingList;
  for (size_t shown = 0; auto& band : bands) {
    const auto rewards = GiftsOfRows(manager->MstEventChronicleBossRankingRewardList.All(
        &MstEventChronicleBossRankingReward::reward_set_id, band.reward_set_id));
    if (band.Contains(own.rank)) _userRewards->Init(rewards, IconSize::ROW);
    CopyView(_bandTemplate)->Init(band, rewards, ++shown == bands.size());
  }
}
