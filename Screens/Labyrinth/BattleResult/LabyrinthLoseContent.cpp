#include "Screens/Labyrinth/BattleResult/LabyrinthLoseContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

COMPONENT(LabyrinthLoseContent)
FIELDS_IN(LabyrinthLoseContent, LabyrinthResultContentBase, _buttonGacha, _buttonIdol, _buttonReinforce,
          _buttonShop)

REGISTER TemplateAddress(LabyrinthLoseContent::Address, "LabyrinthLoseContent");

void LabyrinthLoseContent::Setup(const Value& apiResult, Action<> onChangeScene) {
  LabyrinthResultContentBase::Setup(apiResult, onChangeScene);
  auto leadTo = [this](Ptr<Button> button, ScreenName screen) {
    button->OnlyOnClick(this,
                        [screen] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(screen); });
  };
  leadTo(_buttonGacha, ScreenName::Gacha);
  leadTo(_buttonIdol, ScreenName::Unit);
  leadTo(_buttonReinforce, ScreenName::UnitRankUp);
  leadTo(_buttonShop, ScreenName::GiftPack);
}
