// One row of the list of servers: its name, and the account's player on it.
#pragma once
#include "Scripts/Common/UserData/UserFriend.h"
#include "Scripts/Common/Window/VantorWindow.h"

class FavoriteIcon;

class ServerSelectItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int serverID, std::string name, bool isNew, bool hasUser, bool isUseServer,
            std::function<void(int)> onSelectServer);
  void SetUserData(int level, const std::string& userName, const UserFriendParts* iconData);

 private:
  Engine::Ptr<Engine::Label> _serverText;
  Engine::Ptr<Engine::Button> _selectButton;
  Engine::Ptr<Engine::Image> _selectBg;
  Engine::Ptr<Engine::SceneObject> _new, _use;
  Engine::Ptr<FavoriteIcon> _icon;
  Engine::Ptr<Engine::Label> _userNameText, _userLevelText, _textStart;
};
