#include "Screens/Friend/FriendDeleteConfirmationWindow.h"

#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/OpenWindow.h"

using namespace Engine;

COMPONENT(FriendDeleteConfirmationWindow)
FIELDS_IN(FriendDeleteConfirmationWindow, VantorWindow, _objDelete, _objBlock, _checkBlock, _btnExecute,
          _btnCancel)

void FriendDeleteConfirmationWindow::Create(int64_t userId, Action<> onClick, Status status) {
  OpenWindow<FriendDeleteConfirmationWindow>(WindowName::FRIEND_DELETE_CONFIRMATION,
                                             [=](auto window) { window->Show(userId, onClick, status); });
}
void FriendDeleteConfirmationWindow::Show(int64_t userId, Action<> onClick, Status status) {
  const bool isBlock = status == Status::BLACKLIST;
  _objBlock->SetActive(isBlock);
  _objDelete->SetActive(!isBlock);
  _btnExecute->interactable = !isBlock;
  _checkBlock->changed.Add(this, [this](bool isOn) { _btnExecute->interactable = isOn; });
  _btnExecute->OnlyOnClick(this, [=, this] { return Execute(userId, onClick, status); });
  _btnCancel->OnlyOnClick(this, [this] { Close(); });
}
Task<> FriendDeleteConfirmationWindow::Execute(int64_t userId, Action<> onClick, Status status) {
  const bool isBlock = status == Status::BLACKLIST;
  NetManager::Parameters parameters{{"target_id", userId}};
  if (!isBlock) parameters["status"] = 1;
  auto reply = co_await Common::Inst()->NetManager->LoadAsync(
      "Friend", isBlock ? "addBlackList" : "deleteFriendRequest", parameters, token());
  UserData::Inst().UpdateData(reply);
  onClick();
  Close();
  MiniMessageWindow::Create(isBlock ? "プレイヤーをブロックしました" : "削除しました");
}
