#include "Screens/BattleResult/ResultShortcuts.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

void ResultShortcuts::Init() const {
  for (auto [button, screen] : {std::pair{Gacha, ScreenName::Gacha},
                                {Idol, ScreenName::Unit},
                                {Reinforce, ScreenName::UnitRankUp},
                                {Shop, ShopScreen}})
    button->OnlyOnClick(button.get(), [button, screen, asks = AsksToAbort] {
      const Action<> go(button,
                        [screen] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(screen); });
      asks ? BattleSeries::TryBackWithAbortConfirm(go) : go();
    });
}
