/*
 * Runs a recovery in a fixed order: apply, report, close, show the result.
 */
#include "Screens/Labyrinth/Window/LabyrinthRecoveryWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

void LabyrinthRecoveryWindow::Show(const UserLabyrinthStage& stage) {
  SetCell(stage, LabyrinthConst::Text::EXECUTE);
}
Task<> LabyrinthRecoveryWindow::Execute() {
  auto api = LabyrinthAPI::Inst();
  api->EventHandler.IsAwaitConfirmWindow = _isAuto;
  // Lowers the flag on failure as well, so that automatic progress is not left waiting.
  Finally shown([api] {
    if (api) api->EventHandler.IsAwaitConfirmWindow = false;
  });
  co_await Apply();
  _onExecuted();
  // Closed here because OnExecute would do so only after the result has been shown.
  Close();
  co_await ShowResult();
}
