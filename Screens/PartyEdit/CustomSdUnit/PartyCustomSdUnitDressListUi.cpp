/*
 * Holds the list of looks and the item it is made of. Build replaces the items with new clones of
 * the template, while SetFocus merely recolours those there are. A tap goes out through OnSelect
 * with the look's id; the mark moves when the owner calls SetFocus in return.
 */
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitDressListUi.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;
using DressItem = PartyCustomSdUnitDressItemUi;

FIELDS_IN(PartyCustomSdUnitDressItemUi, Component, _button, _imgBg, _imgDress, _txtDressName, _objChecked,
          _defaultColor, _defaultTextColor, _focusColor, _focusTextColor)
FIELDS_IN(PartyCustomSdUnitDressListUi, Component, _orgItem, _content, _empty)

void DressItem::Init(const PartyCustomSdUnitMap::PartyCustomDressData& dress) {
  // Stored before the load starts, which reads it.
  _sdUnitId = dress.SdUnitId;
  _txtDressName->text = dress.DressName;
  LoadDressAsync().Forget();
}
Task<> DressItem::LoadDressAsync() {
  _imgDress->sprite =
      co_await Common::Inst()->AssetLoader->Equipment.LoadExclusiveEquipmentIconByImageId(_sdUnitId, token());
}
void DressItem::SetFocus(bool isOn) {
  _imgBg->color = isOn ? _focusColor : _defaultColor;
  _txtDressName->color = isOn ? _focusTextColor : _defaultTextColor;
  _objChecked->SetActive(isOn);
}

void PartyCustomSdUnitDressListUi::Build(
    const PartyCustomSdUnitMap::PartyCustomSdUnitData& data,
    const std::vector<PartyCustomSdUnitMap::PartyCustomDressData>& dresses) {
  for (auto& item : std::exchange(_itemList, {})) item->object()->Destroy();
  // Judged by the full list, including looks that are skipped below for not being available.
  _empty->SetActive(dresses.empty());
  for (auto& dress : dresses) {
    if (!dress.IsAvailable) continue;
    auto item = _itemList.emplace_back(_orgItem->object()->Clone(_content)->Get<DressItem>());
    item->object()->name = Format("Dress{0}", dress.SdUnitId);
    item->object()->SetActive(true);
    item->Init(dress);
    item->Button()->OnlyOnClick(this, [this, id = dress.SdUnitId] { OnSelect(id); });
    // This moves the item in the display; its place in _itemList stays.
    if (dress.SdUnitId == data.UnitId) item->object()->SetAsFirstSibling();
  }
  // Look() turns 0 into the unit's own id, so her own item is marked when no look was chosen.
  SetFocus(data.Look());
}
void PartyCustomSdUnitDressListUi::SetFocus(int sdUnitId) {
  for (auto& item : _itemList) item->SetFocus(item->SdUnitId() == sdUnitId);
}
