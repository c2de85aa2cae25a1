#include "Screens/AccountLink/AccountLinkWindows.h"

#include <charconv>

#include "Engine/Device/Device.h"
#include "Engine/Ui/Make.h"
#include "Screens/Home/PlayerInfo/FavoriteIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(AccountLinkDescriptionWindow)
FIELDS_IN(AccountLinkDescriptionWindow, VantorWindow, _btnOk)
COMPONENT(AccountLinkAuthenticationWindow)
FIELDS_IN(AccountLinkAuthenticationWindow, VantorWindow, _inputUserID, _inputPassword, _btnAuth)
COMPONENT(AccountLinkServerUserStatusListUI)
COMPONENT(AccountLinkConfirmWindow)
FIELDS_IN(AccountLinkConfirmWindow, VantorWindow, _txtAccountID, _serverUserStatusListUI, _btnOK)
COMPONENT(AccountLinkRegisterCompleteWindow)
FIELDS_IN(AccountLinkRegisterCompleteWindow, VantorWindow, _txtAuthID, _txtPasswd, _btnOK, _btnCopyAuthId)

static constexpr const char* PRODUCT_NAME = "VANTOR X";
static constexpr const char* WRONG_INPUT = "連携IDまたは連携パスワードが間違っています";

void AccountLinkDescriptionWindow::OnCreate() {
  _btnOk->OnlyOnClick(this, [this] { Close(); });
}

// ---------------------------------------------------------------- id and password
static std::optional<int64_t> NumberIn(std::string text) {
  const auto from = text.find_first_not_of(" \t\n"), to = text.find_last_not_of(" \t\n");
  if (from == text.npos) return {};
  text = text.substr(from, to - from + 1);
  if (text[0] == '+') text.erase(0, 1);
  int64_t number = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return {};
  return number;
}
void AccountLinkAuthenticationWindow::OnCreate() {
  _inputUserID->placeholder->text = "連携IDを入力";
  _inputPassword->placeholder->text = "連携パスワードを入力";
  _inputPassword->password = true;
  _btnAuth->OnlyOnClick(this, &AccountLinkAuthenticationWindow::AuthenticatePassword);
}
void AccountLinkAuthenticationWindow::TellInputError(std::string message) {
  MessageWindow::Create("入力エラー", std::move(message), [me = Ptr<AccountLinkAuthenticationWindow>(this)] {
    if (me) me->_btnAuth->interactable = true;
  });
}
Task<> AccountLinkAuthenticationWindow::AuthenticatePassword() {
  _btnAuth->interactable = false;
  const auto id = NumberIn(_inputUserID->text());
  const std::string pass = _inputPassword->text();
  if (!id || pass.empty()) co_return TellInputError(WRONG_INPUT);
  auto reply = co_await Common::Inst()->NetManager->LoadAsync(
      "AccountLink", "authPass", {{"auth_id", *id}, {"pass", pass}}, token(),
      {this, [this](const NetManager::ResultInfo& result) { return HandleErrorAccountLink(result.Code); }});
  AccountUserServerDic players;
  for (auto& user : reply.GetNestResultList("account_user_list")) {
    const int server = user.GetValue<int>("server_id");
    if (server < 1) continue;
    UserAccount::UserServerData player{.UserID = user.GetValue<int64_t>("user_id"),
                                       .UserName = user.GetValue<std::string>("name"),
                                       .UserLevel = user.GetValue<int>("level")};
    Fill(player.IconData, user.GetNestResult("icon"));
    players.Set(server, std::move(player));
  }
  _btnAuth->interactable = true;
  if (players.empty()) co_return;
  AccountLinkConfirmWindow::Create(*id, pass, std::move(players));
  Close();
}
bool AccountLinkAuthenticationWindow::HandleErrorAccountLink(ResultCode code) {
  static const std::map<ResultCode, const char*> messages = {
      {ResultCode::ACCOUNT_LINK_PASS_INPUT_FAILED, WRONG_INPUT},
      {ResultCode::ACCOUNT_LINK_OVER_TAKE_COUNT_FAILED,
       "試行回数が上限に達しました\nしばらくしてからもう一度お試しいただくか、\nパスワードを再発行してくださ"
       "い"},
      {ResultCode::ACCOUNT_LINK_ALREADY_LINKED,
       "既にVuvirアカウントと連携しているため、\n他のVuvirアカウントの引継を行うことができません"},
      {ResultCode::ACCOUNT_LINK_SAME_ACCOUNT, "同じアカウントに連携することはできません"},
      {ResultCode::ACCOUNT_LINK_PLATFORM_BAN,
       "ご利用の端末では連携することができません\niOS端末でアカウント削除を行ったアカウントは、\niOS端末と連"
       "携できません"}};
  auto message = messages.find(code);
  if (message == messages.end()) {
    _btnAuth->interactable = true;
    return false;
  }
  TellInputError(message->second);
  return true;
}

