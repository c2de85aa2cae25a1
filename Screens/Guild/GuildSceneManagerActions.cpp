// The changes to the group: its settings, its members and their roles.
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildSceneManager.h"
#include "Scripts/Common/NGWordCheckAPI.h"
#include "Scripts/Common/Network/RegisterUserText.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

static constexpr auto CONTROLLER = "Guild";

// A refusal because it has come about in another way: it is told, and then counts as done.
static bool IsAlreadySo(const APIResult& reply) {
  constexpr int ALREADY_SO = 2;
  // A reply without this field counts as 0, and so not as already done.
  return reply["ResultType"].Or(0) == ALREADY_SO;
}

Task<> GuildSceneManager::UpdateGuildData(Guild wanted) {
  constexpr auto TITLE = "グループ設定";
  // A copy, because the ids of the old texts are still needed after several waits, during which
  // the shared group may change.
  const Guild old = GuildAPI::Inst().Guild.value_or(wanted);
  const bool hasNewName = wanted.name != old.name, hasNewMessage = wanted.message != old.message,
             hasNewDescription = wanted.join_description != old.join_description;
  // The limits are tested only when one of the settings they cover has changed, so saving just a
  // new message does not depend on them.
  if (hasNewName || hasNewDescription || wanted.emblem_id != old.emblem_id)
    if (const auto fault = GuildRules::SettingsFault(wanted); !fault.empty())
      co_return void(Tell(TITLE, fault));

  // Taken after the local test, which needs no waiting. As a scoped object it is given back at
  // every co_return below, whether the save succeeds or not.
  TouchGuardScope guard;  // one save at a time
  // Both texts go to the check together, even if only one of them is new.
  if (hasNewName || hasNewDescription)
    if (!co_await GuildAPI::GuildCheck({wanted.name, wanted.join_description})) co_return;
  if (hasNewMessage)
    if (!co_await NGWordCheckAPI::CheckAsync(false, {wanted.message}, token())) co_return;

  // The six settings are sent with every save, changed or not. A text id is added below only for a
  // text that is new, after that text has been registered.
  Value::Map settings{{"name", wanted.name},           {"message", wanted.message},
                      {"type", wanted.join_type},      {"level", wanted.join_level},
                      {"emblem_id", wanted.emblem_id}, {"join_description", wanted.join_description}};
  if (hasNewDescription)
    settings.Set("join_description_txt_id",
                 co_await RegisterUserText(wanted.join_description,
                                           {old.join_description_app_id, old.join_description_txt_id}));
  if (hasNewName)
    settings.Set("name_txt_id", co_await RegisterUserText(wanted.name, {old.name_app_id, old.name_txt_id}));
  if (hasNewMessage)
    settings.Set("message_txt_id",
                 co_await RegisterUserText(wanted.message, {old.message_app_id, old.message_txt_id}));
  const APIResult reply = co_await Server::Change(CONTROLLER, "setGuildData", std::move(settings));
  if (!GuildAPI::Confirm(reply, TITLE)) co_return;
  // The order matters: the reply is applied last, so that group data from the server win over what
  // was asked for.
  GuildAPI::Inst().Guild = std::move(wanted);
  GuildAPI::Inst().SetAPIResult(reply);
}

static Task<bool> LeaveGuild() {
  const APIResult reply = co_await Server::Change(CONTROLLER, "resignGuild");
  // Confirm stands first because it is what tells the player of the refusal. Only then does
  // IsAlreadySo let a player who is out of the group anyway continue as if the request had
  // succeeded.
  if (!GuildAPI::Confirm(reply, "脱退確認") && !IsAlreadySo(reply)) co_return false;
  GuildAPI::Inst().Clear();
  // A live for the group could no longer report its end.
  if (BattleSeries::IsBackgroundLive(BattleConst::StageMode::GUILD_HUNT) ||
      BattleSeries::IsBackgroundLive(BattleConst::StageMode::GUILD_RAID))
    co_await BattleLauncher::Inst()->CloseAsync();
  co_return true;
}
Task<> GuildSceneManager::Resign(Action<> onLeave) {
  // On a refusal neither the callback nor the change of screen happens, so the player stays where
  // the request was made.
  if (!co_await LeaveGuild().With(token())) co_return;
  onLeave();
  co_await GoBack();
}
Task<> GuildSceneManager::AnswerRequest(int64_t userId, bool isAccepted) {
  const APIResult reply =
      co_await Server::Change(CONTROLLER, isAccepted ? "accept" : "refuse", {{"user_id", userId}});
  // Applied before the answer is examined, so data that come with a refusal are taken over too.
  // ChangeRole, in contrast, applies only a confirmed reply.
  GuildAPI::Inst().SetAPIResult(reply);
  if (GuildAPI::Confirm(reply, "加入申請確認"))
    Tell("確認", isAccepted ? "加入申請を承認しました" : "加入申請を拒否しました");
}
// The screen is loaded anew: the member's idol may be standing on it.
Task<> GuildSceneManager::Expulsion(int64_t userId, Action<> onReload) {
  const APIResult reply = co_await Server::Change(CONTROLLER, "expulsionGuildMember", {{"user_id", userId}});
  if (!GuildAPI::Confirm(reply, "除名") && !IsAlreadySo(reply)) co_return;
  GuildAPI::Inst().SetAPIResult(reply);
  // The callback runs while the old screen still stands; the reopening comes last because it
  // replaces this very screen.
  onReload();
  co_await ScreenFlows::Reopen(ScreenName::Guild);
}
Task<> GuildSceneManager::ChangeRole(std::string operation, int64_t userId, std::string title) {
  // The strings are taken by value because the three callers below hand back the task without
  // waiting for it. A reference to their temporary strings would be left dangling once they
  // return.
  const APIResult reply = co_await Server::Change(CONTROLLER, std::move(operation), {{"user_id", userId}});
  if (GuildAPI::Confirm(reply, title)) GuildAPI::Inst().SetAPIResult(reply);
}
Task<> GuildSceneManager::AppointmentLeader(int64_t userId) {
  return ChangeRole("appointmentLeader", userId, "グループリーダー任命確認");
}
Task<> GuildSceneManager::AppointmentSubLeader(int64_t userId) {
  return ChangeRole("appointmentSubLeader", userId, "サブリーダー任命確認");
}
Task<> GuildSceneManager::ReleaseSubLeader(int64_t userId) {
  return ChangeRole("releaseSubLeader", userId, "サブリーダー解除確認");
}
