// Friends among the rivals. They send their points every day, and every other one accepts a request by the
// next time that the player looks.
#include "Sample/Server/Friends.h"

#include "Sample/Server/Guild.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace Sample;
using namespace FriendConst;
using Row = Value::Map;

namespace {
// The player's tables, each of rows with a user_id. A rival stands in one of them at most.
constexpr auto FRIENDS = "friends", RECEIVED = "friend_requests_received", SENT = "friend_requests_sent",
               BLOCKED = "blocked_players", PARTIES = "friend_battle_parties";
constexpr int POINTS_PER_FRIEND = 10, RECOMMENDED = 8;

// The first use gives a new player some company.
void Introduce(Call& call) {
  if (call.player.Contains("friends_introduced")) return;
  call.player["friends_introduced"] = true;
  for (auto& row : Content::Table("FirstRelation"))
    call.Player(row["table"].ToText()).EditList().push_back(Row{{"user_id", row["user_id"]}});
}
Row* FindIn(Call& call, const char* table, int64_t userId) {
  Introduce(call);
  return call.Find(table, "user_id", userId);
}
std::vector<int64_t> IdsIn(Call& call, const char* table) {
  Introduce(call);
  std::vector<int64_t> ids;
  for (auto& row : call.Player(table).AsList()) ids.push_back(row["user_id"].Or(int64_t(0)));
  return ids;
}
void Part(Call& call, int64_t userId) {
  Introduce(call);
  for (auto* table : {FRIENDS, RECEIVED, SENT, BLOCKED})
    std::erase_if(call.Player(table).EditList(), [&](auto& row) { return row["user_id"] == userId; });
}
void MoveTo(Call& call, const char* table, int64_t userId) {
  Part(call, userId);
  call.Player(table).EditList().push_back(Row{{"user_id", userId}, {"create_time", call.Time()}});
}
bool Befriend(Call& call, int64_t userId) {
  if (std::ssize(IdsIn(call, FRIENDS)) >= FRIEND_AMOUNT_MAX) return false;
  MoveTo(call, FRIENDS, userId);
  return true;
}
bool IsStranger(Call& call, int64_t userId) {
  return std::ranges::none_of(std::array{FRIENDS, RECEIVED, SENT, BLOCKED},
                              [&](auto* table) { return FindIn(call, table, userId); });
}
void Ask(Call& call, int64_t userId) {
  if (FindIn(call, RECEIVED, userId))
    Befriend(call, userId);
  else if (Rival::Find(userId) && IsStranger(call, userId))
    MoveTo(call, SENT, userId);
}

// ---------------------------------------------------------------- friend points
constexpr auto SENT_AT = "yell_send_time", COLLECTED_AT = "yell_get_time";

bool IsDoneToday(const Call& call, const Value& time) {
  const auto at = DateTime::Parse(time.ToText());
  return at && at->Date() == call.now.Date();
}
// Counted apart from the friends, who may leave.
const PeriodTable PointsToday("friend_points_today", Period::Day);
int DoneToday(Call& call, const char* what) { return PointsToday(call).Get(what).Or(0); }
bool CanDo(Call& call, const char* what, int64_t userId) {
  auto* row = FindIn(call, FRIENDS, userId);
  const int most = what == SENT_AT ? FRIENDPOINT_SEND_MAX : FRIENDPOINT_GET_MAX;
  return row && !IsDoneToday(call, row->Get(what)) && DoneToday(call, what) < most;
}
bool Do(Call& call, const char* what, int64_t userId) {
  if (!CanDo(call, what, userId)) return false;
  (*FindIn(call, FRIENDS, userId))[what] = call.Time();
  Add(PointsToday(call), what, 1);
  if (what == COLLECTED_AT) call.Give(AppConstData::Item::ItemId::FRIEND_GACHAPOINT, POINTS_PER_FRIEND);
  return true;
}
bool HasPointsToExchange(Call& call) {
  return std::ranges::any_of(IdsIn(call, FRIENDS), [&](int64_t userId) {
    return CanDo(call, SENT_AT, userId) || CanDo(call, COLLECTED_AT, userId);
  });
}

// ---------------------------------------------------------------- replies
Row Describe(const Call& call, const Rival& rival, int state) {
  return rival.Row({{"target_id", rival.userId},
                    {"target_name", rival.name},
                    {"state", state},
                    {"area_id", rival.AreaId()},
                    {"stage_id", rival.StageId()},
                    {"last_active_time", int64_t(call.now.AddHours(-rival.HoursAway()).ToUnix())},
                    {"last_active_time_txt", rival.LastActiveText()}});
}
Value::List ListOf(Call& call, const char* table, int state) {
  Value::List rows;
  for (int64_t userId : IdsIn(call, table)) {
    Row row = Describe(call, *Rival::Find(userId), state);
    for (auto& [key, value] : *FindIn(call, table, userId)) row[key] = value;
    if (state == State::FRIEND) row["yell_receive_time"] = call.Time();
    rows.push_back(std::move(row));
  }
  return rows;
}
void SendRelations(Call& call) {
  const auto friends = ListOf(call, FRIENDS, State::FRIEND), sent = ListOf(call, SENT, State::WAITREQUEST);
  auto related = friends;
  related.insert(related.end(), sent.begin(), sent.end());
  auto& data = call.reply["UserData"].EditMap();
  data["UserFriend"] = std::move(related);
  data["UserFriendTopList"] = friends;
  data["UserSendRequest"] = sent;
  data["UserFriendGetRequest"] = ListOf(call, RECEIVED, State::WAITREQUEST);
  data["UserFriendBlackList"] = ListOf(call, BLOCKED, State::BLACKLIST_DONE);
  data["UserFriendStatus"] = Row{{"friend_item_get_count", DoneToday(call, COLLECTED_AT)},
                                 {"friend_item_send_count", DoneToday(call, SENT_AT)}};
  data["IsFriendPointBadgeActive"] = int(HasPointsToExchange(call));
}
// Those who were last suggested or found, as they stand to the player now.
void SendSuggested(Call& call) {
  Value::List rows;
  for (const Value ids = call.Player("suggested_friends"); auto& id : ids.AsList()) {
    const auto userId = id.Or(int64_t(0));
    rows.push_back(Describe(call, *Rival::Find(userId),
                            IsStranger(call, userId) ? State::SENDREQUEST : State::WAITREQUEST));
  }
  SendRelations(call);
  call.reply["UserData"].EditMap()["UserFriendRecommend"] = std::move(rows);
}
void Suggest(Call& call, const std::function<bool(const Rival&)>& fits) {
  Value::List ids;
  for (auto& rival : Rival::All())
    if (ids.size() < RECOMMENDED && fits(rival)) ids.push_back(rival.userId);
  call.Player("suggested_friends") = std::move(ids);
  SendSuggested(call);
}
void Tell(Call& call, std::string message) {
  call.reply["ResultMessage"] = std::move(message);
  SendRelations(call);
}
}  // namespace

