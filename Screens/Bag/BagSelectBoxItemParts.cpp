#include "Screens/Bag/BagSelectBoxItemParts.h"

#include "Screens/Bag/ItemLots.h"
#include "Screens/Bag/SelectableGiftIcon.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ContentClickListener.h"

using namespace Engine;
using GiftType = GiftData::GiftType;

COMPONENT(BagSelectBoxItemParts)
FIELDS_IN(BagSelectBoxItemParts, Component, rootIcon, textMessage, selectableGiftIcon)

static constexpr float UNIT_SCALE = .7955f, DISPLAY_SCALE = .728f;

void BagSelectBoxItemParts::SetObtainedTextActive(const MstItemLot& lot) {
  _isObtained = lot.gift_type == int(GiftType::FAVORITE_ICON_FRAME) && lot.amount == 0;
  textMessage->SetActive(_isObtained);
}

void BagSelectBoxItemParts::SetDisplayOnly(const MstItemLot& targetItem) {
  GiftIcon::Create(rootIcon)->Init(ItemLots::GiftOf(targetItem), DISPLAY_SCALE);
  SetObtainedTextActive(targetItem);
}

void BagSelectBoxItemParts::Init(const MstItemLot& targetItem, Action<> onSelectUnit,
                                 Action<> onCountChanged) {
  _giftId = targetItem.gift_id;
  SetObtainedTextActive(targetItem);
  const GiftType type = GiftType(targetItem.gift_type);
  if (type == GiftType::UNIT) return CreateUnitListIcon(targetItem, onSelectUnit);
  if (type != GiftType::ITEM && type != GiftType::FAVORITE_ICON_FRAME) return;
  selectableGiftIcon->object()->SetActive(true);
  selectableGiftIcon->Init(ItemLots::GiftOf(targetItem), {this, [this, onCountChanged](int step) {
                                                            _useItemAmount += step;
                                                            onCountChanged();
                                                          }});
}

void BagSelectBoxItemParts::CreateUnitListIcon(const MstItemLot& lot, Action<> onSelect) {
  _unitListIcon = UnitListIcon::Create(rootIcon, UNIT_SCALE);
  _unitListIcon->Set(lot.gift_id, lot.detail_id_1, 1);
  _unitListIcon->RegisterOnClickAction(onSelect);
  _unitListIcon->Btn()->object()->GetOrAdd<ContentClickListener>()->LongPressAction = [unitId = lot.gift_id] {
    if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId))
      UnitDetailWindow::Create(UnitDetailWindow::WindowParam::AtBest(*unit));
  };
}

void BagSelectBoxItemParts::UpdateUnitIconView(int selectedGiftId) {
  if (_unitListIcon) _unitListIcon->SetSelectIndicatorActive(_giftId == selectedGiftId);
}

void BagSelectBoxItemParts::SetCanAddAndUpdateView(bool canAdd) {
  selectableGiftIcon->UpdateView(_useItemAmount, canAdd && !_isObtained);
}
