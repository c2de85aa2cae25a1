#include "Screens/Bag/BagItemSellWindow.h"

#include "Screens/Bag/BagItemHeadView.h"
#include "Screens/Bag/ItemCountSlider.h"
#include "Screens/Bag/ItemUse.h"
#include "Scripts/Common/MasterData/MstItem.h"

using namespace Engine;

COMPONENT(BagItemSellWindow)
FIELDS_IN(BagItemSellWindow, VantorWindow, _head, _slider, _textGold, _buttonSell)

void BagItemSellWindow::Init(const MstItem& targetItem, Action<> onClick) {
  const int64_t owned = ItemUse::OwnedAmount(targetItem);
  _head->Show(targetItem, owned);
  _slider->Init(SELL_AMOUNT_MIN, owned, TowardZero<int64_t>,
                {this, [this, price = targetItem.sell_amount](int64_t count) {
                   _textGold->text = Format("{0:#,0}", price * count);
                 }});
  _buttonSell->interactable = owned >= SELL_AMOUNT_MIN;
  _buttonSell->OnlyOnClick(this, [this, id = targetItem.item_id, onClick] { return Sell(id, onClick); });
}

Task<> BagItemSellWindow::Sell(int itemId, Action<> onClick) {
  co_await ItemUse::Send("ItemSell", {{"item_id", itemId}, {"sell_Count", _slider->Count()}}, onClick,
                         token());
  Close();
}