bool Sample::IsFriend(Call& call, int64_t userId) { return FindIn(call, FRIENDS, userId); }
bool Sample::IsBlocked(Call& call, int64_t userId) { return FindIn(call, BLOCKED, userId); }
Value::List Sample::FriendIds(Call& call) {
  const auto ids = IdsIn(call, FRIENDS);
  return Value::List(ids.begin(), ids.end());
}
Row Sample::RelatedRow(Call& call, const Rival& rival, Row more) {
  const bool isFellow =
      Guilds::IsInGuild(call) && std::ranges::count(Guilds::Fellows(call), rival.userId, &Rival::userId);
  more["is_friend"] = int(IsFriend(call, rival.userId));
  more["is_guild_member"] = more["is_same_guild"] = int(isFellow);
  if (isFellow) more["guild_id"] = Guilds::Own(call)["guild_id"];
  return rival.Row(std::move(more));
}
void Sample::SendFriendMarks(Call& call) {
  SendRelations(call);
  call.reply["IsFriendPointBadgeActive"] = int(HasPointsToExchange(call));
}

OPERATION(Friend, getFriend) {
  for (int64_t userId : IdsIn(call, SENT))
    if (userId % 2 == 0) Befriend(call, userId);
  SendRelations(call);
}
OPERATION(Friend, getFriendManager) { SendSuggested(call); }
OPERATION(Friend, getRequestFriend) { SendRelations(call); }
OPERATION(Friend, getFriendBlackList) { SendRelations(call); }
OPERATION(Friend, getRecommendFriend) {
  Suggest(call, [&](auto& rival) { return IsStranger(call, rival.userId); });
}
OPERATION(Friend, searchFriend) {
  Suggest(call, [&](auto& rival) { return rival.userId == call.Number("target_id"); });
}
OPERATION(Friend, searchFriendByName) {
  Suggest(call, [&](auto& rival) { return rival.name.contains(call.Text("user_name")); });
}

