/*
 * Reads the claimable and the reached gifts of a pass, gives each track's pair to its own panel,
 * and leaves the claim itself to the caller's action.
 */
#include "Screens/GiftPack/Reward/GiftPackAllRewardCheckWindow.h"

#include "Screens/GiftPack/Reward/GiftPackAllRewardCheckContents.h"
#include "Screens/GiftPack/Reward/RewardPass.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

using namespace Engine;

COMPONENT(GiftPackAllRewardCheckWindow)
FIELDS_IN(GiftPackAllRewardCheckWindow, VantorWindow, textMessage, normalContent, premiumContent, buttonGet)

void GiftPackAllRewardCheckWindow::Init(const MstGiftPack& pass, std::string message, OnGet onGetAction) {
  // The second list is only the fallback for a panel whose first list is empty.
  const auto active = RewardPass::GetActiveGifts(pass, false),
             reached = RewardPass::GetActiveGifts(pass, true);
  const bool isPremium = RewardPass::IsOpenPremium(pass);
  textMessage->text = std::move(message);
  normalContent->Init(active.normal, reached.normal, isPremium, false);
  premiumContent->Init(active.premium, reached.premium, isPremium, true);
  // A tap does not close the window; GiftPackRewardView, for example, runs close once its claim
  // has returned.
  buttonGet->OnlyOnClick(this,
                         [onGetAction, close = Action<>(this, [this] { Close(); })] { onGetAction(close); });
}
