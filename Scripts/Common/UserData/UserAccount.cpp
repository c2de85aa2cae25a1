#include "Scripts/Common/UserData/UserAccount.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserFriend.h"

using namespace Engine;

Task<> UserAccount::LoadData() { OnLoad(co_await Common::Inst()->NetManager->LoadAsync("Index", "account")); }
Task<> UserAccount::SelectServer(int serverID) {
  OnUpdateUseSlot(co_await Common::Inst()->NetManager->LoadAsync("Index", "selectServer",
                                                                 {{"aid", AccountID}, {"svr", serverID}}));
}
Task<> UserAccount::CreateNewUser() {
  if (!UseServerID) co_await SelectServer(0);
}
Task<> UserAccount::ChangeServer(int serverID, std::function<void()> OnEnd) {
  co_await SelectServer(serverID);
  if (OnEnd) OnEnd();
}
void UserAccount::OnLoad(const APIResult& reply) {
  AccountID = reply.GetValue<int64_t>("account_id");
  MaxServerID = reply.GetValue<int>("max_server_id");
  HasPaymentData = reply.GetValue<int>("has_payment") == 1;
  OnUpdateUseSlot(reply);
}
void UserAccount::OnUpdateUseSlot(const APIResult& reply) {
  UseServerID = reply.GetValue<int>("use_server_id");
  ReadPlayers(reply);
}
void UserAccount::ReadPlayers(const APIResult& reply) {
  AccountDataList = {};
  for (auto& user : reply.GetNestResultList("user_list"))
    AccountDataList.Add(user.GetValue<int>("server_id"),
                        {user.GetValue<int64_t>("user_id"), user.GetValue<std::string>("name"),
                         user.GetValue<int>("level"), UserData::GetObj<UserFriendParts>(user["icon"])});
}
int64_t UserAccount::CurrentUserID() const {
  auto* player = AccountDataList.Find(UseServerID);
  return player ? player->UserID : 0;
}
std::string UserAccount::GetServerNameAndPrefix(int serverId) const {
  return "S" + std::to_string(serverId < 0 ? UseServerID : serverId);
}
