#include "Screens/Tower/Result/TowerLoseContent.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/BattleResult/ResultShortcuts.h"
#include "Screens/Global/GlobalMenu.h"

using namespace Engine;

COMPONENT(TowerLoseContent)
FIELDS_IN(TowerLoseContent, TowerResultContentBase, _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop)

void TowerLoseContent::Setup(int campId, int sceneID, const APIResult& apiResult) {
  using enum ButtonProcType;
  TowerResultContentBase::Setup(campId, sceneID, apiResult);
  ResultShortcuts{.Gacha = _buttonGacha,
                  .Idol = _buttonIdol,
                  .Reinforce = _buttonReinforce,
                  .Shop = _buttonShop,
                  .AsksToAbort = true}
      .Init();

  if (BattleSeries::IsReplay()) return InitReplayButtons();
  if (BattleSeries::IsBackgroundLive())
    InitButton(BtnHome, CLOSE, "閉じる");
  else
    InitButton(BtnHome, TOP);
  InitButton(BtnNext, ON_BATTLE);
}
