#include "Screens/Hotel/Window/InteriorStorageWindow.h"

#include "Screens/Hotel/Interiors/HotelInteriorHasAmountHolder.h"
#include "Screens/Hotel/Parts/HotelStorageInteriorIcon.h"
#include "Screens/Hotel/Parts/HotelTotalInteriorPanel.h"
#include "Screens/Hotel/Parts/InteriorCategoryTabs.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

COMPONENT(InteriorStorageWindow)
FIELDS_IN(InteriorStorageWindow, VantorWindow, _tabs, _cachedList, _itemTemplate, _rootNotExistIndicator,
          _btnSale, _btnSell, _btnClear, _btnClose, _totalInteriorPanel)

Task<> InteriorStorageWindow::Prepare(Token) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnClear->OnlyOnClick(this, &InteriorStorageWindow::UpdateView);
  _btnSell->OnlyOnClick(this, &InteriorStorageWindow::SellInteriors);
  _btnSale->Initialize(false);
  _btnSale->OnChangeMode().changed.Add(this, [this](bool) { return LoadDataAndUpdateView(); });
  _totalInteriorPanel->Init();
  _cachedList->Init(_itemTemplate, _rootNotExistIndicator);
  _tabs->Init({this, [this](int subCategoryId) {
                 _selectedSubCategory = subCategoryId;
                 return LoadDataAndUpdateView();
               }});
  co_return;
}

Task<> InteriorStorageWindow::LoadDataAndUpdateView() {
  if (_btnSale->IsOn() && !_canSaleInteriorIds.Find(_selectedSubCategory) &&
      !co_await UnlessDropped(LoadSellable(_selectedSubCategory), token()))
    _tabs->OfferAgain();
  UpdateView();  // without an answer there is nothing to sell
}
Task<> InteriorStorageWindow::LoadSellable(int subCategoryId) {
  KeepSellable(subCategoryId,
               co_await Server::Change("Hotel", "getSaleInteriors", {{"sub_category_id", subCategoryId}}));
}
void InteriorStorageWindow::KeepSellable(int subCategoryId, const APIResult& reply) {
  std::vector<int> ids;
  for (auto& entry : APIResult(reply)["CanSaleInteriorIds"].Rows()) ids.push_back(entry["interior_id"].Or(0));
  _canSaleInteriorIds.Set(subCategoryId, std::move(ids));
}
std::vector<InteriorStorageWindow::Entry> InteriorStorageWindow::ListedInteriors() const {
  std::vector<Entry> entries;
  if (!_btnSale->IsOn()) {
    for (auto& owned : UserData::Inst().USER_HOTEL_INTERIOR)
      if (auto* interior = owned->MstHotelInterior();
          interior && interior->sub_category_id == _selectedSubCategory)
        entries.push_back({owned->interior_id, owned->amount});
  } else if (auto* sellable = _canSaleInteriorIds.Find(_selectedSubCategory)) {
    HotelInteriorHasAmountHolder free;
    free.RefreshAll();
    for (int id : *sellable)
      if (free.AmountOf(id) > 0) entries.push_back({id, free.AmountOf(id)});
  }
  return entries;
}

void InteriorStorageWindow::UpdateView() {
  _selectedForSellInteriors.clear();
  UpdateSellView();
  _totalInteriorPanel->UpdateView();
  _cachedList->Show(ListedInteriors(), this, &InteriorStorageWindow::SetContent);
  if (_btnSale->IsOn() && !_canSaleInteriorIds.Find(_selectedSubCategory))
    _rootNotExistIndicator->SetActive(false);  // nobody has answered
}
void InteriorStorageWindow::UpdateSellView() {
  _btnSell->interactable = _btnClear->interactable = !_selectedForSellInteriors.empty();
}
void InteriorStorageWindow::SetContent(HotelStorageInteriorIcon& icon, const Entry& entry) {
  const auto [id, amount] = entry;
  icon.Init(id, amount);
  if (!_btnSale->IsOn()) return;
  auto* interior = MasterData::Inst().MASTER_HOTEL_INTERIOR.Find(id);
  const Action<int64_t> choose(this, [this, id](int64_t chosen) {
    if (chosen > 0)
      _selectedForSellInteriors.Set(id, chosen);
    else
      _selectedForSellInteriors.Remove(id);
    UpdateSellView();
  });
  icon.SetSaleView(interior ? interior->sell_price : 0, _selectedForSellInteriors.Get(id), choose);
}

Task<> InteriorStorageWindow::SellInteriors() {
  const int subCategoryId = _selectedSubCategory;
  std::vector<std::string> pairs;
  bool hasBonus = false;
  for (auto& [id, amount] : _selectedForSellInteriors) {
    pairs.push_back(Format("{0}:{1}", id, amount));
    hasBonus |= MasterData::Inst().MASTER_HOTEL_INTERIOR_BONUS_LIST.Contains(id);
  }
  if (hasBonus &&
      !co_await AskYesNo({.Title = "確認",
                          .Message = "効果持ちのインテリアが含まれています\r\n売却してもよろしいでしょうか？",
                          .YesButtonText = "はい",
                          .NoButtonText = "いいえ"})
           .With(token()))
    co_return;
  const auto reply =
      co_await Server::Change("Hotel", "saleInteriors",
                              {{"interior_id_list", Join(",", pairs)}, {"sub_category_id", subCategoryId}})
          .With(token());
  KeepSellable(subCategoryId, reply);
  if (auto proceeds = reply["AddGift"].Rows<GiftData>(); !proceeds.empty())
    ShowRewards({.added = std::move(proceeds)}, {.Title = "受け取り完了"});
  UpdateView();
}
