/*
 * Fills the purchase window with the price, the description and three gift lists, and runs the
 * caller's action when the player buys. The premium lists come through a virtual method, so a
 * derived window can change them and keep the rest.
 */
#include "Screens/GiftPack/Reward/GiftPackRewardPremiumWindow.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Screens/GiftPack/Card/GiftPackCurrencyPanel.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/Reward/RewardPass.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

using namespace Engine;

COMPONENT(GiftPackRewardPremiumWindow)
FIELDS_IN(GiftPackRewardPremiumWindow, VantorWindow, textDescription, textLack, rootPurchaseItem,
          rootPurchaseBonus, rootPurchaseTotalBonus, currencyPanel, buttonPurchase)

void GiftPackRewardPremiumWindow::Init(const MstGiftPack& pass, bool canPurchase, Action<> onPurchase) {
  currencyPanel->SetUI(pass.payment_type, pass.price);
  // This notice follows the price alone, while the button follows canPurchase, which each caller
  // decides by its own rule.
  textLack->object()->SetActive(!pass.IsEnoughPrice());
  textDescription->text = StringUtil::ReplaceEndLine(pass.description);
  GiftPackGifts::ShowIn(rootPurchaseItem, GiftPackGifts::Of(pass.GetGiftSetList()), 1);
  GiftPackGifts::ShowIn(rootPurchaseTotalBonus, PremiumGifts(pass, false), IconSize::GOODS);
  GiftPackGifts::ShowIn(rootPurchaseBonus, PremiumGifts(pass, true), IconSize::GOODS);
  buttonPurchase->interactable = canPurchase;
  // The window closes right after the action is started and does not wait for the outcome of the
  // purchase.
  buttonPurchase->OnlyOnClick(this, [this, onPurchase] {
    onPurchase();
    Close();
  });
}

std::vector<GiftData> GiftPackRewardPremiumWindow::PremiumGifts(const MstGiftPack& pass,
                                                                bool isReachedOnly) const {
  return RewardPass::PremiumGifts(pass, isReachedOnly);
}
