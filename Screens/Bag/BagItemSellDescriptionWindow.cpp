#include "Screens/Bag/BagItemSellDescriptionWindow.h"

#include "Screens/Bag/BagItemSellWindow.h"
#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(BagItemSellDescriptionWindow)
FIELDS_IN(BagItemSellDescriptionWindow, VantorWindow, _textTitle, _rootIcon, _itemAmount, _textStatus,
          _btnItemSell)

void BagItemSellDescriptionWindow::Init(int itemID, int64_t amount, std::function<void()> onClick) {
  _onClick = std::move(onClick);
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemID);
  if (!item) return;
  ItemIcon::Create(_rootIcon, .728f)->Init(itemID, 0, [=] {
    ItemDescriptionWindow::Create(itemID, amount, 0, false);
  });
  _textTitle->text = item->name;
  _textStatus->text = WithLineBreaks(item->description);
  _itemAmount->text = std::to_string(amount);
  _btnItemSell->object()->SetActive(item->sell_amount > 0);
  _btnItemSell->OnlyOnClick(this, [this, item] {
    ShowWindow<BagItemSellWindow>(*item, {this, &BagItemSellDescriptionWindow::CloseWindow});
  });
}
void BagItemSellDescriptionWindow::CloseWindow() {
  Close();
  if (auto goOn = _onClick) goOn();
}
