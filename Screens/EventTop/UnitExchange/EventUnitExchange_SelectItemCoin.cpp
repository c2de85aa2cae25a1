/*
 * Shows one row of coins and passes its clicks on, without keeping a count of its own. Init binds
 * the buttons to the owner's callbacks and sets the icons, and UpdateUI redraws the numbers from
 * the Coin it is given. A step therefore shows only once the owner calls UpdateUI with the new
 * selection.
 */
#include "Screens/EventTop/UnitExchange/EventUnitExchange_SelectItemCoin.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"

using namespace Engine;

FIELDS_IN(EventUnitExchange_SelectItemCoin, Component, _btnItemNumUp, _btnItemNumDown, _btnItemNumUpMax,
          _btnItemNumDownMin, _coinBtn, _btnGetCoin, _coinIcon, _itemIcon, _textSelectItemAmount,
          _textSelectItemAmountMax, _textRateNum, _currencyFluctuationView)

static constexpr float JEWEL_SCALE = .3f;

void EventUnitExchange_SelectItemCoin::Init(int coinId, int jewelItemId, Action<bool, bool> onStep,
                                            Action<> onGetCoin) {
  _btnItemNumUp->OnlyOnClick(this, [onStep] { onStep(true, false); });
  _btnItemNumUpMax->OnlyOnClick(this, [onStep] { onStep(true, true); });
  _btnItemNumDown->OnlyOnClick(this, [onStep] { onStep(false, false); });
  _btnItemNumDownMin->OnlyOnClick(this, [onStep] { onStep(false, true); });
  _btnGetCoin->OnlyOnClick(this, [onGetCoin] { onGetCoin(); });
  _coinBtn->OnlyOnClick(this, [coinId] { ItemDescriptionWindow::Create(coinId); });
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_coinIcon, coinId);
  _currencyFluctuationView->SetItemIcon(coinId);
  _itemIcon->SetScale(JEWEL_SCALE);
  // With an id of 0 or below the jewel icon is scaled but not initialised.
  if (jewelItemId > 0) _itemIcon->Init(jewelItemId, 0);
}
void EventUnitExchange_SelectItemCoin::UpdateUI(const EventUnitExchangeSelection::Coin& coin,
                                                bool canCountUp) {
  _currencyFluctuationView->Output(coin.owned, coin.Left());
  _textRateNum->text = std::to_string(coin.price);
  _textSelectItemAmount->text = std::to_string(coin.selected);
  _textSelectItemAmountMax->text = Format("/{0}", coin.limit);
  // Whether the count may rise is the caller's decision, while falling is settled here. With 3
  // selected of a limit of 10 the row reads "3" and "/10", and both down buttons work until the
  // selection is 0.
  _btnItemNumUp->interactable = _btnItemNumUpMax->interactable = canCountUp;
  _btnItemNumDown->interactable = _btnItemNumDownMin->interactable = coin.selected > 0;
}
