// The profile of any player.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PlayerInfoPanel;
class ProfileFriendButtons;
class PlayerInfoWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Only the own profile can be edited.
  void Init(int64_t userID, Engine::Action<> onFriendBlock = {}, Engine::Action<> onFriendDelete = {},
            Engine::Action<> onFriendRequest = {}, bool canEdit = false);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<PlayerInfoPanel> _playerInfo;
  Engine::Ptr<ProfileFriendButtons> _friendButtons;
  Engine::Ptr<Engine::SceneObject> _ownButtons;
  Engine::Ptr<Engine::Button> _btnClose;
  int64_t _userID = 0;
  bool _canEdit = false;
};
