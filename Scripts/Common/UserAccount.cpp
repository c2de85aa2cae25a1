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
  AccountID = reply.GetValue("account_id", int64_t(0));
  UseServerID = reply.GetValue("use_server_id", 0);
  MaxServerID = reply.GetValue("max_server_id", 0);
  HasPaymentData = reply.GetValue("has_payment", 0) == 1;
  ReadUserList(reply);
}
void UserAccount::OnUpdateUseSlot(const APIResult& reply) {
  UseServerID = reply.GetValue("use_server_id", 0);
  ReadUserList(reply);
}
void UserAccount::ReadUserList(const APIResult& reply) {
  AccountDataList.clear();
  for (auto& user : reply.GetNestResultList("user_list")) {
    UserServerData data{.UserID = user.GetValue("user_id", int64_t(0)),
                        .UserName = user.GetValue("name", ""),
                        .UserLevel = user.GetValue("level", 0)};
    Engine::Fill(data.IconData, user.GetNestResult("icon"));
    AccountDataList.Add(user.GetValue("server_id", 0), std::move(data));
  }
}

int64_t UserAccount::CurrentUserID() const {
  auto* user = AccountDataList.Find(UseServerID);
  return user ? user->UserID : 0;
}
std::string UserAccount::GetServerNameAndPrefix(int serverId) const {
  return "S" + std::to_string(serverId < 0 ? UseServerID : serverId);
}
