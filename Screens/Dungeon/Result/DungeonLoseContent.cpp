#include "Screens/Dungeon/Result/DungeonLoseContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Dungeon/Result/DungeonResultContentBase.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

COMPONENT(DungeonLoseContent)
FIELDS_IN(DungeonLoseContent, DungeonResultContentBase, _buttonGacha, _buttonIdol, _buttonReinforce,
          _buttonShop)
REGISTER TemplateAddress(DungeonLoseContent::Address, "DungeonLoseContent");

void DungeonLoseContent::SetupOwnParts() {
  const std::pair<Ptr<Button>, ScreenName> shortcuts[] = {{_buttonGacha, ScreenName::Gacha},
                                                          {_buttonIdol, ScreenName::Unit},
                                                          {_buttonReinforce, ScreenName::UnitRankUp},
                                                          {_buttonShop, ScreenName::Market}};
  for (auto& [button, screen] : shortcuts)
    button->OnlyOnClick(this,
                        [screen] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(screen); });
}
