/*
 * Draws a weapon material either as a slot of a core or as an item with its amount. For a slot,
 * the picture appears once the material is set; until then, marks tell whether it can be set or
 * crafted.
 */
#include "Screens/Legion/LegionWeapon/LegionWeaponIcon.h"

#include "Screens/Legion/LegionAPI.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(LegionWeaponIcon)
FIELDS_IN(LegionWeaponIcon, Component, _imgWeapon, _btn, _imgPlus, _canSet, _canCreate, _unlockEffectRoot,
          _txtAmount)

void LegionWeaponIcon::Set(const MstLegionWeaponMaterial& weapon, bool isSet) {
  const bool canSet = !isSet && LegionAPI::Inst()->GetMaterialAmount(weapon.weapon_material_id) > 0;
  _unlockEffectRoot->SetActive(false);
  _imgPlus->SetActive(canSet);
  _canSet->SetActive(canSet);
  // At most one state applies: set, can be set, or can be crafted. Owning the material takes
  // precedence over crafting it.
  _canCreate->SetActive(!isSet && !canSet && LegionAPI::Inst()->CanCreate(weapon));
  _imgWeapon->object()->SetActive(isSet);
  if (isSet)
    ImageAttach::Load(_imgWeapon, ImageAttach::Hide::COLOR, Format(ICON_PATH, weapon.weapon_material_id));
}
void LegionWeaponIcon::Set(const UserLegionWeaponMaterial& userWeapon) {
  if (auto* weapon = userWeapon.MstLegionWeaponMaterial()) SetViewIcon(*weapon);
  SetAmountText(userWeapon.amount);
}
void LegionWeaponIcon::SetAmountText(int64_t amount, int64_t needAmount) {
  // A need of 0 means a plain number. Otherwise 2 of 5 shows a red 2 before "/5", and 5 of 5 a
  // white 5.
  _txtAmount->text = needAmount == 0
                         ? std::to_string(amount)
                         : Format("<color={0}>{1}</color>/{2}", amount < needAmount ? "#ff0000" : "#ffffff",
                                  amount, needAmount);
}
void LegionWeaponIcon::ActivateUnlockEffect(bool restart) {
  // Switching it off first lets an effect that is already on begin again. Set turns the effect
  // off, so call this after it.
  if (restart) _unlockEffectRoot->SetActive(false);
  _unlockEffectRoot->SetActive(true);
  SoundManager::Inst()->PlayCommonSE("se_sys_gauge_up");
}
