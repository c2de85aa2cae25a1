/*
 * Links the battle screen to its surroundings: it slides the global menu out on creation and has
 * the launcher clean up on destruction.
 */
#include "Screens/Battle/UI/BattleScreen.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/UI/BattleMenuUI.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

COMPONENT(BattleScreen)
FIELDS_IN(BattleScreen, Component, _ui)
REGISTER ScreenTemplate<BattleScreen>(ScreenName::Battle);

void BattleScreen::OnCreate() {
  auto hub = Common::Inst();
  if (!hub) return;
  if (auto menu = hub->GlobalMenu()) menu->SlideOutWithFooter();
}
void BattleScreen::OnDestroy() {
  if (auto launcher = BattleLauncher::Inst()) launcher->CleanScreenInstanceAsync().Forget();
}
void BattleScreen::OnBackKey() {
  // While the UI is locked the key is ignored; otherwise it presses whichever pause button
  // applies.
  if (!_ui->IsUiLocked()) _ui->BattleMenuUI->PressPause();
}
