/*
 * Fills a draw button from the gacha's master record and keeps the price shown for GetCost.
 */
#include "Screens/Gacha/GachaDrawButton.h"

#include "Screens/Gacha/GachaPayment.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;
using ItemId = AppConstData::Item::ItemId;

COMPONENT(GachaDrawButton)
FIELDS_IN(GachaDrawButton, Component, _buttonGacha, _imageCostItem, _objGrayOut, _textCaption, _textCost,
          _textRemainingFreeCount, _rootRemainingFreeCount, _badgeView)

static constexpr ItemId ITEM_ID_LIST_SET_BADGE_ACTIVE[] = {
    ItemId::NORMAL_GACHATICKET, ItemId::CAMP_GACHATICKET, ItemId::FRIEND_GACHAPOINT};

void GachaDrawButton::SetUI(const MstGacha& mstGacha, int freeDrawCount, bool remainingMainItemDrawCount) {
  const bool isFree = freeDrawCount > 0;
  GachaPayment payment = GachaPayment::Of(mstGacha, remainingMainItemDrawCount && !isFree);
  // Set before the price is stored and tested, so a free draw costs 0 in GetCost as well as on the
  // label.
  if (isFree) payment.Price = 0;
  _cost = payment.Price;
  _textCaption->text = Format("{0}回引く", mstGacha.amount);
  _textCost->text = std::to_string(_cost);
  _textCost->color = payment.IsAffordable() ? ConstUIColor::STRING_WHITE : ConstUIColor::STRING_NOT_ENOUGH;
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageCostItem, payment.ItemId);
  _rootRemainingFreeCount->SetActive(isFree);
  _textRemainingFreeCount->text = Format("残り{0}回無料！", freeDrawCount);
  // The badge marks a paid multiple draw that a listed item can cover: 10 draws with enough
  // NORMAL_GACHATICKET show it, a single or a free draw does not.
  _badgeView->SetActive(!isFree && payment.IsAffordable() && mstGacha.amount > 1 &&
                        std::ranges::count(ITEM_ID_LIST_SET_BADGE_ACTIVE, ItemId(payment.ItemId)));
}
void GachaDrawButton::SetGrayOutView(bool isActive, bool isInteractable) {
  _objGrayOut->object()->SetActive(isActive);
  // Grey alone does not block the button: (true, true) is grey yet can be pressed, (true, false)
  // is blocked, and with isActive false the second value does not matter.
  _buttonGacha->interactable = !isActive || isInteractable;
}
