#include "Screens/AccountLink/AccountLinkConfirmWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(AccountLinkConfirmWindow)
FIELDS_IN(AccountLinkConfirmWindow, VantorWindow, _txtAccountID, _serverUserStatusListUI, _btnOK)

static constexpr const char* PRODUCT_NAME = "HALCYON ROSTER";

void AccountLinkConfirmWindow::Init(int64_t accountID, std::string pass,
                                    const AccountUserServerDic& accountUserServerDic) {
  _txtAccountID->text = std::to_string(accountID);
  _serverUserStatusListUI->Init(accountUserServerDic);
  _btnOK->OnlyOnClick(this, [this, accountID, pass] { return LinkAccount(accountID, pass); });
}

// Without the window's token: once the account has moved, the game must start anew in any case.
Task<> AccountLinkConfirmWindow::LinkAccount(int64_t accountID, std::string pass) {
  auto reply =
      co_await Server::Change("AccountLink", "linkAccount", {{"auth_id", accountID}, {"pass", pass}});
  if (reply.GetValue<int>("IsSuccess") != 1) co_return;
  Tell("データ連携",
       Format("ゲームデータの連携が完了しました。\n引き続き{0}をお楽しみください", PRODUCT_NAME))
      .Then([] { Common::Inst()->ResetApp(); });
  if (!destroyed()) Close();
}
