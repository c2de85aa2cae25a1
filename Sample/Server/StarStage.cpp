// The star stage: its ladder, its hall of fame and its blessing. A player who climbs among the best thirty is
// in the hall at once, without waiting for the season's end.
#include "Engine/Device/Settings.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;

namespace {
constexpr int COIN = 1030009, INFLUENCE = 8200025;
constexpr int TEAMS = 3, FREE_BATTLES = 3, FIRST_RANK = 33, RIVALS_OFFERED = 4, HALL_SIZE = 30;

// ---------------------------------------------------------------- the ladder
constexpr int REWARD_MAX = 2000, FIRST_HOURS = 12, EXTRA_BATTLES = 5, PRICE_STEP = 50;

Row& State(Call& call) { return DailyState(call, "star_stage", {"battle_count", "added_battle_count"}); }
int Count(Call& call, const char* field) { return State(call).Get(field).Or(0); }
int OwnRank(Call& call) { return State(call).Get("rank").Or(FIRST_RANK); }
// The others keep their order around the player.
int RankOf(Call& call, const Rival& rival) {
  const int rank = int(&rival - Rival::All().data()) + 1;
  return rank + (rank >= OwnRank(call));
}
Row RowAt(Call& call, int rank) {
  if (rank == OwnRank(call))
    return OwnRow(call, MatchPower(call, "star_defense", TEAMS), {{"rank", rank}, {"server_id", 1}});
  auto& rival = Rival::All()[rank - 1 - (rank > OwnRank(call))];
  return rival.Row({{"rank", rank},
                    {"total_power", rival.power * TEAMS},
                    {"server_id", rival.userId % 3 + 1},
                    {"can_battle", int(rank < OwnRank(call) && rank >= OwnRank(call) - RIVALS_OFFERED)}});
}
void SendRivals(Call& call) {
  auto& rows = call.reply["RivalList"].EditList();
  for (int rank = 1; rank <= std::max(OwnRank(call), 3); ++rank)
    if (rank <= 3 || rank >= OwnRank(call) - RIVALS_OFFERED) rows.push_back(RowAt(call, rank));
}
Row& Sent(Call& call) { return call.reply["UserData"].EditMap(); }
int SecondsPerPoint(Call& call) { return 30 + 2 * OwnRank(call); }
DateTime Since(Call& call, const char* field) {
  return DateTime(State(call).Get(field).Or(call.now.AddHours(-FIRST_HOURS).ticks));
}
void SendState(Call& call) {
  const Row state{{"can_battle", 1},
                  {"is_player", 1},
                  {"battle_count", Count(call, "battle_count")},
                  {"added_battle_count", Count(call, "added_battle_count")}};
  const Row reward{{"second_for_coin", SecondsPerPoint(call)},
                   {"start_time", Format("{0:yyyy/MM/dd HH:mm:ss}", Since(call, "received"))},
                   {"end_time", SeasonEnd(call)},
                   {"coin_max", REWARD_MAX}};
  Sent(call)["UserPvpGlory"] = state;
  Sent(call)["UserPvpGloryAutoReward"] = reward;
}
void SendDefense(Call& call) {
  Sent(call)["UserPartyDefense"] = MatchParties(call, "star_defense", TEAMS);
  Sent(call)["UserDefensePartyTotalPower"] = MatchPower(call, "star_defense", TEAMS);
}

// ---------------------------------------------------------------- the hall of fame
constexpr int MUTUAL = 1, COMMON = 2, MUTUAL_MAX = 6, COMMON_MAX = 20, REQUESTS_MAX = 3, ACCEPT_COINS = 100,
              FOLLOW_MINUTES = 480;
constexpr int VISITORS = 4;  // the last of the other players ask a ranker for a mutual follow
enum Answer { WAITING, ACCEPTED, DENIED };

const Rival& Visitor(int index) { return Rival::All().rbegin()[index]; }
int AnswerTo(Call& call, const Rival& visitor) {
  return call.Player("star_answers")[std::to_string(visitor.userId)].Or(0);
}
Row Follower(Call& call, const Row& player, int type, double minutesAgo) {
  Row row = player;
  row["follower_user_id"] = player.Get("user_id");
  row["follower_user_name"] = player.Get("name");
  row["follow_type"] = type;
  row["follow_time"] = call.Time(-60 * minutesAgo);
  return row;
}
Value::List Requests(Call& call) {
  Value::List rows;
  for (int i = 0; i < VISITORS; ++i)
    if (AnswerTo(call, Visitor(i)) == WAITING) rows.push_back(Follower(call, Visitor(i).Row(), MUTUAL, 0));
  return rows;
}
int Regulars(int rank, int type) { return type == MUTUAL ? 1 + rank % 3 : 2 + rank % 5; }
void SendFollowers(Call& call, int rank) {
  auto& rows = call.reply["UserPublicFollow"].EditList();
  for (int next = VISITORS; int type : {MUTUAL, COMMON})
    for (int i = 0; i < Regulars(rank, type); ++i, ++next)
      rows.push_back(Follower(call, Visitor(next).Row(), type, 25 * next));
  Sent(call)["MutualFollowRequestMaxCount"] = MUTUAL_MAX;
  Sent(call)["CommonFollowRequestMaxCount"] = COMMON_MAX;
}
void SendRankerData(Call& call) {
  SendFollowers(call, OwnRank(call));
  int accepted = 0;
  for (int i = 0; i < VISITORS; ++i)
    if (AnswerTo(call, Visitor(i)) == ACCEPTED) {
      call.reply["UserPublicFollow"].EditList().push_back(Follower(call, Visitor(i).Row(), MUTUAL, 0));
      ++accepted;
    }
  Sent(call)["UserPublicFollowerRequest"] = Requests(call);
  Sent(call)["ReceivedRewardCount"] = accepted;
  Sent(call)["CanReceiveRewardMaxCount"] = MUTUAL_MAX;
  call.reply["GiftList"] = Value::List{Row{{"gift_type", 3}, {"gift_id", COIN}, {"amount", ACCEPT_COINS}}};
}
int AnswerRequests(Call& call, const char* key, Answer answer) {
  int answered = 0;
  const auto userIds = call.Numbers(key);
  for (int i = 0; i < VISITORS; ++i)
    if (const auto& visitor = Visitor(i);
        std::ranges::count(userIds, visitor.userId) && AnswerTo(call, visitor) == WAITING) {
      call.Player("star_answers").EditMap()[std::to_string(visitor.userId)] = int(answer);
      ++answered;
    }
  return answered;
}
int FollowedMinutes(Call& call) {
  return std::min(int((call.now - Since(call, "followed")).TotalMinutes()), FOLLOW_MINUTES);
}
void SendFollowing(Call& call) {
  Row ranker = RowAt(call, Count(call, "following"));
  ranker["season_id"] = SeasonId(call) - 1;
  ranker["follow_type"] = COMMON;
  call.reply["FollowingUserData"] = std::move(ranker);
}
void SendHall(Call& call) {
  const bool isRanker = OwnRank(call) <= HALL_SIZE, isFollower = !isRanker && Count(call, "following");
  for (int rank = 1; rank <= HALL_SIZE; ++rank) {
    Row row = RowAt(call, rank);
    row["mutual_follower_count"] = Regulars(rank, MUTUAL);
    row["mutual_follower_max"] = MUTUAL_MAX;
    row["common_follower_count"] = Regulars(rank, COMMON) + (rank == Count(call, "following"));
    row["common_follower_max"] = COMMON_MAX;
    call.reply["SeasonRivalList"].EditList().push_back(std::move(row));
  }
  call.reply["ViewType"] = isRanker ? 1 : isFollower ? 2 : 0;
  call.reply["PvpGloryPrevSeason"] = Row{{"season_id", SeasonId(call) - 1}};
  Sent(call)["UserPrevRank"] = OwnRank(call);
  Sent(call)["MutualFollowRequestMaxCount"] = REQUESTS_MAX;
  if (isRanker) return void(call.reply["UserPublicPvpGloryFollowRequest"] = Requests(call));
  Sent(call)["UserPublicPvpGloryFollowRequest"] = call.Player("star_requests").AsList();
  if (!isFollower) return;
  SendFollowing(call);
  Sent(call)["UserPvpGloryFollowRewardRestSecond"] = 60 * (FOLLOW_MINUTES - FollowedMinutes(call));
}
bool CanFollow(Call& call, bool hasRoom) {
  if (hasRoom && call.Number("rank") >= 1 && call.Number("rank") <= HALL_SIZE) return true;
  call.Fail(ResultCode::PVP_GLORY_CANNOT_FOLLOW);
  return false;
}

// ---------------------------------------------------------------- the blessing
constexpr int BLESSING_LEVELS = 20;

Row Blessing(int level) {
  return {{"level", level},          {"hp", 120 * level},      {"atk", 15 * level},
          {"hp_rate", 25 * level},   {"atk_rate", 25 * level}, {"item_id_1", INFLUENCE},
          {"amount_1", 100 * level}, {"item_id_2", COIN},      {"amount_2", 50 * level}};
}
bool CanBless(Call& call) {
  const Row next = Blessing(call.Player("UserPvpGloryBuff")["level"].Or(0) + 1);
  return next.Get("level").Or(0) <= BLESSING_LEVELS && call.Amount(INFLUENCE) >= next.Get("amount_1").Or(0) &&
         call.Amount(COIN) >= next.Get("amount_2").Or(0);
}
}  // namespace

