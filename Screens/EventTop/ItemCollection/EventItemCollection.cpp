#include "Screens/EventTop/ItemCollection/EventItemCollection.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventTimeText.h"
#include "Screens/EventTop/Exchange/EventExchangeContent.h"
#include "Screens/EventTop/Exchange/EventExchangeWindow.h"
#include "Screens/EventTop/Exchange/EventOffer.h"
#include "Screens/EventTop/ItemCollection/EventItemCollectionAPI.h"
#include "Screens/EventTop/ItemCollection/EventItemCollectionRewardListWindow.h"
#include "Screens/EventTop/ItemCollection/EventMilestoneStrip.h"
#include "Screens/Mission/MissionWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using ItemId = AppConstData::Item::ItemId;
using ShopMenu = GiftPackConst::MenuEnum;

COMPONENT(EventItemCollection)
FIELDS_IN(EventItemCollection, EventContentsBase, _imageBG, _buttonMission, _buttonShop, _buttonReward,
          _rewardLimitDate, _memoryItemIcon, _eventMissionEndMsg, _verticalListExchange,
          _templateExchangeContent, _milestones)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::ItemCollection),
                         "EventItemCollection");

void EventItemCollection::OnCreate() {
  _buttonMission->OnlyOnClick(this, &EventItemCollection::OnOpenMission);
  _buttonReward->OnlyOnClick(this, &EventItemCollection::OnOpenRewardList);
  _buttonShop->OnlyOnClick(
      this, [this] { EventLinks::OpenShop(ShopMenu::INDEX_EVENT, _eventAPI->GiftPackEventCategory); });
  _verticalListExchange->Init(_templateExchangeContent->object());
  _verticalListExchange->OnShowItem.Add(this, &EventItemCollection::OnShowOffer);
}
void EventItemCollection::Init() {
  _eventAPI = object()->GetOrAdd<EventItemCollectionAPI>();
  _eventAPI->ReloadEvent.Clear();
  _eventAPI->Init(MstEvent());
  _eventAPI->SetAPIResult(ParentData->APIResult);
  _eventAPI->ReloadEvent.Add(this, [this] {
    if (!running()) return;
    ReloadEventTopButton();
    UpdateUI();
  });
  ShowPicture(_imageBG, ITEM_COLLECTION_IMAGE_PATH);
  SetMemoryIcon();
  SetMissionEntry();
  ShowTimeUntilClose("残り時間");
  ShowHelp("EventItemCollection");
  ShowCounters({ItemId::FREE_GEM, ItemId::GOLD});
  AddCounter(
      _eventAPI->EventItemID,
      {this, [this] { EventLinks::OpenShop(ShopMenu::INDEX_NORMAL, _eventAPI->GiftPackEventCategory); }});
  UpdateUI();
  EndInitialize();
}
void EventItemCollection::SetMemoryIcon() {
  _memoryItemIcon->object()->SetActive(_eventAPI->MemoryItemId > 0);
  if (_eventAPI->MemoryItemId <= 0) return;
  _memoryItemIcon->SetScale(IconSize::TILE);
  _memoryItemIcon->Init(_eventAPI->MemoryItemId, 1);
  _memoryItemIcon->SetDescriptionEvent();
}
void EventItemCollection::SetMissionEntry() {
  const bool isEnded = ServerTimeKeeper::Inst().IsCheckOver(_eventAPI->DailyMissionEndTime);
  _eventMissionEndMsg->SetActive(isEnded);
  _buttonMission->object()->SetActive(!isEnded);
  _rewardLimitDate->text = EventTimeText::MonthAndDay(_eventAPI->DailyMissionEndTime);
}
void EventItemCollection::UpdateUI() {
  _verticalListExchange->SetItemCount(int(_eventAPI->Offers.size()));
  _milestones->Show(_eventAPI);
  UpdateCounter(_eventAPI->EventItemID);
}
void EventItemCollection::OnShowOffer(Ptr<Element> row, int index) {
  const auto& record = _eventAPI->Offers[size_t(index)];
  const EventOffer offer = _eventAPI->StateOf(record);
  const Action<int> exchange(
      this, [this, rewardId = record.reward_id](int count) { return _eventAPI->Exchange(rewardId, count); });
  row->Get<EventExchangeContent>()->Init(
      offer, {this, [=] {
                ShowWindow<EventExchangeWindow>.As("EventItemCollectionExchangeWindow")(offer, exchange);
              }});
}
void EventItemCollection::OnOpenRewardList() {
  std::vector<EventItemCollectionRewardData> rewards;
  for (auto& milestone : SortedBy(_eventAPI->Milestones, &EventItemCollectionAPI::Milestone::is_received))
    for (auto& gift : _eventAPI->GiftsOf(milestone.reward_group_id))
      rewards.push_back({gift, milestone.total_get_count, milestone.is_received});
  ShowWindow<EventItemCollectionRewardListWindow>(std::move(rewards), _eventAPI->EventStatus.total_get_count);
}
void EventItemCollection::OnOpenMission() {
  if (!ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_MISSION)) return;
  ShowWindow<MissionWindow>(
      {.EventItemCollection = {{EventId(), {_eventAPI, &EventItemCollectionAPI::SetAPIResult}}}});
}
