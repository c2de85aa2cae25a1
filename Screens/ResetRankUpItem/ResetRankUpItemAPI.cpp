#include "Screens/ResetRankUpItem/ResetRankUpItemAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

static constexpr const char* CONTROLLER = "ResetRankUpItem";

static Task<> SendAndShowGifts(std::string operation, Value::Map parameters) {
  const APIResult reply = co_await Server::Change(CONTROLLER, std::move(operation), std::move(parameters));
  auto gifts = GiftData::SetGiftDataListFromAPIResultList(reply["AddGift"]["addGift"]);
  if (!gifts.empty()) ShowRewards({.added = std::move(gifts)}, {.Title = "受け取り完了"});
}

Task<std::vector<int>> ResetRankUpItemAPI::GetObtainableUnitIds() {
  const APIResult reply = co_await Server::Ask(CONTROLLER, "index");
  co_return reply.GetArrayValue<int>("ObtainableUnitIdList");
}
Task<ResetRankUpItemAPI::Terms> ResetRankUpItemAPI::GetRankResetReturnGifts(int itemId) {
  const APIResult reply = co_await Server::Ask(CONTROLLER, "getRankResetReturnGifts", {{"item_id", itemId}});
  const APIResult reset = reply.GetNestResult("ResetRankUpItem"),
                  consume = reset.GetNestResult("ConsumeItem");
  Terms terms{.costItemId = consume.GetValue<int>("item_id"), .cost = consume.GetValue<int64_t>("amount")};
  for (auto& gift : reset.GetNestResultList("Gift"))
    terms.returned.emplace_back(GiftData::GiftType(gift.GetValue<int>("gift_type")),
                                gift.GetValue<int>("gift_id"), gift.GetValue<int64_t>("amount"),
                                gift.GetValue<int>("detail1"), gift.GetValue<int>("detail2"));
  co_return terms;
}
Task<> ResetRankUpItemAPI::ExchangeItem(int costItemId, int getItemId, int64_t count) {
  return SendAndShowGifts(
      "exchangeItem", {{"cost_item_id", costItemId}, {"get_item_id", getItemId}, {"exchange_count", count}});
}
Task<> ResetRankUpItemAPI::ResetRankUpItem(int itemId) {
  return SendAndShowGifts("resetRankUpItem", {{"item_id", itemId}});
}
