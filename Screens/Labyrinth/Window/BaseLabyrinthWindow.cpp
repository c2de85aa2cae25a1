/*
 * Drives the one button of a cell's window. Init stores the callbacks before it calls the derived
 * Show, which passes the cell to SetCell to fill the texts and bind the button. OnExecute then
 * reads the stored _stage and picks Execute or Proceed.
 */
#include "Screens/Labyrinth/Window/BaseLabyrinthWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"

using namespace Engine;
using namespace LabyrinthConst;

FIELDS_IN(BaseLabyrinthWindow, VantorWindow, _proceedButton, _title, _detail, _proceedButtonText, _outOfReach)

void BaseLabyrinthWindow::Init(const UserLabyrinthStage& stage, Action<> onMove, Action<> onExecuted) {
  _onMove = std::move(onMove);
  _onExecuted = std::move(onExecuted);
  Show(stage);
}
void BaseLabyrinthWindow::OnOpenCompleted() { LabyrinthAPI::AnnounceWindow(Get<ILabyrinthWindowControl>()); }
void BaseLabyrinthWindow::SetCell(const UserLabyrinthStage& stage, const char* executeLabel) {
  auto api = LabyrinthAPI::Inst();
  _stage = stage;
  if (auto* about = api->GetCellData(EventType(stage.event_type))) {
    _title->text = about->window_title;
    _detail->text = about->detail;
  }
  // When the event cannot be done from here, the button keeps the text it had.
  if (api->CanExecute(stage)) _proceedButtonText->text = executeLabel;
  _proceedButton->interactable = api->CanExecute(stage) || api->CanProceedTo(stage);
  _outOfReach->SetActive(!_proceedButton->interactable);
  _proceedButton->OnlyOnClick(this, [this] { return OnExecute(false); });
}
Task<> BaseLabyrinthWindow::OnExecute(bool isAuto) {
  auto api = LabyrinthAPI::Inst();
  const bool isHere = api->CanExecute(_stage);
  // Automatic progress comes here without the button, so its interactable flag is no barrier and
  // the conditions are checked again.
  if (_isActing || IsCloseCalled() || !(isHere || api->CanProceedTo(_stage))) co_return;
  _isActing = true;
  _isAuto = isAuto;
  // Resets the flag also when the action throws; Close is then skipped and the button can be
  // pressed again.
  Finally ended([this] { _isActing = false; });
  co_await (isHere ? Execute() : Proceed());
  Close();
}
Task<> BaseLabyrinthWindow::Proceed() {
  co_await LabyrinthAPI::Inst()->ProceedToNextEventCellAsync(_stage.event_cell_id);
  _onMove();
}
