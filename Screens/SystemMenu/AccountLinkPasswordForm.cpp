#include "Screens/SystemMenu/AccountLinkPasswordForm.h"

#include "Screens/AccountLink/AccountLinkRegisterCompleteWindow.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(AccountLinkPasswordForm)
FIELDS_IN(AccountLinkPasswordForm, Component, _panelAccountLink1, _panelAccountLink2, _inputPass,
          _inputPassConfirm, _btnBegin, _btnOk)

static const std::map<int, std::string> INPUT_ERRORS{
    {4001, "新パスワードと再入力パスワードが一致しません"},
    {4002, "新パスワードは8文字以上、12文字以内で入力してください"},
    {4003, "半角英字と数字を組み合わせて設定して下さい"}};

void AccountLinkPasswordForm::OnCreate() {
  _btnBegin->OnlyOnClick(this, [this] { ShowForm(true); });
  _btnOk->OnlyOnClick(this, [this] { return RegisterPass(); });
}
void AccountLinkPasswordForm::ShowForm(bool isShown) {
  if (_panelAccountLink1) _panelAccountLink1->SetActive(!isShown);
  if (_panelAccountLink2) _panelAccountLink2->SetActive(isShown);
}
Task<> AccountLinkPasswordForm::RegisterPass() {
  _btnOk->interactable = false;
  Finally enable([button = _btnOk] {
    if (button) button->interactable = true;
  });
  const std::string pass = _inputPass->text();
  auto reply = co_await Server::Change("AccountLink", "registerPass",
                                       {{"pass", pass}, {"pass_confirm", _inputPassConfirm->text()}},
                                       {.onError = HandleErrorAccountLink})
                   .With(token());
  if (reply.GetValue<int>("IsSuccess") == 1)
    ShowWindow<AccountLinkRegisterCompleteWindow>(reply, LengthOf(pass));
}
bool AccountLinkPasswordForm::HandleErrorAccountLink(const NetManager::ResultInfo& result) {
  auto error = INPUT_ERRORS.find(int(result.Code));
  if (error == INPUT_ERRORS.end()) return false;
  Tell("入力エラー", error->second);
  return true;
}
