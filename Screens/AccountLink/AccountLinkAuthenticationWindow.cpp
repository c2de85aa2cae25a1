#include "Screens/AccountLink/AccountLinkAuthenticationWindow.h"

#include "Engine/Data/Number.h"
#include "Screens/AccountLink/AccountLinkConfirmWindow.h"
#include "Screens/AccountLink/AccountLinkDescriptionWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(AccountLinkAuthenticationWindow)
FIELDS_IN(AccountLinkAuthenticationWindow, VantorWindow, _inputUserID, _inputPassword, _btnAuth,
          _btnDescription)

static constexpr const char* WRONG_INPUT = "連携IDまたは連携パスワードが間違っています";

static AccountUserServerDic PlayersIn(const APIResult& reply) {
  AccountUserServerDic players;
  for (auto& user : reply["account_user_list"].Rows()) {
    const int server = user["server_id"].Or(0);
    if (server < 1) continue;
    auto& player = players.Set(server, {.UserID = user["user_id"].Or(int64_t(0)),
                                        .UserName = user["name"].Or(""),
                                        .UserLevel = user["level"].Or(0)});
    user["icon"].Into(player.IconData);
  }
  return players;
}

void AccountLinkAuthenticationWindow::OnStart() {
  _inputPassword->password = true;
  _btnAuth->OnlyOnClick(this, &AccountLinkAuthenticationWindow::AuthenticatePassword);
  _btnDescription->OnlyOnClick(this, [] { ShowWindow<AccountLinkDescriptionWindow>(); });
}

Task<> AccountLinkAuthenticationWindow::AuthenticatePassword() {
  _btnAuth->interactable = false;
  int64_t id = 0;
  const std::string pass = _inputPassword->text();
  if (ParseInteger(_inputUserID->text(), id) != Conversion::OK || pass.empty())
    co_return TellInputError(WRONG_INPUT);

  auto isHandled = [this](const NetManager::ResultInfo& result) {
    return HandleErrorAccountLink(result.Code);
  };
  const auto players =
      PlayersIn(co_await Server::Change("AccountLink", "authPass", {{"auth_id", id}, {"pass", pass}},
                                        {.onError = {this, isHandled}})
                    .With(token()));
  _btnAuth->interactable = true;
  if (players.empty()) co_return;
  ShowWindow<AccountLinkConfirmWindow>(id, pass, players);
  Close();
}

bool AccountLinkAuthenticationWindow::HandleErrorAccountLink(ResultCode code) {
  using enum ResultCode;
  static const Map<ResultCode, const char*> messages = {
      {ACCOUNT_LINK_PASS_INPUT_FAILED, WRONG_INPUT},
      {ACCOUNT_LINK_OVER_TAKE_COUNT_FAILED,
       "試行回数が上限に達しました\n"
       "しばらくしてからもう一度お試しいただくか、\n"
       "パスワードを再発行してください"},
      {ACCOUNT_LINK_ALREADY_LINKED,
       "既にVuvirアカウントと連携しているため、\n"
       "他のVuvirアカウントの引継を行うことができません"},
      {ACCOUNT_LINK_SAME_ACCOUNT, "同じアカウントに連携することはできません"},
      {ACCOUNT_LINK_PLATFORM_BAN,
       "ご利用の端末では連携することができません\n"
       "iOS端末でアカウント削除を行ったアカウントは、\n"
       "iOS端末と連携できません"}};
  const char* message = messages.Get(code);
  if (message)
    TellInputError(message);
  else
    _btnAuth->interactable = true;
  return message;
}
void AccountLinkAuthenticationWindow::TellInputError(std::string message) {
  Tell("入力エラー", std::move(message)).Then([me = Ptr(this)] {
    if (me) me->_btnAuth->interactable = true;
  });
}
