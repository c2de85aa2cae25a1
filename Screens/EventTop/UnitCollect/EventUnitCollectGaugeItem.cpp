/*
 * Draws one reward step and lets the player claim it. Init derives from the user's record whether
 * the step is reached and whether it is received, and sets the icon, check, badge and threshold by
 * these two.
 */
#include "Screens/EventTop/UnitCollect/EventUnitCollectGaugeItem.h"

#include "Screens/EventTop/EventLinks.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

FIELDS_IN(EventUnitCollectGaugeItem, Component, _giftIcon, _btnSceneChangeMemoryDetail, _textUnitCount,
          _textName, _threshold, _imageReceiveCheck, _objReceiveBadge)

static constexpr float REACHED_ALPHA = .5f;

void EventUnitCollectGaugeItem::Init(const MstEventUnitCollectRewardSet& reward,
                                     const UserEventUnitCollect& userUnitCollect, int rewardNumber,
                                     Action<int> onReceive) {
  // The threshold itself counts: with 10 needed, 10 idols reach it and 9 do not.
  const bool isReached = userUnitCollect.count >= reward.need_unit_count;
  const bool isReceived = userUnitCollect.IsReceivedReward(rewardNumber);
  const GiftData gift = reward.ToGiftData();
  _giftIcon->Init(gift, 1);
  _giftIcon->ShowGrayoutView(isReceived);
  if (isReached && !isReceived)
    _giftIcon->SetOnClickEvent([onReceive, rewardNumber] { onReceive(rewardNumber); });
  _imageReceiveCheck->SetActive(isReceived);
  _objReceiveBadge->SetActive(isReached && !isReceived);
  _textName->text = GiftData::GetGiftName(gift.Type, gift.ID);
  _textUnitCount->text = std::to_string(reward.need_unit_count);
  // Dimmed as soon as the step is reached, whether or not the reward has been received.
  _threshold->alpha = isReached ? REACHED_ALPHA : 1;
  _btnSceneChangeMemoryDetail->object()->SetActive(EventLinks::IsMemory(reward.gift_id));
  // Copies the id, since the handler can run long after the reference to the reward has ended.
  _btnSceneChangeMemoryDetail->OnlyOnClick(
      this, [itemId = reward.gift_id] { EventLinks::OpenMemoryOfItem(itemId); });
}