OPERATION(PvpGlory, Index) {
  for (int purchase = 1; purchase <= EXTRA_BATTLES; ++purchase)
    call.reply["MasterData"].EditMap()["MstPvpGloryAddBattleCountCost"].EditList().push_back(
        Row{{"recover_count", purchase}, {"cost", PRICE_STEP * purchase}});
  const DateTime joined = call.Player("UserStatus")["create_time"].Or(call.now);
  call.reply["PvpGlorySeason"] =
      Row{{"season_id", SeasonId(call)},
          {"close", SeasonEnd(call)},
          {"start_battle_time", ToText(joined.AddMinutes(Settings::Number("SAMPLE_COUNTING_MINUTES")))}};
  call.reply["AutoRewardMax"] = REWARD_MAX;
  Sent(call)["PvpGloryUserRank"] = OwnRank(call);
  Sent(call)["UserPartyAttack"] = MatchParties(call, "star_attack", TEAMS);
  SendState(call);
  SendDefense(call);
  SendRivals(call);
}
OPERATION(PvpGlory, getRivalList) { SendRivals(call); }
OPERATION(PvpGlory, getEnemyDefenseParty) {
  auto* rival = Rival::Find(call.Number("enemy_user_id"));
  for (int team = 0; rival && team < TEAMS; ++team)
    call.reply["EnemyParty"].EditMap()[Format("PartyUnitInfo{0}", team)] =
        rival->TeamFor(team).Describe(UnitConst::TeamType::ENEMY);
}
OPERATION(PvpGlory, addBattleCount) {
  const int64_t bought = Count(call, "added_battle_count"), total = bought + call.Count("count");
  if (total <= bought || total > EXTRA_BATTLES) return call.Refuse("これ以上は購入できません");
  if (!Spend(call, GEM, PRICE_STEP * (total * (total + 1) - bought * (bought + 1)) / 2))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "ジェムが足りません");
  State(call)["added_battle_count"] = total;
  SendState(call);
}
OPERATION(PvpGlory, receiveAutoReward) {
  const int points =
      std::min(int((call.now - Since(call, "received")).TotalSeconds()) / SecondsPerPoint(call), REWARD_MAX);
  if (points > 0) call.reply["AddGift"] = Value::List{Gift(call, INFLUENCE, points)};
  State(call)["received"] = call.now.ticks;
  SendState(call);
}
OPERATION(PvpGlory, partyEdit) {
  KeepParties(call, "star_defense");
  SendDefense(call);
}
OPERATION(PvpGlory, startBattle) {
  if (AnswerReplay(call)) return;
  auto* rival = Rival::Find(call.Number("enemy_user_id"));
  if (!rival || RankOf(call, *rival) != call.Number("enemy_rank"))
    return call.Fail(ResultCode::PVP_GLORY_UPDATED_ENEMY_RANK);
  if (call.Number("battle_index") == 0) {
    if (Count(call, "battle_count") >= FREE_BATTLES + Count(call, "added_battle_count"))
      return call.Refuse("挑戦券が足りません");
    Add(State(call), "battle_count", 1);
  }
  StartMatchBattle(call, *rival, "star_attack", TEAMS);
}
OPERATION(PvpGlory, finishBattle) {
  FinishMatchBattle(call, [&](const MatchEnd& end) {
    const int before = OwnRank(call), rivalRank = RankOf(call, end.rival),
              after = end.isWin ? std::min(before, rivalRank) : before;
    AddHistory(call, "star_history",
               end.rival.Row({{"rival_user_id", end.rival.userId},
                              {"rank", rivalRank},
                              {"power", end.rival.power * TEAMS},
                              {"is_win", int(end.isWin)},
                              {"stats", end.stats}}));
    State(call)["rank"] = after;
    if (end.isWin) GiveBack(State(call), "battle_count");
    return Row{{"before_ranking", before}, {"after_ranking", after}};
  });
}
OPERATION(PvpGlory, getHistory) { call.reply["HistoryList"] = call.Player("star_history").AsList(); }
OPERATION(PvpGlory, getBattleStats) {
  if (auto* match = call.Find("star_history", "id", call.Number("history_id")))
    call.reply["BattleStatsJson"] = match->Get("stats");
}

