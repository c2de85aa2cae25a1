#include "Screens/EventTop/ItemCollection/EventItemCollectionRewardListWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(EventItemCollectionRewardItem, Component, _giftIcon, _textExplain, _textNum, _textNumMax,
          _imgProgressGauge, _imgDoneReward)
COMPONENT(EventItemCollectionRewardListWindow)
FIELDS_IN(EventItemCollectionRewardListWindow, VantorWindow, _templateRewardItem)

void EventItemCollectionRewardItem::Init(const EventItemCollectionRewardData& rewardData,
                                         int64_t userTotalGetCount) {
  const int64_t target = rewardData.ItemTotalGetCount, reached = std::min(userTotalGetCount, target);
  _giftIcon->Init(rewardData.Gift, IconSize::ROW);
  _textExplain->text = GiftData::GetGiftName(rewardData.Gift.Type, rewardData.Gift.ID);
  _textNum->text = std::to_string(reached);
  if (reached == target) _textNum->color = ConstUIColor::STRING_COUNT_UP;
  _textNumMax->text = Format("/{0}", target);
  _imgProgressGauge->fillAmount = target > 0 ? float(reached) / float(target) : 0;
  _imgDoneReward->SetActive(rewardData.IsReceived);
}

void EventItemCollectionRewardListWindow::Init(std::vector<EventItemCollectionRewardData> rewardDataList,
                                               int64_t userTotalGetCount) {
  for (auto& reward : rewardDataList) CopyView(_templateRewardItem)->Init(reward, userTotalGetCount);
}
