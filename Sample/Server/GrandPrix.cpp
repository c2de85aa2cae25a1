// The qualifying of the grand prix.
#include "Sample/Server/GrandPrix.h"

#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::GrandPrix;
using Row = Value::Map;

namespace {
constexpr int FREE_BATTLES = 3, DAILY_BATTLES = 10, BATTLE_PRICE = 50, FIRST_POINTS = 90, WIN_POINTS = 15;

void PayToday(Call& call, const Period&);
const PeriodTable Today("grand_prix_today", Period::Day, PayToday);

int BattlesToday(Call& call) { return Today(call).Get("battles").Or(0); }
int Count(Call& call, const char* field) { return Season(call).Get(field).Or(0); }
int OwnPoints(Call& call) { return Season(call).Get("point").Or(FIRST_POINTS); }
int PointsOf(Call& call, const Rival& rival) {
  const Period season = Season.Of(call),
               qualifying{season.number, season.open, season.open.AddDays(QUALIFYING_DAYS)};
  return int((rival.level * rival.level / 12 + 20) * ShareReached(qualifying, call));
}
const Value& RankOf(int points) {
  auto& ranks = Content::Table("MstPvpExtraRank");
  return *std::ranges::find_if(ranks.rbegin(), ranks.rend() - 1,
                               [=](auto& rank) { return rank["point_min"].Or(0) <= points; });
}
int PlaceWith(Call& call, int points) {
  const auto isAhead = [&](auto& rival) { return PointsOf(call, rival) > points; };
  return 1 + int(std::ranges::count_if(Rival::All(), isAhead));
}
Row OwnStanding(Call& call) {
  const int points = OwnPoints(call);
  return {{"point", points},
          {"rank", HasJoined(call) ? PlaceWith(call, points) : 0},
          {"rank_id", RankOf(points)["rank_id"]},
          {"rank_name", RankOf(points)["rank_name"]}};
}
// Each row of a table of rewards has a bit in a field of the state.
Value::List Rewards(Call& call, bool isDaily) {
  auto rewards = Content::Table(isDaily ? "PvpExtraDailyReward" : "MstPvpExtraRank");
  for (int bit = 1; auto& row : rewards) {
    const bool isReached = isDaily ? Today(call).Get(row["condition_type"] == 1 ? "battles" : "wins").Or(0) >=
                                         row["condition_count"].Or(0)
                                   : Count(call, "best_rank") >= row["rank_id"].Or(0);
    const bool isReceived = (isDaily ? Today : Season)(call).Get("received").Or(0) & bit;
    row.EditMap()["bit"] = std::exchange(bit, bit * 2);
    row.EditMap()["receivable"] = int(isReached && !isReceived);
    row.EditMap()["received"] = int(isReceived);
  }
  return rewards;
}
Value::List GiftsOf(const Value& reward) {
  if (!reward["item_id"].IsNil()) return {ItemGift(reward["item_id"].Or(0), reward["amount"].Or(0))};
  return {ItemGift(GEM, reward["first_reward_gem"].Or(0)), ItemGift(COIN, reward["first_reward_coin"].Or(0))};
}
void SendUnreceived(Call& call, bool isDaily) {
  Value::List gifts;
  for (auto& reward : Rewards(call, isDaily))
    if (reward["receivable"].Or(0)) std::ranges::copy(GiftsOf(reward), std::back_inserter(gifts));
  SendUncollected(call, "グランプリ", gifts);
}
void PayToday(Call& call, const Period&) { SendUnreceived(call, true); }
void SendRanking(Call& call) {
  Value::List rows;
  if (HasJoined(call))
    rows.push_back(OwnRow(call, MatchPower(call, "grand_prix_defense"), {{"point", OwnPoints(call)}}));
  for (auto& rival : Rival::All()) rows.push_back(rival.Row({{"point", PointsOf(call, rival)}}));
  std::ranges::stable_sort(rows, std::greater(), [](const Value& row) { return row["point"].Or(0); });
  for (int rank = 1; auto& row : rows) row.EditMap()["rank"] = rank++;
  call.reply["PvpExtraQualifyRanking"] = std::move(rows);
}
void SendState(Call& call) {
  call.reply["PvpExtraSeason"] = Row{{"season_id", Period::Season(call).number},
                                     {"close_qualify", QualifyingEnd(call)},
                                     {"open_final_tournament", QualifyingEnd(call)},
                                     {"phase", PresentPhase(call)},
                                     {"phase_name", PhaseName(call)},
                                     {"badge_bet_reward", int(Winnings(call) > 0)}};
  call.reply["MasterData"].EditMap()["MstPvpExtraRank"] = Content::Table("MstPvpExtraRank");
  const int battles = IsQualifying(call) ? DAILY_BATTLES : 0;
  Row user{{"UserPvpExtraRanking", OwnStanding(call)},
           {"UserPvpExtra", Row{{"battle_count", BattlesToday(call)},
                                {"win_count", Today(call).Get("wins").Or(0)},
                                {"win_streak", Count(call, "streak")},
                                {"rank_id_max", Count(call, "best_rank")},
                                {"use_point", Count(call, "use_point")},
                                {"qualify_free_battle_count", std::min(battles, FREE_BATTLES)},
                                {"qualify_battle_count_max", battles},
                                {"qualify_use_gem", Value::List{0, BATTLE_PRICE}}}},
           {"UserPvpExtraDailyReward", Rewards(call, true)},
           {"UserPvpExtraSeasonReward", Rewards(call, false)},
           {"UserPartyAttack", MatchParties(call, "grand_prix_attack")},
           {"UserPartyDefense", MatchParties(call, "grand_prix_defense")}};
  for (auto& [table, rows] : user) call.reply["UserData"].EditMap()[table] = rows;
}
void ReceiveRewards(Call& call, bool isDaily) {
  for (auto& row : Rewards(call, isDaily)) {
    auto isAsked = [&](const char* key) { return !call.Number(key) || row[key] == call.Number(key); };
    if (!row["receivable"].Or(0) ||
        !std::ranges::all_of(std::array{"condition_type", "condition_count", "rank_id"}, isAsked))
      continue;
    Add((isDaily ? Today : Season)(call), "received", row["bit"].Or(0));
    Grant(call, GiftsOf(row));
  }
  SendState(call);
}

}  // namespace

