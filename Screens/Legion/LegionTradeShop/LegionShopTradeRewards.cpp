#include "Screens/Legion/LegionTradeShop/LegionShopTradeRewards.h"

#include "Screens/Legion/LegionTradeShop/LegionShopTradeLotteryResultWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Reward/ReceiveRewardManager.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/RewardSendMailBoxWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

using Next = std::function<void()>;

// The next window of the same name can open only once this one is closing.
static Task<> UntilTold(std::function<void(Next)> open, Token token) {
  Completion<> closed(nullptr);
  open([closed] { closed.Set(); });
  co_await closed.With(token);
  co_await NextFrame(token);
}

static GiftData::AddAndSend GiftsOf(const Value& reply) {
  return GiftData::SetGiftDataAddAndSendList(reply, "AddGift", "SendGift");
}

static Task<> ShowSettled(GiftData::AddAndSend gifts, std::string title, std::string message, Token token) {
  if (!gifts.added.empty())
    co_await UntilTold(
        [&](Next next) { ReceiveWindow::Create(gifts.added, false, title, next, true, message); }, token);
  if (!gifts.sent.empty())
    co_await UntilTold([&](Next next) { RewardSendMailBoxWindow::Create(gifts.sent, next); }, token);
}

Task<> LegionShopTradeRewards::Present(APIResult reply, Token token) {
  co_await ShowSettled(GiftsOf(reply["LegionBoxGift"]), "報酬受取",
                       "抽選販売が完了したため\n以下の報酬を受け取りました", token);
  const std::string coin =
      GiftData::GetGiftName(GiftData::GiftType::ITEM, int(AppConstData::Item::ItemId::CAT_COIN));
  co_await ShowSettled(GiftsOf(reply["ReturnCoinGift"]), "返却確認",
                       Format("抽選販売で落選したため\n{0}が返却されました", coin), token);
  if (const auto bought = GiftsOf(reply); !bought.added.empty() || !bought.sent.empty())
    co_await UntilTold(
        [&](Next next) {
          ReceiveRewardManager().ReceiveReward(bought.added, bought.sent, {}, "受け取り完了", next).Forget();
        },
        token);
  for (auto& result : reply.GetNestResultList("BidHistoryViewDataList"))
    co_await ShowLotteryResult(result, token);
}

Task<> LegionShopTradeRewards::ShowLotteryResult(APIResult result, Token token) {
  return UntilClosed(LegionShopTradeLotteryResultWindow::CreateAsync(result, token), token);
}