OPERATION(Friend, sendFriendRequest) {
  Ask(call, call.Number("target_id"));
  SendSuggested(call);
}
OPERATION(Friend, sendFriendRequestAll) {
  for (int64_t userId : call.Numbers("friend_request_list")) Ask(call, userId);
  SendSuggested(call);
}
OPERATION(Friend, admitFriendRequest) {
  if (!FindIn(call, RECEIVED, call.Number("target_id"))) return Tell(call, "申請が見つかりません");
  if (!Befriend(call, call.Number("target_id"))) return Tell(call, "フレンドが上限に達しています");
  SendRelations(call);
}
OPERATION(Friend, admitFriendRequestAll) {
  for (int64_t userId : IdsIn(call, RECEIVED))
    if (!Befriend(call, userId)) return Tell(call, "フレンドが上限に達しています");
  SendRelations(call);
}
OPERATION(Friend, admitFriendRequestAllRemove) {
  for (int64_t userId : IdsIn(call, RECEIVED)) Part(call, userId);
  SendRelations(call);
}
OPERATION(Friend, deleteFriendRequest) {
  Part(call, call.Number("target_id"));
  SendRelations(call);
}
OPERATION(Friend, addBlackList) {
  if (!Rival::Find(call.Number("target_id"))) return call.Refuse("プレイヤーが見つかりません");
  MoveTo(call, BLOCKED, call.Number("target_id"));
  SendRelations(call);
}
OPERATION(Friend, deleteBlackListAll) {
  for (int64_t userId : call.Numbers("friend_id_list"))
    if (IsBlocked(call, userId)) Part(call, userId);
  SendRelations(call);
}

OPERATION(Friend, sendFriendPoint) {
  Tell(call,
       Do(call, SENT_AT, call.Number("target_id")) ? "フレンドポイントを送りました" : "今日はもう送れません");
}
OPERATION(Friend, getFriendPoint) {
  Tell(call, Do(call, COLLECTED_AT, call.Number("target_id"))
                 ? Format("フレンドポイントを{0}受け取りました", POINTS_PER_FRIEND)
                 : "今日はもう受け取れません");
}
OPERATION(Friend, FriendPointAll) {
  int sent = 0, collected = 0;
  for (int64_t userId : IdsIn(call, FRIENDS)) {
    sent += Do(call, SENT_AT, userId);
    collected += Do(call, COLLECTED_AT, userId);
  }
  Tell(call, Format("フレンドポイントを{0}受け取り、{1}人に送りました", collected * POINTS_PER_FRIEND, sent));
}

OPERATION(Friend, getFriendBattleData) {
  if (!IsFriend(call, call.Number("target_id"))) return call.Refuse("フレンドではありません");
  auto& rival = *Rival::Find(call.Number("target_id"));
  const bool hasFought = !call.Player(PARTIES).AsList().empty();
  call.reply["UserData"] =
      Row{{"UserPartyAttack", call.Player(hasFought ? PARTIES : "UserPartyMain").AsList()}};
  call.reply["Rival"] = rival.Row(
      {{"power", rival.power}, {"EnemyInfoList", rival.TeamFor().Describe(UnitConst::TeamType::ENEMY)}});
}
OPERATION(Friend, startBattle) {
  if (AnswerReplay(call)) return;
  KeepParties(call, PARTIES);
  if (call.Number("is_save_only")) return;
  if (!IsFriend(call, call.Number("enemy_user_id"))) return call.Refuse("フレンドではありません");
  auto& rival = *Rival::Find(call.Number("enemy_user_id"));
  StartBattle(call, {.name = rival.name, .player = SavedTeam(call, PARTIES), .enemy = rival.TeamFor()});
}
OPERATION(Friend, finishBattle) { FinishBattle(call); }