const PeriodTable GrandPrix::Season("grand_prix", Period::Season, [](Call& call, const Period& season) {
  SendUnreceived(call, false);
  PayTournament(call, season);
});
bool GrandPrix::HasJoined(Call& call) { return Count(call, "best_rank") > 0; }
void GrandPrix::SendMark(Call& call) {
  const auto hasReward = [&](bool isDaily) {
    return std::ranges::any_of(Rewards(call, isDaily), [](auto& row) { return row["receivable"] == 1; });
  };
  const bool isFree = IsQualifying(call) && BattlesToday(call) < FREE_BATTLES;
  call.reply["IsPvpExtraBadgeActive"] =
      int(isFree || hasReward(true) || hasReward(false) || Winnings(call) > 0);
}

OPERATION(PvpExtra, index) { SendState(call); }
OPERATION(PvpExtra, getQualifyData) {
  SendState(call);
  SendRanking(call);
}
OPERATION(PvpExtra, getQualifyRanking) { SendRanking(call); }
OPERATION(PvpExtra, getQualifyHistory) {
  call.reply["UserData"].EditMap()["UserPvpExtraHistory"] = call.Player("grand_prix_history").AsList();
}
OPERATION(PvpExtra, receiveQualifyDailyReward) { ReceiveRewards(call, true); }
OPERATION(PvpExtra, receiveQualifySeasonReward) { ReceiveRewards(call, false); }
OPERATION(PvpExtra, partyEdit) {
  constexpr int ATTACK_MODE = 121;
  SaveParty(call, call.Number("stage_mode") == ATTACK_MODE ? "grand_prix_attack" : "grand_prix_defense");
}
OPERATION(PvpExtra, startBattle) {
  if (AnswerReplay(call)) return;
  if (!IsQualifying(call)) return call.Refuse("グランプリの期間が終了しました");
  if (BattlesToday(call) >= DAILY_BATTLES) return call.Refuse("本日のライブ回数を全て消費しました");
  if (BattlesToday(call) >= FREE_BATTLES && !call.Pay(GEM, BATTLE_PRICE))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "ジェムが足りません");
  Add(Today(call), "battles", 1);
  Season(call)["use_point"] = std::clamp<int64_t>(call.Number("use_point"), 0, OwnPoints(call));
  StartMatchBattle(call,
                   Rival::All()[std::min(size_t(PlaceWith(call, OwnPoints(call))), Rival::All().size()) - 1],
                   "grand_prix_attack");
}
OPERATION(PvpExtra, finishBattle) {
  FinishMatchBattle(call, [&](const MatchEnd& end) {
    Row before = OwnStanding(call);
    const int stake = Count(call, "use_point"),
              change = end.isWin ? WIN_POINTS + 2 * stake + Count(call, "streak") : -stake;
    const int points = std::max(OwnPoints(call) + change, 0),
              streak = end.isWin ? Count(call, "streak") + 1 : 0;
    const int bestRank = std::max(Count(call, "best_rank"), RankOf(points)["rank_id"].Or(1));
    Season(call)["point"] = points;
    Season(call)["streak"] = streak;
    Season(call)["best_rank"] = bestRank;
    Add(Today(call), "wins", end.isWin);
    EnterTournament(call);
    Row entry{{"rival_user_point", PointsOf(call, end.rival)},
              {"change_point", change},
              {"is_win", int(end.isWin)},
              {"stats_json", end.stats.front()}};
    for (auto& [field, value] : end.rival.Row()) entry["rival_user_" + field] = value;
    AddHistory(call, "grand_prix_history", std::move(entry));
    Row after = OwnStanding(call);
    return Row{{"BeforeRank", before["rank"]},      {"AfterRank", after["rank"]},
               {"BeforePoint", before["point"]},    {"AfterPoint", after["point"]},
               {"BeforeRankID", before["rank_id"]}, {"AfterRankID", after["rank_id"]}};
  });
}
