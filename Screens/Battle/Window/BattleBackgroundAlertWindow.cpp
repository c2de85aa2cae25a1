#include "Screens/Battle/Window/BattleBackgroundAlertWindow.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(BattleBackgroundAlertWindow)
FIELDS_IN(BattleBackgroundAlertWindow, VantorWindow, _txtTitle, _txtMessage, _txtStageTitleTop,
          _txtStageTitleBottom, _btnYes, _btnNo, _btnBackToLive)

static Ptr<WindowManager> Windows() { return World::current->First<WindowManager>(); }

auto BattleBackgroundAlertWindow::OpenAsync(Ptr<BattleManager> battle) -> Task<ResultType> {
  auto& stage = battle->StageStatus();
  auto window = co_await ShowWindow<BattleBackgroundAlertWindow>
                    .In(LayerName::OVERLAY)(stage.StageTitleTop, stage.StageTitleBottom)
                    .With(battle->token());
  co_return window ? window->Result : ResultType::CANCEL;
}

void BattleBackgroundAlertWindow::Init(std::string titleTop, std::string titleBottom) {
  _txtStageTitleTop->text = titleTop;
  _txtStageTitleBottom->text = titleBottom;
  _btnYes->clicked.Add(this, &BattleBackgroundAlertWindow::OnYes);
  _btnNo->clicked.Add(this, [this] { Close(); });
  _btnBackToLive->clicked.Add(this, [this] {
    Result = ResultType::BACK_TO_LIVE;
    Close();
  });
}
Task<> BattleBackgroundAlertWindow::OnYes() {
  if (!co_await AskYesNo({.Title = "確認", .Message = MESSAGE_ABORT}, LayerName::OVERLAY).With(token()))
    co_return;
  Result = ResultType::CLOSE_LIVE;
  Close();
}

Task<> BattleBackgroundAlertWindow::BackToLive() {
  if (auto windows = Windows()) co_await windows->CloseAllWindow();
  auto launcher = BattleLauncher::Inst();
  if (!launcher || co_await launcher->TryOpenResultAsBackground()) co_return;
  co_await BattleSeries::BackToLive(ScreenName::PartyEdit);
}
