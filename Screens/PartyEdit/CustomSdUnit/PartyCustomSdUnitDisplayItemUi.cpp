/*
 * Shows a unit's name, focus mark and figure. A look passes two stages: loading, where the latest
 * requested id wins, and changing, where a single loop plays whatever waits in _reservedSprite.
 */
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitDisplayItemUi.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

FIELDS_IN(PartyCustomSdUnitDisplayItemUi, Component, _button, _imgSdUnit, _imgSdUnitPrev, _txtUnitName,
          _objFocus, _animator)

void PartyCustomSdUnitDisplayItemUi::Set(const PartyCustomSdUnitMap::PartyCustomSdUnitData& data) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(data.UnitId);
  _button->object()->SetActive(unit != nullptr);
  if (!unit) return;
  _txtUnitName->text = unit->name;
  SetDress(data.Look());
}
void PartyCustomSdUnitDisplayItemUi::SetFocus(bool isOn) {
  _objFocus->SetActive(isOn);
  // The same animator plays the change of figure, which the focus animation must not cut short.
  if (isOn && !_isChanging) _animator->Play("FOCUS");
}

Task<> PartyCustomSdUnitDisplayItemUi::LoadSdUnitAsync(int sdUnitId) {
  _sdUnitId = sdUnitId;
  auto sprite =
      co_await Common::Inst()->AssetLoader->UnitSkeletonSnap.LoadSkeletonSnapAsync(sdUnitId, token());
  // If 5 and then 7 were asked for, the picture of 5 is dropped even when it arrives last.
  if (_sdUnitId != sdUnitId) co_return;
  _reservedSprite = std::move(sprite);
  // The loop already running will pick up the reserved picture.
  if (std::exchange(_isChanging, true)) co_return;
  // Runs on an exception too; a flag left set would block later changes.
  Finally done([this] { _isChanging = false; });
  while (_reservedSprite) co_await ChangeSdUnitAsync(std::exchange(_reservedSprite, {}));
}
Task<> PartyCustomSdUnitDisplayItemUi::ChangeSdUnitAsync(Picture sprite) {
  _imgSdUnitPrev->sprite = std::exchange(_imgSdUnit->sprite, std::move(sprite));
  _animator->Play(_imgSdUnitPrev->sprite ? "REPLACE" : "SHOW");
  co_await _animator->Played(0, token());
  _imgSdUnitPrev->sprite = {};
}
