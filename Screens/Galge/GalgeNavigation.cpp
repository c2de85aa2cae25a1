/*
 * Slides the global menu out with its footer, sets the title bar and the help button, and asks
 * before a reset.
 */
#include "Screens/Galge/GalgeNavigation.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;

void GalgeNavigation::ClearFrame() { Common::Inst()->GlobalMenu()->SlideOutWithFooter(); }
void GalgeNavigation::SetupGlobalButtons() {
  Common::Inst()->ShowPanelTitleView("メモリアルストーリー", HeaderColorMode::FIELD);
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("Galge"); });
}
// Resets nothing itself; the caller awaits the answer and acts on it.
Showing<bool> GalgeNavigation::ConfirmReset() {
  return AskYesNo({.Title = "確認",
                   .Message = "メモリアルストーリーのプレイ状況をリセットします。\nよろしいですか？",
                   .YesButtonText = "リセット"});
}
