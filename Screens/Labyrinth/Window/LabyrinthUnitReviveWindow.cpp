#include "Screens/Labyrinth/Window/LabyrinthUnitReviveWindow.h"

#include "Screens/Labyrinth/Window/LabyrinthResultConfirmHealUnitWindow.h"

using namespace Engine;

COMPONENT(LabyrinthUnitReviveWindow)

Task<> LabyrinthUnitReviveWindow::Apply() {
  _revival = co_await LabyrinthAPI::Inst()->ApplyRevivalEventAsync();
}
Task<> LabyrinthUnitReviveWindow::ShowResult() {
  return LabyrinthResultConfirmHealUnitWindow::Show(_revival.ReviveEvent, _revival.Unit, _isAuto);
}
