#include "Screens/SystemMenu/AccountDeleteConfirmWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(AccountDeleteConfirmWindow)

static constexpr float SECONDS_BEFORE_ANSWER = .5f;

Task<> AccountDeleteConfirmWindow::LoadPlayers() {
  ShowPlayers();
  co_await Seconds(SECONDS_BEFORE_ANSWER, Clock::UNSCALED, token());
}
void AccountDeleteConfirmWindow::OnYes() {
  auto onDeleted = [window = Ptr<VantorWindow>(this)] {
    Common::Inst()->DeleteAppData();  // so that nobody saves the settings again
    Common::Inst()->Shutdown();
    Tell("アカウント削除",
         "アカウントを削除しました\n初めからプレイする場合はアプリを起動しなおしてください");
    if (window) window->Close();
  };
  Common::Inst()->DeleteAccount(true, onDeleted).Forget();
}
