/*
 * Shows a curse's emblem and opens its description on a tap, or hides itself.
 */
#include "Screens/Legion/LegionCurseIcon.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(LegionCurseIcon)
FIELDS_IN(LegionCurseIcon, Component, _button, _image)
REGISTER TemplateAddress(LegionCurseIcon::Address, "LegionCurseIcon");

void LegionCurseIcon::SetCurse(const MstLegionCurse* curse) {
  object()->SetActive(curse != nullptr);
  // Nothing below may run without a curse, as it is read through the pointer.
  if (!curse) return;
  _image->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(curse->legion_curse_id);
  // The closure holds the description, not the pointer to the curse.
  _button->OnlyOnClick(this, [text = curse->description] { Tell(text); });
}
