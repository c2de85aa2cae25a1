#include "Screens/Friend/FriendBattleResultLoseContent.h"

#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(FriendBattleResultLoseContent)
FIELDS_IN(FriendBattleResultLoseContent, FriendBattleResultContentBase, _buttonGacha, _buttonIdol,
          _buttonReinforce, _buttonShop)

void FriendBattleResultLoseContent::Setup(ScreenName returnScreen) {
  FriendBattleResultContentBase::Setup(returnScreen);
  for (auto [button, screen] : {std::pair{_buttonGacha, ScreenName::Gacha},
                                {_buttonIdol, ScreenName::Unit},
                                {_buttonReinforce, ScreenName::UnitRankUp},
                                {_buttonShop, ScreenName::Market}})
    button->OnlyOnClick(this,
                        [screen] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(screen); });
}
