#include "Screens/Pvp/Shared/PvpTicketPurchaseView.h"

#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

FIELDS_IN(PvpTicketPurchaseView, Component, _itemIcon, _txtItemName, _txtItemDescription, _txtAmount,
          _txtBuyItemAmount, _txtItemBeforeAmount, _txtItemAfterAmount)

void PvpTicketPurchaseView::Init(int itemId, int64_t owned) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  _txtItemName->text = item ? item->name : "";
  _itemIcon->Init(itemId, 1);
  _txtAmount->text = std::to_string(owned);
}
void PvpTicketPurchaseView::Show(int64_t tickets, int64_t namedPrice, int64_t price) {
  const int64_t gems = UserItemManager::GetTotalGemAmount();
  _txtItemDescription->text = Format("{0}ジェムを消費して\n{1}を購入します", namedPrice, _txtItemName->text);
  _txtBuyItemAmount->text = std::to_string(tickets);
  _txtItemBeforeAmount->text = VantorTextFormat::ToRoundedItemAmountText(gems);
  _txtItemAfterAmount->text = VantorTextFormat::ToRoundedItemAmountText(gems - price);
}
bool PvpTicketPurchaseView::Admit(int64_t count, int64_t most, int64_t price) {
  if (count < 1 || count > most) {
    Tell("購入確認", count < 1 ? "数量が指定されていません" : "数量が上限を超えています");
    return false;
  }
  if (price <= UserItemManager::GetTotalGemAmount()) return true;
  ShopNavigation::OfferGemPacks({.Title = "ジェム不足",
                                 .Message = "ジェムが不足しています。ショップで購入しますか？",
                                 .YesButtonText = "購入"});
  return false;
}
