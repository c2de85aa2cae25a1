/*
 * Answers the page's questions about missions and exchange offers from the lists that SetAPIResult
 * took from the replies. Status, count and rewards each look up one record by event and mission,
 * and fall back to a default when there is none. For the exchange, StateOf joins an offer with the
 * player's own count, and IsExchangeableItem searches those results.
 */
#include "Screens/EventTop/PanelMission/EventPanelMissionAPI.h"

#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;
using GiftType = GiftData::GiftType;

void EventPanelMissionAPI::SetAPIResult(const APIResult& reply) {
  const auto block = reply["EventPanelMission"];
  ReadReply(block, {{"MstEventPanelMissionInfo", _info},
                    {"MstEventPanelMission", _missions},
                    {"MstEventPanelMissionGiftSet", _gifts},
                    {"MstEventPanelMissionExchange", _exchanges},
                    {"UserEventPanelMission", _progress},
                    {"UserEventPanelMissionExchange", _exchanged}});
}

const MstEventPanelMission* EventPanelMissionAPI::FindMission(int missionId) const {
  // Matching the event as well keeps missions apart if the table holds several events with the
  // same mission ids.
  return _missions.Find(&MstEventPanelMission::event_id, _eventId, &MstEventPanelMission::mission_id,
                        missionId);
}
const UserEventPanelMission* EventPanelMissionAPI::FindProgress(int missionId) const {
  return _progress.Find(&UserEventPanelMission::event_id, _eventId, &UserEventPanelMission::mission_id,
                        missionId);
}
EventPanelMissionAPI::PanelStatus EventPanelMissionAPI::StatusOf(int missionId) const {
  auto* progress = FindProgress(missionId);
  // A mission without a progress record counts as Default, so callers need no null check.
  return progress ? PanelStatus(progress->status) : PanelStatus::Default;
}
int64_t EventPanelMissionAPI::CountOf(int missionId) const {
  auto* progress = FindProgress(missionId);
  return progress ? progress->count : 0;
}
std::vector<GiftData> EventPanelMissionAPI::RewardsOf(int missionId) const {
  std::vector<GiftData> rewards;
  // An unknown mission gives an empty list, and so does a gift set without gifts.
  if (auto* mission = FindMission(missionId))
    for (auto& gift : _gifts.All(&MstEventPanelMissionGiftSet::gift_set_id, mission->gift_set_id))
      rewards.emplace_back(GiftType(gift.gift_type), gift.gift_id, gift.amount, gift.detail_id_1,
                           gift.detail_id_2);
  return rewards;
}

EventOffer EventPanelMissionAPI::StateOf(const MstEventPanelMissionExchange& exchange) const {
  auto* record = _exchanged.Find(&UserEventPanelMissionExchange::event_id, _eventId,
                                 &UserEventPanelMissionExchange::exchange_id, exchange.exchange_id);
  // The item to pay with is the same for the whole event, and only its amount differs by offer.
  // For a maximum of 5 and a record of 2 exchanges, limit is 5 and exchanged is 2; without a
  // record, exchanged is 0.
  return {.cost = {GiftType::ITEM, _info.use_item_id, exchange.use_item_amount},
          .reward = {GiftType(exchange.gift_type), exchange.gift_id, exchange.amount},
          .limit = exchange.max,
          .exchanged = record ? record->exchange_count : 0};
}
bool EventPanelMissionAPI::IsExchangeableItem() const {
  for (auto& exchange : Exchanges()) {
    const EventOffer offer = StateOf(exchange);
    // The type is compared along with the id, since a reward of another type may carry the same
    // number.
    const bool isGold =
        offer.reward.Type == GiftType::ITEM && offer.reward.ID == AppConstData::Item::ItemId::GOLD;
    // The first available offer ends the search. If only gold can still be had, the answer is
    // false.
    if (!isGold && offer.IsAvailable()) return true;
  }
  return false;
}
