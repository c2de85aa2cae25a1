#include "Screens/Pvp/Normal/PvpItemBuyWindow.h"

#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Pvp/Shared/PvpRequest.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

COMPONENT(PvpItemBuyWindow)
FIELDS_IN(PvpItemBuyWindow, VantorWindow, _itemIcon, _txtItemName, _txtItemDescription, _txtAmount,
          _txtBuyItemAmount, _txtItemBeforeAmount, _txtItemAfterAmount, _btnFall, _btnRise, _btnBulk, _btnBuy,
          _btnCancel)

using namespace AppConstData::Pvp::Normal;
static constexpr int HIGH_TICKETS_PER_PURCHASE = 5;

void PvpItemBuyWindow::Init(int itemID, Action<> onBuy) {
  const bool isNormal = itemID == int(AppConstData::Item::ItemId::ARENA_TICKET_NORMAL);
  _itemID = itemID;
  _onBuy = std::move(onBuy);
  _bulkNum = isNormal ? 1 : HIGH_TICKETS_PER_PURCHASE;
  _price = isNormal ? ITEM_PRICE_NORMAL : ITEM_PRICE_HIGH;
  _btnFall->OnlyOnClick(this, [this] { Choose(_num - 1); });
  _btnRise->OnlyOnClick(this, [this] { Choose(_num + 1); });
  _btnBulk->OnlyOnClick(this, [this] { Choose(std::min(_num + ITEM_BULK, Affordable())); });
  _btnCancel->OnlyOnClick(this, [this] { Close(); });
  _btnBuy->OnlyOnClick(this, &PvpItemBuyWindow::ItemBuy);
  SetUI();
}
void PvpItemBuyWindow::SetUI() {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(_itemID);
  _txtItemName->text = item ? item->name : "";
  _itemIcon->Init(_itemID, 0);
  _txtItemDescription->text = Format("{0}ジェムを消費して\n{1}を購入します", _price, _txtItemName->text);
  _txtAmount->text = std::to_string(UserItemManager::GetAmount(_itemID, true));
  Choose(1);
}
int64_t PvpItemBuyWindow::Affordable() const { return UserItemManager::GetTotalGemAmount() / _price; }
void PvpItemBuyWindow::Choose(int64_t num) {
  const int64_t gems = UserItemManager::GetTotalGemAmount();
  _num = num;
  _btnFall->interactable = _num > 1;
  _btnRise->interactable = _btnBulk->interactable = _num < Affordable();
  _txtBuyItemAmount->text = std::to_string(_num * _bulkNum);
  _txtItemBeforeAmount->text = VantorTextFormat::ToRoundedItemAmountText(gems);
  _txtItemAfterAmount->text = VantorTextFormat::ToRoundedItemAmountText(gems - _num * _price);
}

Task<> PvpItemBuyWindow::ItemBuy() {
  if (_num < 1) co_return MessageWindow::Create("購入確認", "数量が指定されていません");
  if (_num > ITEM_MAX) co_return MessageWindow::Create("購入確認", "数量が上限を超えています");
  if (_num > Affordable()) co_return OnMoveShop();
  Finally close([this] {
    if (!destroyed()) Close();
  });
  co_await PvpRequest::Send("Pvp", "itemBuy", {{"item_id", _itemID}, {"num", _num}}, token());
  _onBuy();
  MessageWindow::Create("購入完了", "挑戦券を購入しました。");
}
void PvpItemBuyWindow::OnMoveShop() {
  auto leave = [] {
    Common::Inst()->WindowManager->CloseAllWindow(LayerName::MAIN).Forget();
    GlobalResourcesView::OpenGemShop().Forget();
  };
  YesNoWindow::Create({.Title = "ジェム不足",
                       .Message = "ジェムが不足しています。ショップで購入しますか？",
                       .OnResultYes = leave,
                       .YesButtonText = "購入"});
}
