#include "Screens/Bag/BagItemSelectItemWindow.h"

#include "Screens/Bag/BagItemHeadView.h"
#include "Screens/Bag/BagSelectBoxItemParts.h"
#include "Screens/Bag/ItemLots.h"
#include "Screens/Bag/ItemUse.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserMemory.h"
#include "Scripts/Common/Window/AbstractWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(BagItemSelectItemWindow)
FIELDS_IN(BagItemSelectItemWindow, VantorWindow, textTitle, textDescription, _textSelected, _head,
          scrollContentUnit, scrollContentItem, _howToOpen, _entryTemplate, buttonUse, buttonClose)

void BagItemSelectItemWindow::Create(int itemId, Action<> onClick, bool isRootItemDescription) {
  for (auto name : {"BagItemSelectItemWindow", "BagItemSelectItemWindow2", "BagItemSelectItemWindow3"})
    if (!Common::Inst()->WindowManager->GetWindow(LayerName::MAIN, name))
      return void(ShowWindow<BagItemSelectItemWindow>.As(name)(itemId, onClick, isRootItemDescription));
}

// A piece of a memory is of no use to whoever has one, or the memory itself.
bool BagItemSelectItemWindow::CanShowItem(const MstItemLot& lot) {
  if (lot.gift_type != int(GiftData::GiftType::ITEM)) return true;
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(lot.gift_id);
  if (!item || !item->IsMemoryPiece()) return true;
  return UserItemManager::GetAmount(item->item_id, true) < 1 &&
         !UserData::Inst().USER_MEMORY_LIST.Find(&UserMemory::memory_id, item->gift_id);
}

void BagItemSelectItemWindow::Init(int itemId, Action<> onClick, bool isRootItemDescription) {
  _itemId = itemId;
  _isRootItemDescription = isRootItemDescription;
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  if (!item) return;
  _userItemAmount = ItemUse::OwnedAmount(*item);
  _head->Show(*item, _userItemAmount);
  buttonUse->interactable = false;
  buttonUse->OnlyOnClick(this, [this, onClick] { return Use(onClick); });
  buttonUse->object()->SetActive(!isRootItemDescription);
  buttonClose->object()->SetActive(!isRootItemDescription);
  _howToOpen->SetActive(isRootItemDescription);
}
Task<> BagItemSelectItemWindow::Prepare(Token token) {
  const auto lots = co_await ItemLots::Load(_itemId, token);
  _isUnit = !lots.empty() && lots.front().gift_type == int(GiftData::GiftType::UNIT);
  ShowTexts();
  for (auto& lot : lots)
    if (CanShowItem(lot)) AddEntry(lot);
  OnCountChanged();
}

void BagItemSelectItemWindow::ShowTexts() {
  _textSelected->object()->SetActive(_isUnit && !_isRootItemDescription);
  textTitle->text = _isUnit ? "アイドル選択" : "アイテム選択";
  if (_isRootItemDescription)
    textDescription->text =
        _isUnit ? "下記のアイドルから1人選んで獲得できます" : "下記のアイテムから1つ選んで獲得できます";
  else
    textDescription->text =
        _isUnit ? "獲得するアイドルを選択してください" : "獲得するアイテムを選択してください";
}

void BagItemSelectItemWindow::AddEntry(const MstItemLot& lot) {
  const auto& content = _isUnit || _isRootItemDescription ? scrollContentUnit : scrollContentItem;
  content->SetActive(true);
  auto entry = CopyView(_entryTemplate, content);
  entry->object()->name = Format("Lot{0}", lot.gift_id);
  if (_isRootItemDescription) return entry->SetDisplayOnly(lot);
  entry->Init(lot, {this, [this, id = lot.gift_id] { OnSelectUnit(id); }},
              {this, &BagItemSelectItemWindow::OnCountChanged});
  _boxPartsList.push_back(entry);
}

void BagItemSelectItemWindow::OnSelectUnit(int unitId) {
  _selectedGiftId = unitId == _selectedGiftId ? 0 : unitId;
  for (auto& entry : _boxPartsList) entry->UpdateUnitIconView(_selectedGiftId);
  _textSelected->text = GiftData::GetGiftName(GiftData::GiftType::UNIT, _selectedGiftId);
  buttonUse->interactable = _isUnit && _selectedGiftId != 0;
}

void BagItemSelectItemWindow::OnCountChanged() {
  int64_t total = 0;
  for (auto& entry : _boxPartsList) total += entry->UseItemAmount();
  for (auto& entry : _boxPartsList) entry->SetCanAddAndUpdateView(total < _userItemAmount);
  buttonUse->interactable = !_isUnit && total > 0;
}

Task<> BagItemSelectItemWindow::Use(Action<> onClick) {
  std::vector<int> ids, counts;
  if (_isUnit) ids = {_selectedGiftId}, counts = {1};
  for (auto& entry : _boxPartsList)
    if (!_isUnit && entry->UseItemAmount() > 0) {
      ids.push_back(entry->GiftId());
      counts.push_back(entry->UseItemAmount());
    }
  co_await ItemUse::Send(
      "GetSelectItem",
      {{"item_id", _itemId}, {"get_item_id", Join(",", ids)}, {"use_count", Join(",", counts)}}, onClick,
      token(), ItemUse::Idols::NEW_AS_ELITE);
  Close();
}
