#include "Scripts/Common/Window/ShowRewards.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/Reward/ReceiveRewardManager.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/RewardSendMailBoxWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

Showing<> ShowRewards(GiftData::AddAndSend gifts, RewardOptions options) {
  const auto hub = Common::Inst();
  // When the request for their words is dropped, what was received is told all the same.
  co_await UnlessDropped(ReceiveRewardManager::PlayNewUnitSequences(gifts.newUnits), {});
  if (options.Grouping) gifts.added = GiftData::MergeSameGift(gifts.added);
  if (!gifts.added.empty() && !hub->IsReturningTitle())
    co_await hub->WindowManager->ShowInTurn<ReceiveWindow>(
        LayerName::MAIN, ReceiveWindow::NameFor(gifts.added.size()), [&](Ptr<ReceiveWindow> w) {
          w->Init(gifts.added, options.Title, options.ShowEffect, options.Message);
        });
  if (!gifts.sent.empty() && !hub->IsReturningTitle())
    co_await hub->WindowManager->ShowInTurn<RewardSendMailBoxWindow>(
        LayerName::MAIN, WindowName::REWARD_SEND_MAIL_BOX_WINDOW,
        [&](Ptr<RewardSendMailBoxWindow> w) { w->Init(gifts.sent); });
}
