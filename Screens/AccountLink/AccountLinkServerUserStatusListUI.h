// Lists the players that an account has, one for each game server.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserAccount.h"

using AccountUserServerDic = Engine::Map<int, UserAccount::UserServerData>;  // by server

class AccountLinkServerUserStatusListUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const AccountUserServerDic& accountUserServerDic);

 private:
  Engine::Ptr<Engine::SceneObject> _templateServerUserStatus, _itemListRoot;
};
