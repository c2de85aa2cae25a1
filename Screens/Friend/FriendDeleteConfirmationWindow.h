// Asks before a friend is removed or a player is blocked, and does it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class FriendDeleteConfirmationWindow : public VantorWindow {
 public:
  HAS_FIELDS
  enum class Status { FRIEND_DELETE, BLACKLIST };
  void Init(int64_t userId, Engine::Action<> onDone, Status status);

 private:
  Engine::Task<> Delete(int64_t userId, Engine::Action<> onDone);
  static Engine::Task<> Block(int64_t userId, Engine::Action<> onDone);  // outlives the window

  Engine::Ptr<Engine::SceneObject> _objDelete, _objBlock;
  Engine::Ptr<Engine::Toggle> _checkBlock;
  Engine::Ptr<Engine::Button> _btnExecute, _btnCancel;
};
