/*
 * Keeps the account's ids and its players by server in step with the replies. LoadData fills
 * everything through OnLoad, while ChangeServer goes through OnUpdateUseSlot, which leaves
 * MaxServerID and HasPaymentData as they were. ChangeServer sends AccountID, so that has to be set
 * before, by OnLoad or SetAccountID.
 */
#include "Scripts/Common/UserAccount.h"

#include "Scripts/Common/Network/NetManager.h"

using Engine::Ptr, Engine::Task;

Task<> UserAccount::LoadData(Ptr<NetManager> net) { OnLoad(co_await net->LoadAsync("Index", "account")); }
Task<> UserAccount::CreateNewUser(Ptr<NetManager> net) {
  if (UseServerID == 0) co_await ChangeServer(net, 0);
}
Task<> UserAccount::ChangeServer(Ptr<NetManager> net, int serverID) {
  OnUpdateUseSlot(co_await net->LoadAsync("Index", "selectServer", {{"aid", AccountID}, {"svr", serverID}}));
}

void UserAccount::OnLoad(const APIResult& reply) {
  AccountID = reply["account_id"].Or(int64_t(0));
  UseServerID = reply["use_server_id"].Or(0);
  MaxServerID = reply["max_server_id"].Or(0);
  HasPaymentData = reply["has_payment"].Or(0) == 1;
  ReadUserList(reply);
}
void UserAccount::OnUpdateUseSlot(const APIResult& reply) {
  UseServerID = reply["use_server_id"].Or(0);
  ReadUserList(reply);
}
void UserAccount::ReadUserList(const APIResult& reply) {
  // The reply replaces the whole list, so a player it no longer names disappears.
  AccountDataList.clear();
  for (auto& user : reply["user_list"].Rows())
    AccountDataList.Set(user["server_id"].Or(0), {.UserID = user["user_id"].Or(int64_t(0)),
                                                  .UserName = user["name"].Or(""),
                                                  .UserLevel = user["level"].Or(0),
                                                  .IconData = user["icon"].As<UserFriendParts>()});
}

int64_t UserAccount::CurrentUserID() const {
  auto* user = AccountDataList.Find(UseServerID);
  return user ? user->UserID : 0;
}
std::string UserAccount::GetServerNameAndPrefix(int serverId) const {
  // Only a negative id is replaced: with server 2 in use, -1 gives "S2", but 0 gives "S0".
  return "S" + std::to_string(serverId < 0 ? UseServerID : serverId);
}
