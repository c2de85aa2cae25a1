// The star stage: its ladder, the hall of fame of the season before, and its blessing.
#include "Engine/Device/Settings.h"
#include "Sample/Server/Arena.h"
#include "Sample/Server/Friends.h"
#include "Sample/Server/Home.h"
#include "Sample/Server/Hubs.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace Sample;
using namespace AppConstData::ContentRelease::ContentID;
using Row = Value::Map;

namespace {
constexpr int COIN = 1030009, INFLUENCE = 8200025;
constexpr int TEAMS = 3, FREE_BATTLES = 3, FIRST_RANK = 33, RIVALS_OFFERED = 4, HALL_SIZE = 30;

// ---------------------------------------------------------------- the ladder
constexpr int REWARD_MAX = 2000, FIRST_HOURS = 12, EXTRA_BATTLES = 5, PRICE_STEP = 50;

void PaySeason(Call& call, const Period& season);
const MatchTickets Tickets("star_tickets", FREE_BATTLES);
const PeriodTable Season("star_stage", Period::Season, PaySeason);

int OwnRank(Call& call) { return Season(call).Get("rank").Or(FIRST_RANK); }
int LastRank(Call& call) { return call.player["star_last_rank"].Or(FIRST_RANK); }
// The others keep their order around the player.
int RankOf(Call& call, const Rival& rival) {
  const int rank = PlaceOn(Ladder(call.now), rival) + 1;
  return rank + (rank >= OwnRank(call));
}
Row RowAt(Call& call, int rank, int ownRank, DateTime day) {
  if (rank == ownRank) return OwnRow(call, MatchPower(call, "star_defense", TEAMS), {{"rank", rank}});
  auto& rival = *Ladder(day)[rank - 1 - (rank > ownRank)];
  return RelatedRow(call, rival,
                    {{"rank", rank},
                     {"total_power", rival.powerOfThree},
                     {"can_battle", int(rank < ownRank && rank >= ownRank - RIVALS_OFFERED)}});
}
Row InHall(Call& call, int rank) {  // as the last season ended
  return RowAt(call, rank, LastRank(call), Season.Of(call).open.AddDays(-1));
}
void SendRivals(Call& call) {
  auto& rows = call.reply["RivalList"].EditList();
  for (int rank = 1; rank <= std::max(OwnRank(call), 3); ++rank)
    if (rank <= 3 || rank >= OwnRank(call) - RIVALS_OFFERED)
      rows.push_back(RowAt(call, rank, OwnRank(call), call.now));
}
Row& Sent(Call& call) { return call.reply["UserData"].EditMap(); }
int SecondsPerPoint(Call& call) { return 30 + 2 * OwnRank(call); }
Gathering Influence(Call& call) { return {call, "star_received", SecondsPerPoint(call), FIRST_HOURS}; }
int PointsWaiting(Call& call) { return Influence(call).Amount(REWARD_MAX); }
void SendState(Call& call) {
  const Row state{{"can_battle", 1},
                  {"is_player", 1},
                  {"battle_count", Tickets.Used(call)},
                  {"added_battle_count", Tickets.Bought(call)}};
  const Row reward{{"saved_amount", Influence(call).Kept()},
                   {"second_for_coin", SecondsPerPoint(call)},
                   {"start_time", Format("{0:yyyy/MM/dd HH:mm:ss}", Influence(call).Since())},
                   {"end_time", Period::Season(call).CloseText()},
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
const PeriodTable VisitorsToday("star_visitors", Period::Day);  // a follow lasts for hours: they ask anew

const Rival& Visitor(int index) { return Rival::All().rbegin()[index]; }
int AnswerTo(Call& call, const Rival& visitor) {
  return VisitorsToday(call).Get(std::to_string(visitor.userId)).Or(0);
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
    if (AnswerTo(call, Visitor(i)) == WAITING)
      rows.push_back(Follower(call, RelatedRow(call, Visitor(i)), MUTUAL, 0));
  return rows;
}
int Regulars(int rank, int type) { return type == MUTUAL ? 1 + rank % 2 : 2 + rank % 5; }
void SendFollowers(Call& call, int rank) {
  auto& rows = call.reply["UserPublicFollow"].EditList();
  for (int next = VISITORS; int type : {MUTUAL, COMMON})
    for (int i = 0; i < Regulars(rank, type); ++i, ++next)
      rows.push_back(Follower(call, RelatedRow(call, Visitor(next)), type, 25 * next));
  Sent(call)["MutualFollowRequestMaxCount"] = MUTUAL_MAX;
  Sent(call)["CommonFollowRequestMaxCount"] = COMMON_MAX;
}
void SendRankerData(Call& call) {
  SendFollowers(call, LastRank(call));
  int accepted = 0;
  for (int i = 0; i < VISITORS; ++i)
    if (AnswerTo(call, Visitor(i)) == ACCEPTED) {
      call.reply["UserPublicFollow"].EditList().push_back(
          Follower(call, RelatedRow(call, Visitor(i)), MUTUAL, 0));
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
      VisitorsToday(call)[std::to_string(visitor.userId)] = int(answer);
      ++answered;
    }
  return answered;
}
int Following(Call& call) { return Season(call).Get("following").Or(0); }  // a rank of the hall
int FollowType(Call& call) { return Season(call).Get("follow_type").Or(COMMON); }
int FollowedMinutes(Call& call) {
  const DateTime since(Season(call).Get("followed").Or(call.now.ticks));
  return std::min(int((call.now - since).TotalMinutes()), FOLLOW_MINUTES);
}
int VipBonus(Call& call) { return 250 * call.Player("UserStatus")["vip_level"].Or(0); }  // of 10000
// A mutual follow brings influence, too.
Value::List FollowGifts(Call& call, int minutes) {
  const int amount = minutes * (10000 + VipBonus(call)) / 10000;
  if (amount < 1) return {};
  Value::List gifts{ItemGift(COIN, amount)};
  if (FollowType(call) == MUTUAL) gifts.push_back(ItemGift(INFLUENCE, amount));
  return gifts;
}
Value::List UncollectedGifts(Call& call) {
  return Following(call) ? FollowGifts(call, FollowedMinutes(call)) : Value::List();
}
void Follow(Call& call, const Value& rank, int type) {
  Season(call)["following"] = rank;
  Season(call)["follow_type"] = type;
  Season(call)["followed"] = call.now.ticks;
}
void EndFollow(Call& call) {
  Grant(call, UncollectedGifts(call));
  Season(call)["following"] = 0;
}
// One ranker a day answers, while the hall in which she stands is open.
const PeriodTable Answers("star_answers", Period::Day, [](Call& call, const Period&) {
  auto& requests = Season(call)["requests"].EditList();
  const bool isMutual =
      Following(call) && FollowType(call) == MUTUAL && FollowedMinutes(call) < FOLLOW_MINUTES;
  if (requests.empty() || isMutual || call.now >= Season.Of(call).close) return;
  SendUncollected(call, "スターステージ", UncollectedGifts(call));
  const Value rank = requests.front()["rank"];
  requests.erase(requests.begin());
  Follow(call, rank, MUTUAL);
  SendMail(call, "相互フォローのお知らせ",
           Format("{0}さんが、相互フォロワー申請を承認しました。\n報酬は「神アイドル」で確認できます。",
                  InHall(call, rank.Or(0))["name"].ToText()),
           {});
});
void PaySeason(Call& call, const Period& season) {
  const int rank = OwnRank(call);
  if (rank < FIRST_RANK) PayPlace(call, "スターステージ", season.Name(), rank, StageGifts(rank, SEASONAL));
  Value::List gifts = UncollectedGifts(call);
  gifts.insert(gifts.begin(), ItemGift(INFLUENCE, PointsWaiting(call)));
  SendUncollected(call, "スターステージ", gifts);
  Influence(call).Take();
  call.player["star_last_rank"] = rank;
}
void SendFollowing(Call& call) {
  Row ranker = InHall(call, Following(call));
  ranker["season_id"] = Period::Season(call).number - 1;
  ranker["follow_type"] = FollowType(call);
  call.reply["FollowingUserData"] = std::move(ranker);
}
void SendHall(Call& call) {
  const bool isRanker = LastRank(call) <= HALL_SIZE, isFollower = !isRanker && Following(call);
  for (int rank = 1; rank <= HALL_SIZE; ++rank) {
    Row row = InHall(call, rank);
    const int own = rank == Following(call) ? FollowType(call) : 0;
    row["mutual_follower_count"] = Regulars(rank, MUTUAL) + (own == MUTUAL);
    row["mutual_follower_max"] = MUTUAL_MAX;
    row["common_follower_count"] = Regulars(rank, COMMON) + (own == COMMON);
    row["common_follower_max"] = COMMON_MAX;
    call.reply["SeasonRivalList"].EditList().push_back(std::move(row));
  }
  call.reply["ViewType"] = isRanker ? 1 : isFollower ? 2 : 0;
  call.reply["PvpGloryPrevSeason"] = Row{{"season_id", Period::Season(call).number - 1}};
  Sent(call)["UserPrevRank"] = LastRank(call);
  Sent(call)["MutualFollowRequestMaxCount"] = REQUESTS_MAX;
  if (isRanker) return void(call.reply["UserPublicPvpGloryFollowRequest"] = Requests(call));
  Sent(call)["UserPublicPvpGloryFollowRequest"] = Season(call)["requests"].AsList();
  if (!isFollower) return;
  SendFollowing(call);
  Sent(call)["UserPvpGloryFollowRewardRestSecond"] = 60 * (FOLLOW_MINUTES - FollowedMinutes(call));
}
bool CanFollow(Call& call, bool hasRoom) {  // a ranker follows nobody, also from a page of the last season
  if (hasRoom && LastRank(call) > HALL_SIZE && call.Number("rank") >= 1 && call.Number("rank") <= HALL_SIZE)
    return true;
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
  NoteVisit(call, CONTENT_ID_PVP_GLORY);
  Answers(call);  // from the first look
  if (FollowedMinutes(call) == FOLLOW_MINUTES) EndFollow(call);
  for (int purchase = 1; purchase <= EXTRA_BATTLES; ++purchase)
    call.reply["MasterData"].EditMap()["MstPvpGloryAddBattleCountCost"].EditList().push_back(
        Row{{"recover_count", purchase}, {"cost", PRICE_STEP * purchase}});
  const DateTime joined = call.Player("UserStatus")["create_time"].Or(call.now);
  call.reply["PvpGlorySeason"] =
      Row{{"season_id", Period::Season(call).number},
          {"close", Period::Season(call).CloseText()},
          {"start_battle_time", ToText(joined.AddMinutes(Settings::Number("SAMPLE_COUNTING_MINUTES")))}};
  call.reply["AutoRewardMax"] = REWARD_MAX;
  call.reply["PvpGloryFriendUserID"] = FriendIds(call);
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
  const int64_t bought = Tickets.Bought(call), total = bought + call.Count("count");
  if (total <= bought || total > EXTRA_BATTLES) return call.Refuse("これ以上は購入できません");
  if (!call.Pay(GEM, PRICE_STEP * (total * (total + 1) - bought * (bought + 1)) / 2))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "ジェムが足りません");
  Tickets.Buy(call, int(total - bought));
  SendState(call);
}
OPERATION(PvpGlory, receiveAutoReward) {
  if (const int points = PointsWaiting(call))
    call.reply["AddGift"] = Value::List{Gift(call, INFLUENCE, points)};
  Influence(call).Take();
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
    if (Tickets.Left(call) < 1) return call.Refuse("挑戦券が足りません");
    Tickets.Use(call);
  }
  StartMatchBattle(call, *rival, "star_attack", TEAMS);
}
OPERATION(PvpGlory, finishBattle) {
  FinishMatchBattle(call, [&](const MatchEnd& end) {
    const int before = OwnRank(call), rivalRank = RankOf(call, end.rival),
              after = end.isWin ? std::min(before, rivalRank) : before;
    AddHistory(call, "star_history",
               end.rival.Row({{"rival_user_id", end.rival.userId},
                              {"rival_server_id", end.rival.ServerId()},
                              {"rank", rivalRank},
                              {"power", end.rival.powerOfThree},
                              {"is_win", int(end.isWin)},
                              {"stats", end.stats}}));
    Influence(call).Keep(PointsWaiting(call));  // the new rank counts from now on
    Season(call)["rank"] = after;
    if (end.isWin) Tickets.GiveBack(call);
    return Row{{"before_ranking", before}, {"after_ranking", after}};
  });
}
OPERATION(PvpGlory, getHistory) { call.reply["HistoryList"] = call.Player("star_history").AsList(); }
OPERATION(PvpGlory, getBattleStats) {
  if (auto* match = call.Find("star_history", "id", call.Number("history_id")))
    call.reply["BattleStatsJson"] = match->Get("stats");
}

OPERATION(PvpGlory, getHallOfFame) {
  call.reply["PvpGloryFriendUserID"] = FriendIds(call);
  SendHall(call);
}
OPERATION(PvpGlory, requestMutual) {
  if (!CanFollow(call, Season(call)["requests"].AsList().size() < REQUESTS_MAX)) return;
  const Row request{{"rank", call.Number("rank")},
                    {"user_id", InHall(call, int(call.Number("rank")))["user_id"]}};
  Season(call)["requests"].EditList().push_back(request);
  SendHall(call);
}
OPERATION(PvpGlory, cancelRequestMutual) {
  std::erase_if(Season(call)["requests"].EditList(),
                [&](auto& request) { return request["rank"] == call.Number("rank"); });
  SendHall(call);
}
OPERATION(PvpGlory, requestCommon) {
  if (!CanFollow(call, !Following(call))) return;
  Follow(call, call.Number("rank"), COMMON);
  SendHall(call);
}
OPERATION(PvpGlory, getRankDataFromFollower) {
  if (!Following(call)) return call.Refuse("フォローしていません");
  const Row own = Follower(call, RowAt(call, OwnRank(call), OwnRank(call), call.now), FollowType(call),
                           FollowedMinutes(call));
  SendFollowing(call);
  SendFollowers(call, Following(call));
  call.reply["UserPublicFollow"].EditList().push_back(own);
  Sent(call)["UserVipRewardRatio"] = VipBonus(call);
  call.reply["GiftList"] =
      Row{{"PerMin", FollowGifts(call, 1)}, {"Total", FollowGifts(call, FOLLOW_MINUTES)}};
}
OPERATION(PvpGlory, cancelFollow) {
  EndFollow(call);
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

void Sample::SendBlessingMark(Call& call) {
  call.reply["IsPvpGloryBuffBadgeActive"] = int(IsOpen(call, CONTENT_ID_PVP_GLORY_BUFF) && CanBless(call));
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
  call.Pay(INFLUENCE, next.Get("amount_1").Or(0));
  call.Pay(COIN, next.Get("amount_2").Or(0));
  call.Player("UserPvpGloryBuff") = next;
  call.Send("UserPvpGloryBuff");
  SendBlessingMark(call);
}
