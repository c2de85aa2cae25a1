#include "Screens/Friend/FriendBattleResultLoseContent.h"

#include "Screens/BattleResult/ResultShortcuts.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(FriendBattleResultLoseContent)
FIELDS_IN(FriendBattleResultLoseContent, FriendBattleResultContentBase, _buttonGacha, _buttonIdol,
          _buttonReinforce, _buttonShop)

void FriendBattleResultLoseContent::Setup(ScreenName returnScreen) {
  FriendBattleResultContentBase::Setup(returnScreen);
  ResultShortcuts{
      .Gacha = _buttonGacha, .Idol = _buttonIdol, .Reinforce = _buttonReinforce, .Shop = _buttonShop}
      .Init();
}
