#include "Screens/Labyrinth/Window/LabyrinthWarpSelectWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UI/DisabledButtons.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserContentRelease.h"

using namespace Engine;
using namespace LabyrinthConst;

COMPONENT(LabyrinthWarpSelectWindow)
FIELDS_IN(LabyrinthWarpSelectWindow, VantorWindow, _normalButton, _hardButton, _hardLock, _hardLockText)

static constexpr int CONTENT_HARD = int(AppConstData::ContentRelease::ContentID::CONTENT_ID_LABYRINTH_HARD);

void LabyrinthWarpSelectWindow::Init(Action<> onMove) {
  _onMove = std::move(onMove);
  _normalButton->OnlyOnClick(this, [this] { return OnWarp(DifficultyMode::NORMAL); });
  _hardButton->OnlyOnClick(this, [this] {
    if (ContentLock::Admit(CONTENT_HARD)) OnWarp(DifficultyMode::HARD).Forget();
  });
  _hardLock->SetActive(!ContentLock::IsOpen(CONTENT_HARD));
  _hardLockText->text = UserContentRelease::GetConditionContentRelease(CONTENT_HARD);
}
void LabyrinthWarpSelectWindow::OnOpenCompleted() {
  LabyrinthAPI::AnnounceWindow(Get<ILabyrinthWindowControl>());
}
void LabyrinthWarpSelectWindow::ExecuteAutoProcess() {
  (ContentLock::IsOpen(CONTENT_HARD) ? _hardButton : _normalButton)->Press();
}
Task<> LabyrinthWarpSelectWindow::OnWarp(DifficultyMode difficulty) {
  if (!_normalButton->interactable || IsCloseCalled()) co_return;
  const DisabledButtons busy{_normalButton, _hardButton};  // the request bars touches, not automatic progress
  co_await LabyrinthAPI::Inst()->ProceedToNextFloorAsync(difficulty);
  _onMove();
  Close();
}
