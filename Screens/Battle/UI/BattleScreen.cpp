#include "Screens/Battle/UI/BattleScreen.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/UI/BattleUIManager.h"

static const ScreenKind<BattleScreen> kind("Battle");

void BattleScreen::OnCreate() { BattleUIManager::Make(object()); }
void BattleScreen::OnDestroy() {
  if (auto launcher = BattleLauncher::Inst()) launcher->CleanScreenInstanceAsync().Forget();
}
