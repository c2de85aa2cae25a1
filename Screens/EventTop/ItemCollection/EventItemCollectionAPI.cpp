#include "Screens/EventTop/ItemCollection/EventItemCollectionAPI.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

void EventItemCollectionAPI::SetAPIResult(const APIResult& apiResult) {
  const auto block = apiResult["EventItemCollection"];
  ReadReply(block, {{"MstEventItemCollectionReward", Offers},
                    {"MstEventItemCollectionRewardGroup", _rewardGroups},
                    {"MstEventItemCollectionTotalReward", _milestonesOrigin},
                    {"EventStatus", EventStatus},
                    {"EventRewardData", _exchanges},
                    {"EventCurrencyID", EventItemID},
                    {"MemoryItemId", MemoryItemId},
                    {"GiftPackEventCategory", GiftPackEventCategory},
                    {"DailyMissionStartTime", DailyMissionStartTime},
                    {"DailyMissionEndTime", DailyMissionEndTime},
                    {"IsDailyMission", IsOpenDailyMission},
                    {"IsOpenShop", IsOpenShop},
                    {"IsExchangeReward", IsExchangeReward},
                    {"ExchangeDisplayStartTime", ExchangeDisplayStartTime},
                    {"SkinExchangeItemId", SkinExchangeItemId}});

  Milestones.assign(_milestonesOrigin.begin(), _milestonesOrigin.end());
  for (auto& milestone : Milestones) {
    milestone.is_received = EventStatus.get_reward_id >= milestone.reward_id;
    milestone.is_achieved = EventStatus.total_get_count >= milestone.total_get_count;
  }
  ReloadEvent();
}

int64_t EventItemCollectionAPI::EventItemAmount() const {
  return UserItemManager::GetAmount(EventItemID, true);
}
int EventItemCollectionAPI::PointInNow() const {
  auto next = std::ranges::find(Milestones, false, &Milestone::is_achieved);
  return next != Milestones.end() ? next->reward_id : Milestones.empty() ? 0 : Milestones.back().reward_id;
}
std::string EventItemCollectionAPI::InfoName() const { return Format("Event_{0}", EventStatus.event_id); }
bool EventItemCollectionAPI::IsDailyMissionNotStart() const {
  return !ServerTimeKeeper::Inst().IsCheckOver(DailyMissionStartTime);
}
std::vector<GiftData> EventItemCollectionAPI::GiftsOf(int rewardGroupId) const {
  std::vector<GiftData> gifts;
  for (auto& row : _rewardGroups.All(&MstEventItemCollectionRewardGroup::reward_group_id, rewardGroupId))
    gifts.emplace_back(row.GiftType(), row.gift_id, row.amount);
  return gifts;
}
EventOffer EventItemCollectionAPI::StateOf(const MstEventItemCollectionReward& offer) const {
  auto recordOf = [this](int rewardId) {
    return _exchanges.Find(&UserEventItemCollectionReward::reward_id, rewardId);
  };
  const auto gifts = GiftsOf(offer.reward_group_id);
  auto* record = recordOf(offer.reward_id);
  auto* previous = Offers.Find(&MstEventItemCollectionReward::reward_id, offer.prev_reward_id);
  const auto before = previous ? GiftsOf(previous->reward_group_id) : std::vector<GiftData>();
  return {.cost = {GiftData::GiftType::ITEM, offer.use_item_id, offer.UseItemAmount()},
          .reward = gifts.empty() ? GiftData() : gifts.front(),
          .limit = offer.exchange_count_limit,
          .exchanged = record ? record->exchange_count : 0,
          .isUnlocked = offer.prev_reward_id == 0 || recordOf(offer.prev_reward_id),
          .opener = before.empty() ? "" : GiftData::GetGiftName(before.front().Type, before.front().ID)};
}
bool EventItemCollectionAPI::HasSkinPrevEvent(const MstEventItemCollectionReward& offer) const {
  const EventOffer state = StateOf(offer);
  return state.Left() > 0 && state.reward.Type == GiftData::GiftType::ITEM &&
         UserItemManager::GetAmount(state.reward.ID, true) > 0;
}

Task<> EventItemCollectionAPI::Exchange(int rewardId, int exchangeAmount) {
  const bool unlocksAnother = Offers.Find(&MstEventItemCollectionReward::prev_reward_id, rewardId) != nullptr;
  const auto grant =
      co_await EventRequest::Claim(
          "EventTop", "eventItemCollectionExchange",
          {{"event_id", MstEvent.event_id}, {"reward_id", rewardId}, {"exchange_amount", exchangeAmount}})
          .With(token());
  SetAPIResult(grant.reply);
  grant.Present().Then([unlocksAnother] {
    if (unlocksAnother) Tell("アイテム交換が解放されました");
  });
}
Task<> EventItemCollectionAPI::GetTotalEarnReward() {
  const auto grant = co_await EventRequest::Claim("EventTop", "eventItemCollectionGetTotalReward",
                                                  {{"event_id", MstEvent.event_id}})
                         .With(token());
  SetAPIResult(grant.reply);
  grant.Present();
}
