#include "Screens/Battle/Window/BattleBackgroundAlertWindow.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

COMPONENT(BattleBackgroundAlertWindow)
FIELDS_IN(BattleBackgroundAlertWindow, VantorWindow, _txtTitle, _txtMessage, _txtStageTitleTop,
          _txtStageTitleBottom, _btnYes, _btnNo, _btnBackToLive)

static Ptr<WindowManager> Windows() { return World::current->First<WindowManager>(); }

auto BattleBackgroundAlertWindow::OpenAsync(Ptr<BattleManager> battle) -> Task<ResultType> {
  auto& stage = battle->StageStatus();
  auto result = std::make_shared<ResultType>(ResultType::CANCEL);
  Completion<> closed{battle.get()};
  co_await Windows()->OpenAsync<BattleBackgroundAlertWindow>(
      LayerName::OVERLAY, WindowName::BATTLE_BACKGROUND_ALERT_WINDOW,
      [top = stage.StageTitleTop, bottom = stage.StageTitleBottom](Ptr<BattleBackgroundAlertWindow> w) {
        w->Init(top, bottom);
      },
      [result, closed](Ptr<BattleBackgroundAlertWindow> w) -> Task<> {
        *result = w->Result;
        closed.Set();
        co_return;
      });
  co_await closed;
  co_return *result;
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
  auto window = co_await Windows()->OpenAsync<YesNoWindow>(
      LayerName::OVERLAY, WindowName::YES_NO, [](Ptr<YesNoWindow> w) { w->Init("確認", MESSAGE_ABORT); });
  if (!window || !co_await window->answer) co_return;
  Result = ResultType::CLOSE_LIVE;
  Close();
}

Task<> BattleBackgroundAlertWindow::BackToLive() {
  if (auto windows = Windows()) co_await windows->CloseAllWindow();
  auto launcher = BattleLauncher::Inst();
  if (!launcher || co_await launcher->TryOpenResultAsBackground()) co_return;
  co_await BattleSeries::ReturnToLive(int(ScreenName::PartyEdit));
}
