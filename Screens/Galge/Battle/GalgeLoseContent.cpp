#include "Screens/Galge/Battle/GalgeLoseContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Global/GlobalMenu.h"

using namespace Engine;

COMPONENT(GalgeLoseContent)
FIELDS_IN(GalgeLoseContent, GalgeResultContentBase, _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop)
REGISTER TemplateAddress(GalgeLoseContent::Address, "GalgeLoseContent");

void GalgeLoseContent::Setup(const APIResult& apiResult, const GalgeBattleReadyData& battleReadyData) {
  GalgeResultContentBase::Setup(apiResult, battleReadyData);
  _outcome.PlayAdvId = battleReadyData.LoseADVId;
  auto leadTo = [this](Ptr<Button> button, ScreenName screen) {
    button->OnlyOnClick(this,
                        [screen] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(screen); });
  };
  leadTo(_buttonGacha, ScreenName::Gacha);
  leadTo(_buttonIdol, ScreenName::Unit);
  leadTo(_buttonReinforce, ScreenName::UnitRankUp);
  leadTo(_buttonShop, ScreenName::Market);
}
