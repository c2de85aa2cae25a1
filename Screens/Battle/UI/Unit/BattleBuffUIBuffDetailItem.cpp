/*
 * Extends the icon item with the name, description and owner of the effect. The owner's team picks
 * the background colour, with the admin colour for whatever is neither player nor enemy.
 */
#include "Screens/Battle/UI/Unit/BattleBuffUIBuffDetailItem.h"

#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/UI/Unit/BattleUnitPictures.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using UnitConst::TeamType;

COMPONENT(BattleBuffUIBuffDetailItem)
FIELDS_IN(BattleBuffUIBuffDetailItem, BattleBuffUIBuffIconItem, _colorAdmin, _colorPlayer, _colorEnemy,
          _imgOwnerUnitBg, _imgOwnerUnitIcon, _txtLabel, _txtDesc)

void BattleBuffUIBuffDetailItem::Init(const BaseBasicEffect& basicEffect) {
  // This must come first: it builds the UISettings that the texts below read.
  BattleBuffUIBuffIconItem::Init(basicEffect);
  auto& owner = basicEffect.OwnerUnit();
  const TeamType team = owner.Status.Team;
  _imgOwnerUnitBg->color = team == TeamType::PLAYER  ? _colorPlayer
                           : team == TeamType::ENEMY ? _colorEnemy
                                                     : _colorAdmin;
  _imgOwnerUnitIcon->SetEnabled(team != TeamType::ADMIN);
  _imgOwnerUnitIcon->address = BattleUnitPictures::Icon(owner);
  const double interval = basicEffect.Settings->Interval();
  // An interval of 1.5 adds "（1.5秒毎）", every 1.5 seconds, to the name; zero or less leaves the
  // name alone.
  _txtLabel->text = interval > 0 ? Format("{0}（{1}）", UISettings().Name, Format("{0:0.##}秒毎", interval))
                                 : UISettings().Name;
  _txtDesc->text = UISettings().Decs;
}
