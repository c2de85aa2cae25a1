/*
 * Confirms a warp: a press and automatic progress both end in OnWarp, which runs the opener's
 * action and closes. SetMoveEvent must therefore be called before either can happen.
 */
#include "Screens/Labyrinth/Window/LabyrinthNormalWarpWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"

using namespace Engine;
using namespace LabyrinthConst;

COMPONENT(LabyrinthNormalWarpWindow)
FIELDS_IN(LabyrinthNormalWarpWindow, VantorWindow, _proceedButton, _title, _detail)

void LabyrinthNormalWarpWindow::Initialize() {
  _proceedButton->OnlyOnClick(this, &LabyrinthNormalWarpWindow::OnWarp);
  if (auto* about = LabyrinthAPI::Inst()->GetCellData(EventType::WARP_NORMAL)) {
    _title->text = about->window_title;
    _detail->text = about->detail;
  }
}
void LabyrinthNormalWarpWindow::OnOpenCompleted() {
  LabyrinthAPI::AnnounceWindow(Get<ILabyrinthWindowControl>());
}
void LabyrinthNormalWarpWindow::OnWarp() {
  // Once Close has been called, a second press or a late automatic step does not run the action
  // again.
  if (IsCloseCalled()) return;
  _onClick();
  Close();
}
