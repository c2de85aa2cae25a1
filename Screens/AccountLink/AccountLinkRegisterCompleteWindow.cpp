#include "Screens/AccountLink/AccountLinkRegisterCompleteWindow.h"

#include "Engine/Device/Device.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(AccountLinkRegisterCompleteWindow)
FIELDS_IN(AccountLinkRegisterCompleteWindow, VantorWindow, _txtAuthID, _txtPasswd, _btnOK, _btnCopyAuthId)

void AccountLinkRegisterCompleteWindow::Init(const APIResult& result, int lengthPasswd) {
  _txtAuthID->text = result.GetValue<std::string>("auth_id");
  _txtPasswd->text = Join("", std::vector<std::string>(std::max(0, lengthPasswd), "＊"));
  _btnCopyAuthId->OnlyOnClick(this, &AccountLinkRegisterCompleteWindow::OnCopyAuthId);
  _btnOK->OnlyOnClick(this, [this] { Close(); });
}
void AccountLinkRegisterCompleteWindow::OnCopyAuthId() {
  Device::SetClipboard(_txtAuthID->text);
  Tell("連携IDをクリップボードにコピーしました");
}
