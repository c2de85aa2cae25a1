#include "Screens/Tutorial/PlayerNameWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/NGWordCheckAPI.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/UI/InputFieldTextCount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Vuvir/VuvirUserText.h"

using namespace Engine;

COMPONENT(PlayerNameWindow)
FIELDS_IN(PlayerNameWindow, VantorWindow, _textMessage, _subMessage, _inputName, _buttonYes, _buttonClose,
          _textInput)

void PlayerNameWindow::Create(std::string userName, std::function<void()> onSaveName, bool isShowCloseBtn) {
  BackKeyAcceptor::SetEnabled(isShowCloseBtn);
  ShowWindow<PlayerNameWindow>(userName, onSaveName, isShowCloseBtn);
}
void PlayerNameWindow::Init(std::string userName, std::function<void()> onSaveName, bool isShowCloseBtn) {
  _VuvirUserText = object()->Add<VuvirUserText>();
  _VuvirUserText->SdkHandler = Common::Inst()->VuvirNativeSdkHandler;
  _isShowCloseBtn = isShowCloseBtn;
  _subMessage->object()->SetActive(!isShowCloseBtn);
  _textMessage->text =
      isShowCloseBtn ? "変更するニックネームを入力してください" : "ニックネームを入力してください";
  _onSaveName = std::move(onSaveName);
  _textInput->SetInputField(_inputName);
  _inputName->Set(userName);
  _textInput->ChangeTextCount(userName);
  _buttonYes->clicked.Add(this, &PlayerNameWindow::Confirm);
  _buttonClose->object()->SetActive(isShowCloseBtn);
  _buttonClose->clicked.Add(this, [this] { Close(); });
}
void PlayerNameWindow::OnOpenCompleted() { _buttonBackground->interactable = _isShowCloseBtn; }
void PlayerNameWindow::OnDestroy() { BackKeyAcceptor::SetEnabled(true); }  // however it was closed

Task<> PlayerNameWindow::Confirm() {
  if (_isSaving) co_return;
  // The platform refuses characters outside the basic plane.
  const std::string name = WithoutWideCharacters(_inputName->text());
  const int length = LengthOf(name);
  if (length < NAME_LENGTH_MIN)
    co_return void(Tell("エラー", Format("名前を{0}文字以上入力してください", NAME_LENGTH_MIN)));
  if (length > NAME_LENGTH_MAX)
    co_return void(Tell("エラー", Format("名前は{0}文字以内です", NAME_LENGTH_MAX)));
  _isSaving = true;
  Finally done([this] { _isSaving = false; });  // after a failure the player tries again
  if (!co_await NGWordCheckAPI::CheckAsync(true, {name}, token())) {
    _inputName->Set(UserData::Inst().USER_STATUS->name);
    co_return;
  }
  co_await Save(name);
}
Task<> PlayerNameWindow::CheckUserNameNGWord(std::function<void()> resultAction,
                                             std::function<void()> rejectAction) {
  auto reply = co_await Server::Change("Home", "checkUserNameNGWord", {{"user_name", _inputName->text()}})
                   .With(token());
  if (auto& action = reply.GetValue("isNGWord", false) ? rejectAction : resultAction) action();
}
Task<> PlayerNameWindow::Save(std::string name) {
  auto& status = *UserData::Inst().USER_STATUS;
  std::string id;
  try {
    const bool isUpdate = VuvirUserText::IsUpdatableEnv(int(status.name_app_id)) && status.name_text_id != 0;
    id = co_await (isUpdate ? _VuvirUserText->UpdateUserTextAsync(status.name_text_id, name)
                            : _VuvirUserText->CreateUserTextAsync(name));
  } catch (const PlatformError& e) {
    Log::Write(LogType::WARNING, e.what());
  }
  if (id.empty()) co_return void(Tell("エラー", "名前を登録できませんでした\nもう一度お試しください"));
  co_await SetUserName(id);
}
Task<> PlayerNameWindow::SetUserName(std::string textID) {
  auto reply = co_await Server::Change("Home", "setUserName", {{"text_id", textID}}).With(token());
  BackKeyAcceptor::SetEnabled(true);
  Close();
  if (auto name = reply.GetValue<std::string>("Name"); !name.empty())
    UserData::Inst().USER_STATUS->name = name;
  if (_onSaveName) _onSaveName();
}
