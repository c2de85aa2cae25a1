#include "Screens/Labyrinth/AutoProgress/LabyrinthAutoProgressConfirmWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;
using namespace LabyrinthConst;

COMPONENT(LabyrinthAutoProgressConfirmWindow)
FIELDS_IN(LabyrinthAutoProgressConfirmWindow, VantorWindow, _executeButton, _editPartyButton, _healSlider,
          _healValueText, _modeTabs)

static constexpr float HEAL_STEPS = 10, FIRST_HEAL_STEP = 5;

void LabyrinthAutoProgressConfirmWindow::Init(Action<LabyrinthAutoProgressConfigData> onExecuteProcess) {
  _onExecuteProcess = std::move(onExecuteProcess);
  _executeButton->OnlyOnClick(this, &LabyrinthAutoProgressConfirmWindow::OnExecute);
  _editPartyButton->OnlyOnClick(this, &LabyrinthAutoProgressConfirmWindow::OnEditParty);
  _healSlider->changed.Add(
      this, [this](float step) { _healValueText->text = Format("{0}", int(step * 100 / HEAL_STEPS)); });
  _healSlider->SetRange(0, HEAL_STEPS);
  _healSlider->Set(FIRST_HEAL_STEP);
}
void LabyrinthAutoProgressConfirmWindow::OnExecute() {
  auto api = LabyrinthAPI::Inst();
  if (!api->IsEditParty) return void(Tell("1人以上アイドルを編成してください"));
  if (api->IsEditFullParty()) return PlayAutoProgress();
  AskYesNo({.Title = "確認",
            .Message = "アイドルが5人編成されていません\nこのまま自動進行を開始してよろしいですか？"})
      .IfYes(this, &LabyrinthAutoProgressConfirmWindow::PlayAutoProgress);
}
void LabyrinthAutoProgressConfirmWindow::PlayAutoProgress() {
  if (IsCloseCalled()) return;
  Close();
  _onExecuteProcess({AutoProgressMode(FIRST_SELECT_MODE + _modeTabs->CurrentTabIndex()),
                     TowardZero(_healSlider->value() / HEAL_STEPS * FULL_HP)});
}
Task<> LabyrinthAutoProgressConfirmWindow::OnEditParty() {
  const auto api = LabyrinthAPI::Inst();
  co_await api->StartEditParty({this, [this] { object()->SetActive(true); }}).With(token());
  // It lies above the party's page, and hides the map until that is seen.
  const auto fade = Common::Inst()->Fade;
  co_await Until([fade] { return !fade->IsTouchGuardArea(FadeController::FLAG_TOUCH_GUARD_SELF); }, token());
  if (api && api->IsPlayBattle) object()->SetActive(false);  // else the player has left that page already
}
