#include "Screens/Labyrinth/BattleResult/LabyrinthLoseContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/BattleResult/ResultShortcuts.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

COMPONENT(LabyrinthLoseContent)
FIELDS_IN(LabyrinthLoseContent, LabyrinthResultContentBase, _buttonGacha, _buttonIdol, _buttonReinforce,
          _buttonShop)

REGISTER TemplateAddress(LabyrinthLoseContent::Address, "LabyrinthLoseContent");

void LabyrinthLoseContent::Setup(const APIResult& apiResult, Action<> onChangeScene) {
  LabyrinthResultContentBase::Setup(apiResult, onChangeScene);
  ResultShortcuts{.Gacha = _buttonGacha,
                  .Idol = _buttonIdol,
                  .Reinforce = _buttonReinforce,
                  .Shop = _buttonShop,
                  .ShopScreen = ScreenName::GiftPack}
      .Init();
}
