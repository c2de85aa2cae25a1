#include "Screens/Labyrinth/Window/LabyrinthUnitReviveWindow.h"

#include "Screens/Labyrinth/Window/LabyrinthResultConfirmHealUnitWindow.h"

using namespace Engine;

COMPONENT(LabyrinthUnitReviveWindow)

Task<> LabyrinthUnitReviveWindow::Apply() {
  _revival = co_await LabyrinthAPI::Inst()->ApplyRevivalEventAsync();
}
Task<> LabyrinthUnitReviveWindow::ShowResult() {
  using Result = LabyrinthResultConfirmHealUnitWindow;
  if (_revival.ReviveEvent == Result::RESULT_HEALED || _revival.ReviveEvent == Result::RESULT_REVIVED)
    co_await ShowWindow<Result>(_revival.ReviveEvent, _revival.Unit, _isAuto);
}
