/*
 * Chooses a picture for an effect definition and keeps the list of effects that stand behind it.
 * Init picks the picture and adds the first effect; Add and Remove then change the list and
 * refresh the count and visibility from it.
 */
#include "Screens/Battle/UI/Unit/BattleBuffUIBuffIconItem.h"

#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/UI/Unit/BattleUnitPictures.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

FIELDS_IN(BattleBuffUIBuffIconItem, Component, _imgIcon, _imgUnitIcon, _objUnitIcon, _txtCount)

// The definition's own picture, else that of the skill it comes from, else the face of the skill's owner.
void BattleBuffUIBuffIconItem::Init(const BaseBasicEffect& basicEffect) {
  auto& owner = basicEffect.OwnerUnit();
  _uiSettings = basicEffect.Settings->BuildUISettings(owner.Battle.Config);
  // A reference, so the address chosen below is also what UISettings() returns.
  auto& icon = _uiSettings.Icon;
  if (icon.empty())
    icon = BattleUnitPictures::SkillIcon(
        owner, StateEffectConst::GetSkillIndexFromStateEffectID(
                   StateEffectConst::StateEffectID(basicEffect.Parent->GlobalSefID.SefID)));
  const bool showsOwner = icon.empty();
  if (showsOwner) icon = BattleUnitPictures::Icon(owner);
  _imgIcon->SetEnabled(!showsOwner);
  _objUnitIcon->SetActive(showsOwner);
  (showsOwner ? _imgUnitIcon : _imgIcon)->address = icon;
  // The first effect is counted here, so the caller must not add it again.
  Add(basicEffect);
}
void BattleBuffUIBuffIconItem::Add(const BaseBasicEffect& basicEffect) {
  _basicEffectList.push_back(&basicEffect);
  ShowCount();
}
void BattleBuffUIBuffIconItem::Remove(const BaseBasicEffect& basicEffect) {
  // Effects are compared by address, and all entries of the same one go at once.
  std::erase(_basicEffectList, &basicEffect);
  ShowCount();
}
void BattleBuffUIBuffIconItem::ShowCount() {
  object()->SetActive(Count() > 0);
  // One effect shows no number, two show "2".
  _txtCount->text = Count() > 1 ? std::to_string(Count()) : "";
}
