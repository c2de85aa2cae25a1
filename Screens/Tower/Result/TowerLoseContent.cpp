#include "Screens/Tower/Result/TowerLoseContent.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Global/GlobalMenu.h"

using namespace Engine;

COMPONENT(TowerLoseContent)
FIELDS_IN(TowerLoseContent, TowerResultContentBase, _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop)

void TowerLoseContent::Setup(int campId, int sceneID, const Value& apiResult) {
  using enum ButtonProcType;
  TowerResultContentBase::Setup(campId, sceneID, apiResult);
  auto leadTo = [this](Ptr<Button> button, ScreenName screen) {
    button->OnlyOnClick(this, [this, screen] {
      BattleSeries::TryBackWithAbortConfirm(
          {this, [screen] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(screen); }});
    });
  };
  leadTo(_buttonGacha, ScreenName::Gacha);
  leadTo(_buttonIdol, ScreenName::Unit);
  leadTo(_buttonReinforce, ScreenName::UnitRankUp);
  leadTo(_buttonShop, ScreenName::Market);

  if (BattleSeries::IsReplay()) return InitReplayButtons();
  if (BattleSeries::IsBackgroundLive())
    InitButton(BtnHome, CLOSE, "閉じる");
  else
    InitButton(BtnHome, TOP);
  InitButton(BtnNext, ON_BATTLE);
}
