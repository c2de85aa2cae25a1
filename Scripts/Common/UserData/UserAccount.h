// The account and its players: one on each game server on which it has begun.
#pragma once
#include "Engine/Core/Scene.h"
#include "Scripts/Common/Network/APIResult.h"

struct UserFriendParts;

class UserAccount : public Engine::Object {
 public:
  struct UserServerData {  // one player
    int64_t UserID = 0;
    std::string UserName;
    int UserLevel = 0;
    std::shared_ptr<UserFriendParts> IconData;
  };
  int64_t AccountID = 0;
  int UseServerID = 0;  // 0: none chosen yet
  int MaxServerID = 1;
  bool HasPaymentData = false;
  Engine::Map<int, UserServerData> AccountDataList;  // by server

  Engine::Task<> LoadData();
  Engine::Task<> CreateNewUser();  // nothing to do when a server is chosen
  // `OnEnd` runs once the server has agreed.
  Engine::Task<> ChangeServer(int serverID, std::function<void()> OnEnd = {});
  void OnLoad(const APIResult& reply);
  void OnUpdateUseSlot(const APIResult& reply);
  void SetAccountID(int64_t accountID) { AccountID = accountID; }
  int64_t CurrentUserID() const;  // 0 without a player
  std::string GetServerNameAndPrefix(int serverId) const;  // of the one in use for a negative id

 private:
  Engine::Task<> SelectServer(int serverID);
  void ReadPlayers(const APIResult& reply);
};
