#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"

#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialDetailWindow.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstLegionWeapon.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Const/ConstLegion.h"
#include "Scripts/Const/IconConst.h"

using namespace Engine;

COMPONENT(LegionWeaponMaterialIcon)
FIELDS_IN(LegionWeaponMaterialIcon, Component, _imageIcon, _imageFrame, _imagePlate, _buttonIcon,
          _rootCanvasGroup)
COMPONENT(LegionWeaponMaterialIconWithAmount)
FIELDS_IN(LegionWeaponMaterialIconWithAmount, Component, _weaponMaterialIcon, _textAmount)

void LegionWeaponMaterialIcon::Set(const MstLegionWeaponMaterial& material, Action<> onClickIcon) {
  _rootCanvasGroup->alpha = 1;
  LegionSpriteLoader::AttachLegionWeaponMaterialIcon(_imageIcon, material);
  const int frame =
      IconConst::GetUnitFrameIndex(int(ConstLegion::WeaponLevelRankDict.GetOrDefault(material.level)));
  auto& frames = Common::Inst()->AssetCache->RankFrame;
  _imageFrame->sprite = frames.GetFrameSprite(frame);
  _imagePlate->sprite = frames.GetPlateSprite(frame);
  _buttonIcon->OnlyOnClick(this, onClickIcon);
}
void LegionWeaponMaterialIcon::SetWithDetail(const MstLegionWeaponMaterial& material) {
  Set(material, {this, [material] { ShowWindow<LegionWeaponMaterialDetailWindow>(material); }});
}

void LegionWeaponMaterialIconWithAmount::Set(const MstLegionWeaponMaterial& material, int64_t amount,
                                             Action<> onClickIcon) {
  object()->name = Format("Material{0}", material.weapon_material_id);
  _weaponMaterialIcon->Set(material, std::move(onClickIcon));
  _textAmount->text = VantorTextFormat::ToRoundedItemAmountText(amount);
}
