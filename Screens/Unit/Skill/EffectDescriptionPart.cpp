/*
 * Fills one entry about an effect: name and description come straight from the master data, while
 * the icon is loaded by its address into the image.
 */
#include "Screens/Unit/Skill/EffectDescriptionPart.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MstSkill.h"

using namespace Engine;

COMPONENT(EffectDescriptionPart)
FIELDS_IN(EffectDescriptionPart, Component, _icon, _effectNameText, _descriptionText)

void EffectDescriptionPart::Show(const MstEffectDescription& effect) {
  _effectNameText->text = effect.name;
  _descriptionText->text = effect.description;
  ImageAttach::Load(_icon, ImageAttach::Hide::COMPONENT, effect.icon_address);
}
