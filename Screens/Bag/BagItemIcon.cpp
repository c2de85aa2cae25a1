#include "Screens/Bag/BagItemIcon.h"

#include "Screens/Artifact/ArtifactDetailWindow.h"
#include "Screens/Bag/BagDataInfo.h"
#include "Screens/Bag/BagItemExchangeRewardsWindow.h"
#include "Screens/Bag/BagItemRandomUnitCampWindow.h"
#include "Screens/Bag/BagItemSelectEquipmentWindow.h"
#include "Screens/Bag/BagItemSelectItemWindow.h"
#include "Screens/Bag/BagItemSellDescriptionWindow.h"
#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/Bag/RankUpItemDescriptionWindow.h"
#include "Screens/Equipment/EquipmentDetailWindow.h"
#include "Screens/Global/GlobalBadgeUtil.h"
#include "Screens/Unit/Memory/MemoryPieceDetailWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/Icon/CollectionIcon.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using AppConstData::Item::ItemCategory;
using AppConstData::Item::ItemType;

COMPONENT(BagItemIcon)
FIELDS_IN(BagItemIcon, Component, buttonItem, rootIcon, textAmount, iconScale)

template <class Icon>
Icon& BagItemIcon::DestroyOtherOrGetTargetIcon() {
  if (!_targetIcon.As<Icon>()) {
    rootIcon->DestroyChildren();
    _targetIcon = Icon::Create(rootIcon, iconScale);
  }
  return *_targetIcon.As<Icon>();
}

void BagItemIcon::Set(const BagDataInfo& entry, Action<> reload) {
  if (entry.Mst)
    SetItemIcon(*entry.Mst, entry.Amount);
  else if (entry.Accessory)
    DestroyOtherOrGetTargetIcon<EquipmentIcon>().Set(entry.Accessory->user_equipment_id);
  else
    DestroyOtherOrGetTargetIcon<ArtifactIcon>().SetUserArtifactIcon(entry.Id);
  _targetIcon->SetButtonEnabled(false);
  object()->name = Format("Entry{0}", entry.Id);
  textAmount->text = VantorTextFormat::ToRoundedItemAmountText(entry.Amount);
  buttonItem->OnlyOnClick(this, [entry, reload] { Open(entry, reload); });
}

void BagItemIcon::SetItemIcon(const MstItem& item, int64_t amount) {
  auto& icon = DestroyOtherOrGetTargetIcon<ItemIcon>();
  icon.Init(item.item_id, 0);
  icon.SetBadge(GlobalBadgeUtil::CanGrantIdol(item, amount));
  icon.SetLimitedDateEnable(item.IsLimitedItem());
}

void BagItemIcon::Open(const BagDataInfo& entry, Action<> reload) {
  if (entry.Mst)
    OpenUserItemDescription(*entry.Mst, entry.Amount, reload);
  else if (entry.Accessory)
    ShowWindow<EquipmentDetailWindow, &EquipmentDetailWindow::ShowByUserEquipment>(*entry.Accessory, true,
                                                                                   reload);
  else
    ShowWindow<ArtifactDetailWindow, &ArtifactDetailWindow::InitUnitEquipMode>(entry.Id, reload, 0, true,
                                                                               false, false);
}

BagItemIcon::ItemWindow BagItemIcon::WindowOf(const MstItem& item) {
  using enum ItemType;
  const ItemType type = ItemType(item.type);
  switch (ItemCategory(item.category)) {
    case ItemCategory::ITEM_GET_DECISION:
      return ItemWindow::BOX;
    case ItemCategory::ITEM_GET_RAND:
      return type == GET_RANDOM_UNIT_CAMP ? ItemWindow::RANDOM_UNIT_CAMP : ItemWindow::BOX;
    case ItemCategory::ITEM_GET_ANY:
      if (type == GET_SELECT_EQUIPMENT_CAMP || type == GET_SELECT_EQUIPMENT ||
          type == GET_SELECT_EQUIPMENT_NO_TYPE)
        return ItemWindow::SELECT_EQUIPMENT;
      if (item.gift_id >= 0) return item.gift_id > 0 ? ItemWindow::BOX : ItemWindow::SELECT_ITEM;
  }
  if (item.IsMemoryPiece()) return ItemWindow::MEMORY_PIECE;
  if (item.sell_amount > 0) return ItemWindow::SELL;
  return type == RANK_UP_ITEM ? ItemWindow::CRYSTAL : ItemWindow::DESCRIPTION;
}

void BagItemIcon::OpenUserItemDescription(const MstItem& item, int64_t amount, Action<> reload) {
  const int id = item.item_id;
  switch (WindowOf(item)) {
    case ItemWindow::BOX:
      return void(ShowWindow<BagItemExchangeRewardsWindow>(id, reload));
    case ItemWindow::SELECT_EQUIPMENT:
      return void(ShowWindow<BagItemSelectEquipmentWindow>(id, reload));
    case ItemWindow::SELECT_ITEM:
      return BagItemSelectItemWindow::Create(id, reload, false);
    case ItemWindow::RANDOM_UNIT_CAMP:
      return void(ShowWindow<BagItemRandomUnitCampWindow>(id, amount, reload));
    case ItemWindow::MEMORY_PIECE:
      return void(ShowWindow<MemoryPieceDetailWindow>(id, reload));
    case ItemWindow::SELL:
      return void(ShowWindow<BagItemSellDescriptionWindow>(id, amount, reload));
    case ItemWindow::CRYSTAL:
      return void(ShowWindow<RankUpItemDescriptionWindow>(id, amount, reload));
    case ItemWindow::DESCRIPTION:
      return ItemDescriptionWindow::Create(id, amount, 0, false);
  }
}
