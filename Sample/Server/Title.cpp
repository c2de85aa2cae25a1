// What the title screen asks for: the login, the account's players, the master data and the player's own.
#include "Engine/Device/Settings.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Tutorial.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;

static void SendAccount(Call& call) {
  call.reply["account_id"] = call.account["account_id"];
  call.reply["use_server_id"] = call.account["use_server_id"];
  call.reply["max_server_id"] = 3;
  call.reply["has_payment"] = 0;
  Value::List users;
  for (auto& [id, player] : call.account["players"].AsMap()) {
    auto& status = player["UserStatus"];
    users.push_back(Value::Map{{"server_id", Value(id).To<int>()},
                               {"user_id", status["user_id"]},
                               {"name", status["name"]},
                               {"level", status["level"]},
                               {"icon", status}});
  }
  call.reply["user_list"] = std::move(users);
}

OPERATION(Index, nativeInit) {
  if (call.Text("vuvir_user_id").empty()) return call.Refuse("プレイヤーが見つかりません");
  call.reply["account_id"] = call.account["account_id"];
  call.reply["login_token"] = call.account["login_token"];
  for (auto& [key, value] : Content::Record("ContentVersion")) call.reply[key] = value;
}
OPERATION(Index, account) { SendAccount(call); }
OPERATION(Index, selectServer) {
  // Server 0 means any: the account's first one.
  int64_t server = std::clamp<int64_t>(call.Number("svr"), 1, 3);
  call.account["use_server_id"] = int(server);
  call.account["players"].EditMap().TryAdd(std::to_string(server), Value::Map{});
  SendAccount(call);
}
OPERATION(Title, getMst) {
  // Without the tutorial nobody is in it, not even who has begun it.
  const int progress = call.Player("UserStatus")["tutorial_progress"].Or(0);
  const bool isOld = progress == 0 && !call.Player("UserUnit").AsList().empty();
  if (progress < 150 && (isOld || !Settings::Flag("SAMPLE_TUTORIAL"))) Sample::PassTutorial(call.player);
  call.reply["MasterData"] = Content::Folder("Master");
  Sample::SendTutorialStep(call);
}
OPERATION(Title, getUserIconMst) {
  for (auto* table : {"MstUnit", "MstCharacter", "MstFavoriteIconFrame"}) call.SendMaster(table);
}
OPERATION(User, getAllUserData) {
  Sample::KeepFirstRanks(call);
  Sample::BeginAccountOfCrystals(call);
  Sample::ReplaceUseless(call);
  Sample::SendIdols(call);
  auto& data = call.reply["UserData"].EditMap();
  for (auto& [table, rows] : call.player)
    if (std::isupper(table[0])) data[table] = rows;  // what the server keeps for itself is written small
  Value::List prefs;
  for (auto& [key, value] : call.player["prefs"].AsMap())
    prefs.push_back(Value::Map{{"k", key}, {"v", value}});
  call.reply["UserSharedPrefs"] = std::move(prefs);
}
