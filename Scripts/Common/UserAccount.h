// The platform account as the game sees it: one player on each of several servers.
#pragma once
#include "Engine/Core/Task.h"
#include "Engine/Data/Map.h"
#include "Engine/Data/Written.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserFriend.h"

class NetManager;

class UserAccount : public Engine::Object {
 public:
  struct UserServerData {
    int64_t UserID = 0;
    Engine::Written UserName;
    int UserLevel = 0;
    UserFriendParts IconData;
  };
  int64_t AccountID = 0;  // 0 until the login
  int UseServerID = 0;    // 0 = none chosen yet
  int MaxServerID = 1;
  Engine::Map<int, UserServerData> AccountDataList;  // by server
  bool HasPaymentData = false;

  // Each ends as cancelled when its request was dropped.
  Engine::Task<> LoadData(Engine::Ptr<NetManager> net);
  Engine::Task<> CreateNewUser(Engine::Ptr<NetManager> net);  // nothing to do when a server is in use
  Engine::Task<> ChangeServer(Engine::Ptr<NetManager> net, int serverID);

  void OnLoad(const APIResult& reply);
  void OnUpdateUseSlot(const APIResult& reply);
  void SetAccountID(int64_t accountID) { AccountID = accountID; }
  int64_t CurrentUserID() const;                           // 0 without a player on the server in use
  std::string GetServerNameAndPrefix(int serverId) const;  // "S3"; a negative id means the server in use

 private:
  void ReadUserList(const APIResult& reply);
};
