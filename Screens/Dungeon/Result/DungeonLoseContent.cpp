/*
 * Adds the loss panel's own part to the shared result setup: four shortcut buttons, handed to
 * ResultShortcuts.
 */
#include "Screens/Dungeon/Result/DungeonLoseContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/BattleResult/ResultShortcuts.h"
#include "Screens/Dungeon/Result/DungeonResultContentBase.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(DungeonLoseContent)
FIELDS_IN(DungeonLoseContent, DungeonResultContentBase, _buttonGacha, _buttonIdol, _buttonReinforce,
          _buttonShop)
REGISTER TemplateAddress(DungeonLoseContent::Address, "DungeonLoseContent");

// Called at the end of the base class's Setup, when the stage name and home button are already in
// place.
void DungeonLoseContent::SetupOwnParts() {
  ResultShortcuts{
      .Gacha = _buttonGacha, .Idol = _buttonIdol, .Reinforce = _buttonReinforce, .Shop = _buttonShop}
      .Init();
}
