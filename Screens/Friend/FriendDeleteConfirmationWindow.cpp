#include "Screens/Friend/FriendDeleteConfirmationWindow.h"

#include "Screens/Friend/FriendAPI.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;

COMPONENT(FriendDeleteConfirmationWindow)
FIELDS_IN(FriendDeleteConfirmationWindow, VantorWindow, _objDelete, _objBlock, _checkBlock, _btnExecute,
          _btnCancel)

void FriendDeleteConfirmationWindow::Init(int64_t userId, Action<> onDone, Status status) {
  const bool isBlock = status == Status::BLACKLIST;
  _objBlock->SetActive(isBlock);
  _objDelete->SetActive(!isBlock);
  _btnExecute->interactable = !isBlock;
  _checkBlock->changed.Add(this, [this](bool isOn) { _btnExecute->interactable = isOn; });
  _btnCancel->OnlyOnClick(this, [this] { Close(); });
  _btnExecute->OnlyOnClick(this, [=, this] {
    (isBlock ? Block(userId, onDone) : Delete(userId, onDone)).Forget();
    if (isBlock) Close();
  });
}
Task<> FriendDeleteConfirmationWindow::Delete(int64_t userId, Action<> onDone) {
  co_await FriendAPI::Request("deleteFriendRequest",
                              {{"target_id", userId}, {"status", FriendConst::State::DELETE}});
  onDone();
  Close();
  Tell("削除しました");
}
Task<> FriendDeleteConfirmationWindow::Block(int64_t userId, Action<> onDone) {
  co_await FriendAPI::Request("addBlackList", {{"target_id", userId}});
  onDone();
  Tell("プレイヤーをブロックしました");
}
