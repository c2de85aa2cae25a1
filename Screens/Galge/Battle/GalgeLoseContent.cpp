/*
 * Completes the result panel for a lost battle: the base fills the common part, then the scene for
 * a loss is noted and the four buttons are wired up.
 */
#include "Screens/Galge/Battle/GalgeLoseContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/BattleResult/ResultShortcuts.h"
#include "Screens/Global/GlobalMenu.h"

using namespace Engine;

COMPONENT(GalgeLoseContent)
FIELDS_IN(GalgeLoseContent, GalgeResultContentBase, _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop)
REGISTER TemplateAddress(GalgeLoseContent::Address, "GalgeLoseContent");

void GalgeLoseContent::Setup(const APIResult& apiResult, const GalgeBattleReadyData& battleReadyData) {
  // Must come first, as it assigns _outcome anew and would wipe the scene's id. IsWin keeps its
  // default of false.
  GalgeResultContentBase::Setup(apiResult, battleReadyData);
  _outcome.PlayAdvId = battleReadyData.LoseADVId;
  ResultShortcuts{
      .Gacha = _buttonGacha, .Idol = _buttonIdol, .Reinforce = _buttonReinforce, .Shop = _buttonShop}
      .Init();
}
