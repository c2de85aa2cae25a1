/*
 * Fills one row of the ranking rewards with its range of ranks, item and amount, and highlights it
 * if it is the current one.
 */
#include "Screens/Pvp/Normal/PvpRankingRewardInfo.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

FIELDS_IN(PvpRankingRewardInfo, Component, _imgBg, _imgItem, _txtRange, _txtAmount, _bgFocusColor)

void PvpRankingRewardInfo::Init(const MstPvpReward& reward, int rankingUpper, int rankingLower,
                                bool isCurrent) {
  // 1 and 1 give "1位", 11 and 50 give "11～50位". A lower rank of 0 means an open end, so 101 and 0
  // give "101位～".
  if (rankingUpper == rankingLower)
    _txtRange->text = Format("{0}位", rankingUpper);
  else
    _txtRange->text =
        rankingLower ? Format("{0}～{1}位", rankingUpper, rankingLower) : Format("{0}位～", rankingUpper);
  if (isCurrent) _imgBg->color = _bgFocusColor;
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imgItem, reward.item_id);
  _txtAmount->text = std::to_string(reward.amount);
}
