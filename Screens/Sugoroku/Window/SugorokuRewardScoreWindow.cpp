#include "Screens/Sugoroku/Window/SugorokuRewardScoreWindow.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuRewardScoreWindow)
FIELDS_IN(SugorokuRewardScoreWindow, VantorWindow, _textMessage, _templateRewardScoreItem, _buttonSelect)

void SugorokuRewardScoreItem::Init(int itemID, int64_t amount, bool enableCheckBox, Action<> onSelect) {
  _itemID = itemID;
  auto icon = ItemIcon::Create(_rootItemIcon, IconSize::GOODS);
  icon->Init(itemID, amount);
  icon->SetDescriptionEvent();
  _textName->text = GiftData::GetGiftName(GiftData::GiftType::ITEM, itemID);
  _buttonCheck->object()->SetActive(enableCheckBox);
  _buttonCheck->OnlyOnClick(this, onSelect);
}

Task<int> SugorokuRewardScoreWindow::Create(Offer offer, bool canChoose, Token flow) {
  auto window = co_await ShowWindow<SugorokuRewardScoreWindow>(offer, canChoose).With(flow);
  co_return window && window->_isConfirmed ? window->_selectedItemID : 0;
}
void SugorokuRewardScoreWindow::Init(const Offer& offer, bool canChoose) {
  _textMessage->text = canChoose ? "ほしいアイテムを選択してください" : "以下のアイテムから選択できます";
  for (auto& item : offer)
    _rewardItemList.emplace_back(CopyView(_templateRewardScoreItem))
        ->Init(item.item_id, item.amount, canChoose, {this, [this, id = item.item_id] { Select(id); }});
  Select(0);
  _buttonSelect->OnlyOnClick(this, [this] {
    _isConfirmed = true;
    Close();
  });
}
// A second tap takes the choice back.
void SugorokuRewardScoreWindow::Select(int itemID) {
  _selectedItemID = itemID == _selectedItemID ? 0 : itemID;
  for (auto& row : _rewardItemList) row->ShowCheck(row->ItemID() == _selectedItemID);
  _buttonSelect->interactable = _selectedItemID != 0;
}
