/*
 * Shows a band as a plate for a single rank or as text for a range, with an icon for each of its
 * rewards.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalRankingRewardItem.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"

using namespace Engine;

COMPONENT(PvpSurvivalRankingRewardItem)
FIELDS_IN(PvpSurvivalRankingRewardItem, Component, _rankPlate, _textRank, _rootReward, _iconScale)

void PvpSurvivalRankingRewardItem::Init(const MstPvpSurvivalRankingReward& band,
                                        const Table<MstPvpSurvivalReward>& rewards) {
  // The upper rank is the smaller number: 4 and 10 give "4~10", 1 and 1 give the plate.
  const bool isOneRank = band.ranking_upper == band.ranking_lower;
  _rankPlate->object()->SetActive(isOneRank);
  _rankPlate->Show(band.ranking_upper, "位");
  _textRank->text = isOneRank ? "" : Format("{0}~{1}位", band.ranking_upper, band.ranking_lower);
  // Icons are added to this root, so those of an earlier Init are removed first.
  _rootReward->DestroyChildren();
  for (auto& reward : rewards.All(&MstPvpSurvivalReward::reward_id, band.reward_id))
    GiftIcon::Create(_rootReward)
        ->Init(GiftData::GiftType(reward.item_type), reward.item_id, reward.amount, reward.detail_id_1,
               reward.detail_id_2, _iconScale);
}
