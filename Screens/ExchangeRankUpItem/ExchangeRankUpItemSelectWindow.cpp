/*
 * Lists the items that can be taken in exchange for the target item and opens the exchange window
 * for the chosen one. Prepare fetches the obtainable units once and turns them into items.
 * ChangeCamp filters these into _showUserItems, which SetContent reads by index for the cells, and
 * Choose records the selection and refreshes the cells.
 */
#include "Screens/ExchangeRankUpItem/ExchangeRankUpItemSelectWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/ExchangeRankUpItem/ExchangeRankUpItemWindow.h"
#include "Screens/ResetRankUpItem/ResetRankUpItemAPI.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/SelectableItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/CampTabs.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::ExchangeRankUpItem::NEED_DAY_COUNT_UNIT_RELEASED;

COMPONENT(ExchangeRankUpItemSelectWindow)
FIELDS_IN(ExchangeRankUpItemSelectWindow, VantorWindow, _textName, _textAmount, _itemIcon, _campTabs,
          _cachedList, _gridLayout, _rootNotExistIndicator, _btnOK)

void ExchangeRankUpItemSelectWindow::Init(int targetItemId, std::function<void()> onExchanged) {
  _targetItemId = targetItemId;
  _onExchanged = onExchanged;
}
Task<> ExchangeRankUpItemSelectWindow::Prepare(Token token) {
  const auto obtainable = co_await ResetRankUpItemAPI::GetObtainableUnitIds().With(token);
  // Each unit is mapped to its item at the same unit rank as the target's. A result of 0 is
  // skipped, and so is the target itself, so that an item is not offered for itself.
  for (int unitId : obtainable)
    if (int item = UtilRankUp::GetRankUpItemId(unitId, UtilRankUp::ItemUnitRank(_targetItemId));
        item != 0 && item != _targetItemId)
      _canExchangeRankUpItems.push_back(item);
  _textName->text = GiftData::GetGiftName(GiftData::GiftType::ITEM, _targetItemId);
  _textAmount->text = std::to_string(UserItemManager::GetAmount(_targetItemId, true));
  _itemIcon->Init(_targetItemId, 0);
  _cachedList->Init(*_gridLayout);
  // The handler is attached before ChangeCamp gives the list its count, so that cells shown from
  // then on are filled by SetContent.
  _cachedList->OnShowItem.Add(this, &ExchangeRankUpItemSelectWindow::SetContent);
  _campTabs->Init(SELECT_CAMPALL, [this](int) { ChangeCamp(); });
  _btnOK->OnlyOnClick(this, &ExchangeRankUpItemSelectWindow::OpenExchangeWindow);
  ChangeCamp();
  // Starts with nothing chosen, which keeps OK disabled until a tap.
  Choose(0);
}
void ExchangeRankUpItemSelectWindow::ChangeCamp() {
  // Filtering starts from a fresh copy of the full list, so items dropped under one tab come back
  // under another. The selection is not touched here and outlives a change of tab.
  _showUserItems = _canExchangeRankUpItems;
  std::erase_if(_showUserItems, [this](int item) { return !_campTabs->Admits(UtilRankUp::ItemCamp(item)); });
  _rootNotExistIndicator->SetActive(_showUserItems.empty());
  _cachedList->SetItemCount(int(_showUserItems.size()), 0, false);
}
void ExchangeRankUpItemSelectWindow::SetContent(Ptr<Element> cell, int index) {
  auto icon = cell->Get<SelectableItemIcon>();
  const int item = _showUserItems.at(size_t(index));
  icon->Init(item);
  icon->UpdateView(item == _selectedItemId);
  // Tapping the item already chosen passes 0 and so clears the choice.
  icon->SetSelectedEvent([this, item] { Choose(item == _selectedItemId ? 0 : item); });
}
void ExchangeRankUpItemSelectWindow::Choose(int itemId) {
  _selectedItemId = itemId;
  _btnOK->interactable = itemId != 0;
  // The refresh lets both the icon that lost the selection and the one that gained it be drawn
  // anew.
  _cachedList->UpdateItemList();
}

void ExchangeRankUpItemSelectWindow::OpenExchangeWindow() {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(UtilRankUp::ItemUnitId(_selectedItemId));
  if (!unit) return;
  // The waiting time runs from the unit's own opening date, so an item can be listed and chosen
  // before it can be traded.
  if (!ServerTimeKeeper::Inst().IsCheckOver(unit->open.AddDays(NEED_DAY_COUNT_UNIT_RELEASED)))
    return void(Tell(Format("リリース{0}日後から交換可能です", NEED_DAY_COUNT_UNIT_RELEASED)));
  // Handed to the exchange window, which calls it after its request has returned. The flag is
  // cleared before Close so that it already holds while this window closes.
  const Action<> finish(this, [this] {
    if (_onExchanged) _onExchanged();
    IsPlayCloseSE = false;
    Close();
  });
  ShowWindow<ExchangeRankUpItemWindow>(_targetItemId, _selectedItemId, finish);
}
