/*
 * Fills the card from the pass's record and hands the clicks to the two actions given by the
 * caller. The gifts are shown in three groups: the bonus, one day's share, and the daily share
 * summed over the whole term.
 */
#include "Screens/GiftPack/License/GiftPackLicenseMonthlyItem.h"

#include "Screens/GiftPack/Card/GiftPackPurchaseButton.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

using namespace Engine;

COMPONENT(GiftPackLicenseMonthlyItem)
FIELDS_IN(GiftPackLicenseMonthlyItem, Component, _textName, _textStock, _textReceive, _stock, _bonusGifts,
          _dailyGifts, _totalGifts, _buttonReceive, _buttonPurchase)

void GiftPackLicenseMonthlyItem::Init(const MstGiftPack& licenseData, Action<> onReceive,
                                      Action<> onPurchase) {
  const int days = licenseData.GetValue("stock_count", 0);
  _textName->text = licenseData.name;
  _stock->SetActive(days > 0);
  _textStock->text = Format("{0}日", days);
  ShowGifts(licenseData);

  const bool canReceive = licenseData.GetValue("can_receive_reward", false);
  // can_purchase decides which of the two buttons is there, so they never show together. A pass
  // already claimed today keeps its claim button, but greyed out and with the other caption.
  _buttonReceive->object()->SetActive(!licenseData.can_purchase);
  _buttonReceive->interactable = canReceive;
  _buttonReceive->OnlyOnClick(this, onReceive);
  _textReceive->text = canReceive ? "受け取る" : "受取済み";
  _buttonPurchase->object()->SetActive(licenseData.can_purchase);
  _buttonPurchase->SetPrice(licenseData);
  _buttonPurchase->Btn()->OnlyOnClick(this, onPurchase);
}

void GiftPackLicenseMonthlyItem::ShowGifts(const MstGiftPack& pass) {
  auto daily = GiftPackGifts::Of(GiftPackGifts::SetsOf(pass.Raw["license_data"]));
  GiftPackGifts::ShowIn(_bonusGifts, GiftPackGifts::Of(pass.GetGiftSetList()), IconSize::GOODS);
  GiftPackGifts::ShowIn(_dailyGifts, daily, IconSize::GOODS);
  // Multiplies in place, so the daily gifts must be shown before this: 50 a day become 1500 in the
  // total. The bonus isn't counted in.
  for (auto& gift : daily) gift.Amount *= LICENSE_MONTHLY_ADD_DAY;
  GiftPackGifts::ShowIn(_totalGifts, daily, IconSize::GOODS);
}
