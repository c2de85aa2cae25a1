#include "Screens/Bag/BagItemExchangeRewardsWindow.h"

#include "Screens/Bag/BagItemHeadView.h"
#include "Screens/Bag/BagItemProbabilityWindow.h"
#include "Screens/Bag/BoxYield.h"
#include "Screens/Bag/ItemCountSlider.h"
#include "Screens/Bag/ItemUse.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;
using AppConstData::Item::ItemCategory;

COMPONENT(BagItemExchangeRewardsWindow)
FIELDS_IN(BagItemExchangeRewardsWindow, VantorWindow, _head, _slider, _yieldView, _capNotice, _buttonUse,
          _buttonProbability)

void BagItemExchangeRewardsWindow::Init(int targetItemId, Action<> onClick) {
  _targetItem = MasterData::Inst().MASTER_ITEM_LIST.Find(targetItemId);
  if (!_targetItem) return;
  const int64_t owned = ItemUse::OwnedAmount(*_targetItem);
  const int64_t highest =
      HasFixedReward() ? BoxYield::GetMaxUseCount(*_targetItem, owned) : owned / ItemsPerUse();
  _head->Show(*_targetItem, owned);
  _head->SetDescriptionEvent();
  _capNotice->SetActive(HasFixedReward() && highest < owned);
  _slider->Init(highest, highest, HalfToEven<int64_t>, {this, &BagItemExchangeRewardsWindow::ChangeValue});

  _buttonUse->interactable = highest > 0 && (!HasFixedReward() || BoxYield::OperationOf(*_targetItem));
  _buttonUse->OnlyOnClick(this, [this, onClick] { return Use(onClick); });
  _buttonProbability->object()->SetActive(_targetItem->category == int(ItemCategory::ITEM_GET_RAND));
  _buttonProbability->OnlyOnClick(this, [targetItemId] { BagItemProbabilityWindow::Create(targetItemId); });
}

bool BagItemExchangeRewardsWindow::HasFixedReward() const {
  return _targetItem->category == int(ItemCategory::ITEM_GET_DECISION);
}

int BagItemExchangeRewardsWindow::ItemsPerUse() const {
  const bool isPieces =
      _targetItem->category == int(ItemCategory::ITEM_GET_ANY) || _targetItem->necessary_amount != 0;
  return isPieces ? AppConstData::Item::RANDOM_UNIT_USE_ITEM_NUM : 1;
}

void BagItemExchangeRewardsWindow::ChangeValue(int64_t count) {
  const auto yield = HasFixedReward() ? BoxYield::Of(*_targetItem, count) : std::nullopt;
  _yieldView->object()->SetActive(yield.has_value());
  if (!yield) return;
  const int64_t held = UserItemManager::GetAmount(_targetItem->gift_id, true);
  _yieldView->SetItemIcon(_targetItem->gift_id);
  _yieldView->Output(held, held + *yield);
}

Task<> BagItemExchangeRewardsWindow::Use(Action<> onClick) {
  const int itemId = _targetItem->item_id;
  const int64_t count = _slider->Count();
  if (HasFixedReward()) {
    co_await ItemUse::Send(BoxYield::OperationOf(*_targetItem), {{"item_id", itemId}, {"use_Count", count}},
                           onClick, token());
  } else {
    const bool isRandom = _targetItem->category == int(ItemCategory::ITEM_GET_RAND);
    co_await ItemUse::Send(isRandom ? "GetRandomUnitItem" : "GetDecisionUnitItem",
                           {{"item_id", itemId}, {"use_item_count", count * ItemsPerUse()}}, onClick, token(),
                           isRandom ? ItemUse::Idols::AT_FIRST_LEVEL : ItemUse::Idols::AS_SENT);
  }
  Close();
}
