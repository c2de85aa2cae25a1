/*
 * Opens the check window for the whole pass, with the pass name and its points filled into the
 * message. Nothing is claimed here; the caller's action is passed on to the window for that.
 */
#include "Screens/EventScenario/Pass/EventScenarioGiftPackAllRewardCheckWindow.h"

#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(EventScenarioGiftPackAllRewardCheckWindow)

void EventScenarioGiftPackAllRewardCheckWindow::Create(const MstGiftPack& pass, OnGet onGetAction) {
  ShowWindow<EventScenarioGiftPackAllRewardCheckWindow>(
      pass, Format(TEXT_MESSAGE, pass.name, pass.GetRewardDetailData().point), onGetAction);
}
