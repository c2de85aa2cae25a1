/*
 * Turns a reply into a chain of windows, awaiting one before it starts the next so that they don't
 * overlap. The same reply supplies the separate gift blocks, its own gifts and the ended lots.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeRewards.h"

#include "Screens/Legion/LegionTradeShop/LegionShopTradeLotteryResultWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

// Holds the reply by value, because callers let this task run on its own after theirs is gone.
Task<> LegionShopTradeRewards::Present(APIResult reply, Token token) {
  co_await ShowRewards(GrantedBy(reply["LegionBoxGift"]),
                       {.Message = "抽選販売が完了したため\n以下の報酬を受け取りました"})
      .With(token);
  const std::string coin =
      GiftData::GetGiftName(GiftData::GiftType::ITEM, AppConstData::Item::ItemId::CAT_COIN);
  co_await ShowRewards(
      GrantedBy(reply["ReturnCoinGift"]),
      {.Title = "返却確認", .Message = Format("抽選販売で落選したため\n{0}が返却されました", coin)})
      .With(token);
  co_await ShowRewards(GrantedBy(reply), {.Title = "受け取り完了"}).With(token);
  for (auto& result : reply["BidHistoryViewDataList"].Rows()) co_await ShowLotteryResult(result, token);
}

Task<> LegionShopTradeRewards::ShowLotteryResult(APIResult result, Token token) {
  co_await ShowWindow<LegionShopTradeLotteryResultWindow>(result).With(token);
}
