// Asks before a friend is removed or a player is blocked, and does it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class FriendDeleteConfirmationWindow : public VantorWindow {
 public:
  HAS_FIELDS
  enum class Status { FRIEND_DELETE, BLACKLIST };
  static void Create(int64_t userId, Engine::Action<> onClick,
                     Status status);  // `onClick` hears of a success

 private:
  void Show(int64_t userId, Engine::Action<> onClick, Status status);
  Engine::Task<> Execute(int64_t userId, Engine::Action<> onClick, Status status);

  Engine::Ptr<Engine::SceneObject> _objDelete, _objBlock;
  Engine::Ptr<Engine::Toggle> _checkBlock;
  Engine::Ptr<Engine::Button> _btnExecute, _btnCancel;
};
