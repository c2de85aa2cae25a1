#include "Screens/ResetRankUpItem/ResetRankUpItemAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

static constexpr const char* CONTROLLER = "ResetRankUpItem";

static Task<> SendAndShowGifts(std::string operation, Value::Map parameters) {
  const APIResult reply = co_await Server::Change(CONTROLLER, std::move(operation), std::move(parameters));
  auto gifts = reply["AddGift"]["addGift"].Rows<GiftData>();
  if (!gifts.empty()) ShowRewards({.added = std::move(gifts)}, {.Title = "受け取り完了"});
}

Task<std::vector<int>> ResetRankUpItemAPI::GetObtainableUnitIds() {
  const APIResult reply = co_await Server::Ask(CONTROLLER, "index");
  co_return reply["ObtainableUnitIdList"].Rows<int>();
}
Task<ResetRankUpItemAPI::Terms> ResetRankUpItemAPI::GetRankResetReturnGifts(int itemId) {
  const APIResult reply = co_await Server::Ask(CONTROLLER, "getRankResetReturnGifts", {{"item_id", itemId}});
  const APIResult reset = reply["ResetRankUpItem"], consume = reset["ConsumeItem"];
  Terms terms{.costItemId = consume["item_id"].Or(0), .cost = consume["amount"].Or(int64_t(0))};
  for (auto& gift : reset["Gift"].Rows())
    terms.returned.emplace_back(GiftData::GiftType(gift["gift_type"].Or(0)), gift["gift_id"].Or(0),
                                gift["amount"].Or(int64_t(0)), gift["detail1"].Or(0), gift["detail2"].Or(0));
  co_return terms;
}
Task<> ResetRankUpItemAPI::ExchangeItem(int costItemId, int getItemId, int64_t count) {
  return SendAndShowGifts(
      "exchangeItem", {{"cost_item_id", costItemId}, {"get_item_id", getItemId}, {"exchange_count", count}});
}
Task<> ResetRankUpItemAPI::ResetRankUpItem(int itemId) {
  return SendAndShowGifts("resetRankUpItem", {{"item_id", itemId}});
}