// ---------------------------------------------------------------- the account's players
void AccountLinkServerUserStatusListUI::Build(const std::string&) {
  auto list = object()->GetOrAdd<Flow>();
  list->spacing = {0, 12};
}
void AccountLinkServerUserStatusListUI::Init(const AccountUserServerDic& accountUserServerDic) {
  object()->DestroyChildren();
  for (auto& [server, player] : accountUserServerDic) {
    auto row = Make::Line("User", object(), Direction::ROW, 18, Sides::Of(24, 12));
    row->object()->Add<Image>()->look = Make::CardLook();
    auto text = [&](const char* name, std::string words, float width, Color color) {
      auto label = Make::Text(name, row->object(), std::move(words),
                              {.size = 28, .weight = Weight::BOLD, .color = color});
      label->element()->least.x = width;
    };
    text("text_server", Format("S{0}", server), 70, Palette::PINK);
    auto icon = FavoriteIcon::Create(row->object());
    auto& look = player.IconData;
    icon->Init(look.favorite_unit_id, look.favorite_frame_id, look.extra_frame_id, look.favorite_skin_id);
    text("UserName", player.UserName, 200, Palette::DEEP);
    text("UserLevel", Format("Lv. {0}", player.UserLevel), 100, Palette::DEEP);
    text("UserID", Format("ID {0}", player.UserID), 200, Palette::INK);
  }
}

void AccountLinkConfirmWindow::Create(int64_t accountID, std::string pass,
                                      AccountUserServerDic accountUserServerDic) {
  Common::Inst()->WindowManager->Open<AccountLinkConfirmWindow>(
      LayerName::MAIN, WindowName::ACCOUNT_LINK_CONFIRM,
      [=](Ptr<AccountLinkConfirmWindow> w) { w->InitWindow(accountID, pass, accountUserServerDic); });
}
void AccountLinkConfirmWindow::InitWindow(int64_t accountID, std::string pass,
                                          const AccountUserServerDic& accountUserServerDic) {
  _txtAccountID->text = std::to_string(accountID);
  _serverUserStatusListUI->Init(accountUserServerDic);
  _btnOK->OnlyOnClick(this, [this, accountID, pass] { return LinkAccount(accountID, pass); });
}
Task<> AccountLinkConfirmWindow::LinkAccount(int64_t accountID, std::string pass) {
  auto reply = co_await Common::Inst()->NetManager->LoadAsync(
      "AccountLink", "linkAccount", {{"auth_id", accountID}, {"pass", pass}}, token());
  if (reply.GetValue<int>("IsSuccess") != 1) co_return;
  MessageWindow::Create(
      "データ連携", Format("ゲームデータの連携が完了しました。\n引き続き{0}をお楽しみください", PRODUCT_NAME),
      [] { Common::Inst()->ResetApp(); });
  Close();
}

// ---------------------------------------------------------------- on the old device
void AccountLinkRegisterCompleteWindow::Create(APIResult result, int lengthPasswd) {
  Common::Inst()->WindowManager->Open<AccountLinkRegisterCompleteWindow>(
      LayerName::MAIN, WindowName::ACCOUNT_LINK_REGISTER_COMPLETE,
      [=](Ptr<AccountLinkRegisterCompleteWindow> w) { w->InitWindow(result, lengthPasswd); });
}
void AccountLinkRegisterCompleteWindow::OnCreate() {
  _btnCopyAuthId->object()->SetActive(true);
  _btnCopyAuthId->clicked.Add(this, &AccountLinkRegisterCompleteWindow::OnCopyAuthId);
}
void AccountLinkRegisterCompleteWindow::InitWindow(const APIResult& result, int lengthPasswd) {
  _txtAuthID->text = result.GetValue<std::string>("auth_id");
  _txtPasswd->text.clear();
  for (int i = 0; i < lengthPasswd; ++i) _txtPasswd->text += "＊";
  _btnOK->OnlyOnClick(this, [this] { Close(); });
}
void AccountLinkRegisterCompleteWindow::OnCopyAuthId() {
  Device::SetClipboard(_txtAuthID->text);
  MiniMessageWindow::Create("連携IDをクリップボードにコピーしました");
}