OPERATION(PvpGlory, getHallOfFame) { SendHall(call); }
OPERATION(PvpGlory, requestMutual) {
  if (!CanFollow(call, call.Player("star_requests").AsList().size() < REQUESTS_MAX)) return;
  const Row request{{"rank", call.Number("rank")},
                    {"user_id", RowAt(call, int(call.Number("rank")))["user_id"]}};
  call.Player("star_requests").EditList().push_back(request);
  SendHall(call);
}
OPERATION(PvpGlory, cancelRequestMutual) {
  std::erase_if(call.Player("star_requests").EditList(),
                [&](auto& request) { return request["rank"] == call.Number("rank"); });
  SendHall(call);
}
OPERATION(PvpGlory, requestCommon) {
  if (!CanFollow(call, !Count(call, "following"))) return;
  State(call)["following"] = call.Number("rank");
  State(call)["followed"] = call.now.ticks;
  SendHall(call);
}
OPERATION(PvpGlory, getRankDataFromFollower) {
  if (!Count(call, "following")) return call.Refuse("フォローしていません");
  const Row own = Follower(call, RowAt(call, OwnRank(call)), COMMON, FollowedMinutes(call));
  SendFollowing(call);
  SendFollowers(call, Count(call, "following"));
  call.reply["UserPublicFollow"].EditList().push_back(own);
  Sent(call)["UserVipRewardRatio"] = 250 * call.Player("UserStatus")["vip_level"].Or(0);
  auto coins = [](int amount) { return Value::List{Row{{"gift_id", COIN}, {"amount", amount}}}; };
  call.reply["GiftList"] = Row{{"PerMin", coins(1)}, {"Total", coins(FOLLOW_MINUTES)}};
}
OPERATION(PvpGlory, cancelFollow) {
  if (Count(call, "following") && FollowedMinutes(call) > 0)
    call.reply["AddGift"] = Value::List{Gift(call, COIN, FollowedMinutes(call))};
  State(call)["following"] = 0;
  SendHall(call);
}
OPERATION(PvpGlory, getRankDataFromRanker) { SendRankerData(call); }
OPERATION(PvpGlory, acceptMutual) {
  const int accepted = AnswerRequests(call, "follower_user_id", ACCEPTED);
  if (!accepted) return call.Fail(ResultCode::PVP_GLORY_ALREADY_REQUEST_ACCEPTED);
  call.reply["AddGift"] = Value::List{Gift(call, COIN, accepted * ACCEPT_COINS)};
  SendRankerData(call);
}
OPERATION(PvpGlory, denyMutual) {
  AnswerRequests(call, call.Number("delete_user_id") ? "delete_user_id" : "follower_user_id", DENIED);
  SendRankerData(call);
}

OPERATION(PvpGloryBuff, index) {
  for (int level = 1; level <= BLESSING_LEVELS; ++level)
    call.reply["MasterData"].EditMap()["MstPvpGloryBuff"].EditList().push_back(Blessing(level));
  call.Player("UserPvpGloryBuff") = Blessing(call.Player("UserPvpGloryBuff")["level"].Or(0));
  call.Send("UserPvpGloryBuff");
}
OPERATION(PvpGloryBuff, levelUp) {
  if (!CanBless(call)) return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "アイテムが足りません");
  const Row next = Blessing(call.Player("UserPvpGloryBuff")["level"].Or(0) + 1);
  Spend(call, INFLUENCE, next.Get("amount_1").Or(0));
  Spend(call, COIN, next.Get("amount_2").Or(0));
  call.Player("UserPvpGloryBuff") = next;
  call.Send("UserPvpGloryBuff");
  call.reply["IsPvpGloryBuffBadgeActive"] = int(CanBless(call));
}
