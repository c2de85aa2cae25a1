/*
 * Draws a costume with its level, or the empty slot for an id of 0 or below, by switching between
 * two images and picking the matching frame and plate.
 */
#include "Screens/ExclusiveEquipment/ExclusiveEquipmentIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/IconConst.h"

using namespace Engine;

COMPONENT(ExclusiveEquipmentIcon)
FIELDS_IN(ExclusiveEquipmentIcon, CollectionIcon, _partIconImage, _levelText, ReinforceEffect)

static constexpr int NOT_RELEASED = -1;

void ExclusiveEquipmentIcon::Set(int exEquipmentId, int level, bool isUnitReachUnlockRank, bool showLevel) {
  ExEquipmentId = exEquipmentId;
  const bool isWorn = exEquipmentId > 0;
  _partIconImage->SetActive(!isWorn);
  _imageIcon->object()->SetActive(isWorn);
  // Greying applies to the costume image only, so it cannot be seen on an empty slot.
  _imageIcon->grey = !isUnitReachUnlockRank;
  if (isWorn)
    Common::Inst()->AssetLoader->Equipment.AttachExclusiveEquipmentIcon(_imageIcon, exEquipmentId, level);
  // `showLevel` steers text, frame and plate together. Level 3 gives "+3" and the plate for 3,
  // while without it the text is empty and the plate is that of NOT_RELEASED, whatever level was
  // passed.
  _levelText->text = showLevel ? Format("+{0}", level) : "";
  Fit(_levelText);
  SetFrameAndPlate(showLevel ? IconConst::EXCLUSIVE_EQUIPMENT_RELEASE_ICON_FRAME
                             : IconConst::EXCLUSIVE_EQUIPMENT_HIDE_ICON_FRAME,
                   IconConst::GetExclusiveEquipmentPlateIndex(showLevel ? level : NOT_RELEASED));
}
