#include "Screens/Battle/UI/BattleScreen.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

static const ScreenTemplate<BattleScreen> battle(ScreenName::Battle);

void BattleScreen::OnCreate() {
  BattleUIManager::Make(object());
  if (auto hub = Common::Inst()) {
    if (auto menu = hub->GlobalMenu()) menu->SlideOutUI();
    if (auto footer = hub->GlobalFooter()) footer->SlideOutUI();
  }
}
void BattleScreen::OnDestroy() {
  if (auto launcher = BattleLauncher::Inst()) launcher->CleanScreenInstanceAsync().Forget();
}
