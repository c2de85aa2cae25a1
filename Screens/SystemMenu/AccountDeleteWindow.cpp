#include "Screens/SystemMenu/AccountDeleteWindow.h"

#include "Screens/AccountLink/AccountLinkServerUserStatusListUI.h"
#include "Screens/SystemMenu/AccountDeleteConfirmWindow.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(AccountDeleteWindow)
FIELDS_IN(AccountDeleteWindow, VantorWindow, _serverUserStatusListUI, _buttonYes, _buttonNo)

Task<> AccountDeleteWindow::Begin() {
  _buttonNo->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [this] { OnYes(); });
  _buttonYes->interactable = _buttonNo->interactable = false;
  Finally enable([yes = _buttonYes, no = _buttonNo] {
    if (yes && no) yes->interactable = no->interactable = true;
  });
  co_await LoadPlayers();
}
Task<> AccountDeleteWindow::LoadPlayers() {
  const auto hub = Common::Inst();
  if (!co_await UnlessDropped(hub->AccountManager->LoadData(hub->NetManager), token())) co_return Close();
  ShowPlayers();
}
void AccountDeleteWindow::ShowPlayers() {
  _serverUserStatusListUI->Init(Common::Inst()->AccountManager->AccountDataList);
}
void AccountDeleteWindow::OnYes() { ShowWindow<AccountDeleteConfirmWindow>(); }
