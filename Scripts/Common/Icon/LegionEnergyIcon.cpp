/*
 * Dresses an ordinary ItemIcon as the energy icon. The component sits on the same object as the
 * item icon it is attached to, and sets that icon's picture, frame and amount text.
 */
#include "Scripts/Common/Icon/LegionEnergyIcon.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Const/IconConst.h"

using namespace Engine;

COMPONENT(LegionEnergyIcon)

Ptr<LegionEnergyIcon> LegionEnergyIcon::Create(Ptr<SceneObject> parent, float scale) {
  auto item = ItemIcon::Create(parent, scale);
  auto icon = item->object()->Add<LegionEnergyIcon>();
  icon->AttachIcon(item);
  return icon;
}
void LegionEnergyIcon::Set(int64_t amount) {
  ImageAttach::Load(ItemIcon->ImageIcon(), ImageAttach::Hide::COLOR, IconAddress);
  SetFrameAndPlate();
  // An amount below 1 gives an empty text, so zero leaves no "0" on the icon.
  ItemIcon->SetTextAmount(amount < 1 ? "" : VantorTextFormat::ToRoundedItemAmountText(amount));
}
void LegionEnergyIcon::SetFrameAndPlate() {
  ItemIcon->SetFrameImageFromRank(IconConst::GetUnitFrameIndex(5));
}
