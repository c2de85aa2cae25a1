// The arena's hub, its normal league of points and its high league of places.
#include "Sample/Server/Arena.h"

#include <numeric>

#include "Sample/Server/Draws.h"
#include "Sample/Server/Friends.h"
#include "Sample/Server/GiftPacks.h"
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
constexpr int ARENA_COIN = 1030004, NORMAL_TICKET = 8210001, TICKET_PRICE = 100;
constexpr int RIVALS_OFFERED = 5;

// Those around a place in the list of all; each refresh moves on by one.
std::vector<int> PlacesAround(int place, int refreshes) {
  const int last = int(Rival::All().size()) - RIVALS_OFFERED;
  const int first = std::clamp(place - RIVALS_OFFERED / 2, 2, last) - refreshes % 3;
  std::vector<int> places(RIVALS_OFFERED);
  std::iota(places.begin(), places.end(), first);
  return places;
}
void SendParties(Call& call, const std::string& league, int count) {
  for (auto [side, table, power] : {std::tuple("_attack", "UserPartyAttack", "attack_party_power"),
                                    std::tuple("_defense", "UserPartyDefense", "deffense_party_power")}) {
    call.reply["UserData"].EditMap()[table] = MatchParties(call, league + side, count);
    call.reply[power] = MatchPower(call, league + side, count);
  }
}
const Rival* Challenged(Call& call) {
  auto* rival = Rival::Find(call.Number("enemy_user_id"));
  if (!rival) call.Refuse("対戦相手が見つかりません");
  return rival;
}

// ---------------------------------------------------------------- the normal league
constexpr int FIRST_POINTS = 1000, POINTS_LOST = 10;

void PayDays(Call& call, const Period& last);
void PaySeason(Call& call, const Period& season);
const PeriodTable Today("arena_today", Period::Day, PayDays);
const PeriodTable Season("arena", Period::Season, PaySeason);

int FreeBattles(Call& call) { return 3 + Shop::PassBonus(call, Shop::FREE_CHALLENGES); }
bool HasFreeBattle(Call& call) { return Today(call).Get("battles").Or(0) < FreeBattles(call); }
int OwnPoints(Call& call) { return Season(call).Get("point").Or(FIRST_POINTS); }
int PointsOf(Call& call, const Rival& rival) {
  return FIRST_POINTS + int((6 * rival.level - 80) * ShareReached(Season.Of(call), call));
}
int NormalRank(Call& call) {
  const auto isAhead = [&](auto& rival) { return PointsOf(call, rival) > OwnPoints(call); };
  return 1 + int(std::ranges::count_if(Rival::All(), isAhead));
}
bool HasPlayed(Call& call) { return Season(call).Get("battles").Or(0) > 0; }
int OwnRank(Call& call) { return HasPlayed(call) ? NormalRank(call) : 0; }
Value::List ReachedRewards(Call& call) {
  auto& all = Content::Table("PvpBattleReward");
  Value::List reached;
  for (size_t i = Season(call).Get("received").Or(0); i < all.size(); ++i)
    if (all[i]["battle_count"].Or(0) <= Season(call).Get("battles").Or(0)) reached.push_back(all[i]);
  return reached;
}
// For each day since the player's last one, until the season's end.
void PayDays(Call& call, const Period& last) {
  if (!HasPlayed(call)) return;
  const int days = (std::min(call.now.Date(), Season.Of(call).close) - last.open.Date()).Days();
  auto gifts = StageGifts(NormalRank(call), DAILY);
  for (auto& gift : gifts) gift.EditMap()["amount"] = days * gift["amount"].Or(0);
  PayPlace(call, "チャレンジステージ", "デイリー", NormalRank(call), gifts);
}
void PaySeason(Call& call, const Period& season) {
  const int rank = NormalRank(call);
  if (HasPlayed(call)) PayPlace(call, "チャレンジステージ", season.Name(), rank, StageGifts(rank, SEASONAL));
  SendUncollected(call, "チャレンジステージ", ReachedRewards(call));
}
Row NormalRow(Call& call, const Rival& rival) {
  return RelatedRow(call, rival, {{"power", rival.power}, {"point", PointsOf(call, rival)}});
}
Row WithParty(Call& call, const Rival& rival) {
  Row row = NormalRow(call, rival);
  row["EnemyInfoList"] = rival.TeamFor().Describe(UnitConst::TeamType::ENEMY);
  return row;
}
Value::List NormalRanking(Call& call, size_t length) {
  Value::List rows;
  if (HasPlayed(call))
    rows.push_back(OwnRow(call, MatchPower(call, "arena_defense"), {{"point", OwnPoints(call)}}));
  for (auto& rival : Rival::All()) rows.push_back(NormalRow(call, rival));
  std::ranges::stable_sort(rows, std::greater(), [](const Value& row) { return row["point"].Or(0); });
  rows.resize(std::min(rows.size(), length));
  for (int rank = 1; auto& row : rows) row.EditMap()["rank"] = rank++;
  return rows;
}
void SendNormalRivals(Call& call) {
  Value::List rivals;
  for (int place : PlacesAround(NormalRank(call), call.player["arena_refreshes"].Or(0)))
    rivals.push_back(WithParty(call, Rival::All()[place]));
  call.reply["RivalList"] = std::move(rivals);
}
void NoteNormalBattle(Call& call, const Rival& rival, bool isWin, int change, const Value& stats) {
  Row row = NormalRow(call, rival);
  row["rival_user_id"] = rival.userId;
  row["is_win"] = int(isWin);
  row["change_point"] = change;
  row["stats_json"] = stats;
  AddHistory(call, "arena_history", std::move(row));
}
// A newcomer has been visited once, at no cost, so that there is something to avenge.
void WelcomeToNormal(Call& call) {
  if (!call.Player("arena_history").AsList().empty()) return;
  auto& visitor = Rival::All()[Rival::All().size() * 3 / 4];
  MatchParties(call, "arena_defense");
  NoteNormalBattle(call, visitor, false, 0,
                   InventStats(BattleConst::StageMode::PVP_ATTACK, visitor.name, visitor.TeamFor(),
                               OwnRow(call, 0)["name"].ToText(), SavedTeam(call, "arena_defense")));
  call.player["arena_unseen"] = 1;
}

// ---------------------------------------------------------------- the high league
constexpr int HIGH_BATTLES = 3, HIGH_MATCHES = 5, LEAGUES = 7, LEAGUE_SIZE = 6, COIN_MAX = 12000,
              FIRST_HOURS = 24;

// Places count from 0 through all leagues. The player stands before the rival of the same place.
void PayHighSeason(Call& call, const Period& season);
const MatchTickets HighTickets("high_tickets", HIGH_MATCHES);
const PeriodTable HighSeason("high_league", Period::Season, PayHighSeason);

int OwnPlace(Call& call) { return HighSeason(call).Get("place").Or(int(Rival::All().size())); }
int PlaceOf(Call& call, const Rival& rival) {
  const int place = PlaceOn(Ladder(call.now), rival);
  return place + (place >= OwnPlace(call));
}
int LeagueAt(int place) { return std::max(LEAGUES - place / LEAGUE_SIZE, 1); }
int RankAt(int place) { return place - (LEAGUES - LeagueAt(place)) * LEAGUE_SIZE + 1; }
int CoinsAt(int place) { return std::max(500 - 10 * place, 60); }
bool IsPlaced(Call& call) { return !HighSeason(call).Get("place").IsNil(); }
int OwnHighRank(Call& call) { return IsPlaced(call) ? RankAt(OwnPlace(call)) : 0; }
std::string RankText(int rank) { return rank ? Format("{0}位", rank) : "ランク外"; }
Row Standing(int place) {
  return {{"league_rank", LeagueAt(place)}, {"rank", RankAt(place)}, {"coin_add", CoinsAt(place)}};
}
Row HighRow(Call& call, const Rival& rival) {
  Row row = rival.Row(Standing(PlaceOf(call, rival)));
  row["power"] = rival.powerOfThree;
  return row;
}
Gathering Hours(Call& call) { return {call, "high_collected", 3600, FIRST_HOURS}; }
int CoinsWaiting(Call& call) { return Hours(call).Amount(COIN_MAX, CoinsAt(OwnPlace(call))); }
Row HighState(Call& call) {
  const int place = OwnPlace(call), left = HighTickets.Left(call);
  return {{"can_battle", int(left > 0)},  {"battle_count", left},       {"league_rank", LeagueAt(place)},
          {"ranking", OwnHighRank(call)}, {"coin_add", CoinsAt(place)}, {"coin", CoinsWaiting(call)},
          {"coin_max", COIN_MAX}};
}
void PayHighSeason(Call& call, const Period& season) {
  if (!IsPlaced(call)) return;
  const int place = OwnPlace(call) + 1;
  PayPlace(call, "ジャンプアップステージ総合", season.Name(), place, StageGifts(place, SEASONAL));
  SendUncollected(call, "ジャンプアップステージ", {ItemGift(ARENA_COIN, CoinsWaiting(call))});
  Hours(call).Take();
}
bool HasCoinsWaiting(Call& call) { return CoinsWaiting(call) > 0; }
void SendHighRivals(Call& call) {
  Value::List rivals;
  for (int place : PlacesAround(OwnPlace(call) - RIVALS_OFFERED / 2 - 1, call.player["high_refreshes"].Or(0)))
    rivals.push_back(HighRow(call, *Ladder(call.now)[place]));
  call.reply["RivalList"] = std::move(rivals);
}
}  // namespace

void Sample::SendArenaMarks(Call& call) {
  call.reply["IsPvpGloryBadgeActive"] = int(AwaitsVisit(call, CONTENT_ID_PVP_GLORY));
  call.reply["IsPvpSurvivalBadgeActive"] = int(AwaitsVisit(call, CONTENT_ID_PVP_SURVIVAL));
  call.reply["IsPvpBadgeActive"] = int(HasFreeBattle(call));
  call.reply["IsPvpHighBadgeActive"] = int(HasCoinsWaiting(call));
}
Row Sample::BestOfStages(Call& call) { return NormalRanking(call, 1).front().AsMap(); }

OPERATION(Pvp, index) {
  auto season = [&](Row more) {
    more["season_id"] = Period::Season(call).number;
    more["close"] = Period::Season(call).CloseText();
    return more;
  };
  call.reply["SeasonNormal"] = season({{"ranking", RankText(OwnRank(call))},
                                       {"season_battle_count", Season(call).Get("battles").Or(0)},
                                       {"badge", int(HasFreeBattle(call))}});
  call.reply["SeasonHigh"] = season({{"ranking", RankText(OwnHighRank(call))},
                                     {"add_coin", CoinsAt(OwnPlace(call))},
                                     {"badge", int(HasCoinsWaiting(call))}});
  call.reply["SeasonGlory"] = season({{"badge", int(AwaitsVisit(call, CONTENT_ID_PVP_GLORY))}});
  call.reply["SeasonSurvival"] = season({{"badge", int(AwaitsVisit(call, CONTENT_ID_PVP_SURVIVAL))}});
}
OPERATION(Pvp, itemBuy) {
  const int64_t count = call.Count("num");
  if (call.Number("item_id") != NORMAL_TICKET || count < 1)
    return call.Refuse("このアイテムは購入できません");
  if (!call.Pay(GEM, count * TICKET_PRICE))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "ジェムが足りません");
  Gift(call, NORMAL_TICKET, count);
}

OPERATION(PvpNormal, getPvpData) {
  WelcomeToNormal(call);
  call.reply["season_id"] = Period::Season(call).number;
  call.reply["season_close"] = Period::Season(call).CloseText() + "まで";
  call.reply["user_point"] = OwnPoints(call);
  call.reply["user_rank"] = OwnRank(call);
  call.reply["battle_count"] = Today(call).Get("battles").Or(0);
  call.reply["free_battle_count"] = FreeBattles(call);
  call.reply["season_battle_count"] = Season(call).Get("battles").Or(0);
  call.reply["receive_count"] = Season(call).Get("received").Or(0);
  call.reply["history_badge"] = call.player["arena_unseen"].Or(0);
  call.reply["ranking_top3"] = NormalRanking(call, 3);
  for (auto* table : {"PvpRanking", "PvpReward", "PvpWinRewardLot", "PvpBattleReward"})
    call.reply["MasterData"].EditMap()[table] = Content::Table(table);
  SendParties(call, "arena", 1);
  SendNormalRivals(call);
}
OPERATION(PvpNormal, getRivalList) {
  Add(call.player, "arena_refreshes", call.Number("refresh") != 0);
  SendNormalRivals(call);
}
OPERATION(PvpNormal, getRanking) { call.reply["ranking_top50"] = NormalRanking(call, 50); }
OPERATION(PvpNormal, getHistory) {
  call.player["arena_unseen"] = 0;
  auto history = call.Player("arena_history").AsList();
  for (auto& row : history)
    if (auto* rival = Rival::Find(row["rival_user_id"].Or(int64_t(0)))) {
      const Row present = WithParty(call, *rival);
      for (auto* field : {"point", "EnemyInfoList"}) row.EditMap()[field] = present.Get(field);
    }
  call.reply["HistoryList"] = std::move(history);
}
OPERATION(PvpNormal, recieveBattleReward) {
  const auto gifts = ReachedRewards(call);
  for (auto& gift : gifts) Receive(call, gift);
  Add(Season(call), "received", std::ssize(gifts));
  call.reply["AddGift"] = gifts;
}
OPERATION(PvpNormal, partyEdit) { SaveDefense(call, "arena_defense"); }
OPERATION(PvpNormal, startBattle) {
  if (AnswerReplay(call)) return;
  auto* rival = Challenged(call);
  if (!rival) return;
  if (!HasFreeBattle(call) && !call.Pay(NORMAL_TICKET, 1))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "挑戦券が足りません");
  Add(Today(call), "battles", 1);
  if (call.Number("is_rematch"))
    for (auto& row : call.Player("arena_history").EditList())
      if (row["rival_user_id"] == rival->userId) row.EditMap()["is_rematched"] = true;
  StartMatchBattle(call, *rival, "arena_attack");
}
OPERATION(PvpNormal, finishBattle) {
  FinishMatchBattle(call, [&](const MatchEnd& end) {
    const int points = OwnPoints(call), rank = OwnRank(call);
    const int change =
        end.isWin ? std::clamp(14 - int(std::ceil((points - PointsOf(call, end.rival)) / 30.)), 1, 50)
                  : -POINTS_LOST;
    Season(call)["point"] = points + change;
    Add(Season(call), "battles", 1);
    NoteNormalBattle(call, end.rival, end.isWin, change, end.stats.front());
    Row result{{"BeforePoint", points},
               {"AfterPoint", points + change},
               {"BeforeRanking", rank},
               {"AfterRanking", OwnRank(call)}};
    if (!end.isWin) return result;
    auto& lots = Content::Table("PvpWinRewardLot");
    auto& lot = DrawAny(call, lots);
    Gift(call, lot["item_id"].Or(0), lot["amount"].Or(0));
    result["WinReward"] = Value::List{lot};
    return result;
  });
}

OPERATION(PvpHigh, getPvpHighData) {
  call.reply["season_id"] = Period::Season(call).number;
  call.reply["close"] = Period::Season(call).CloseText();
  call.reply["ranking"] = "ランク外";
  call.reply["pvp_high"] = HighState(call);
  SendParties(call, "high", HIGH_BATTLES);
  SendHighRivals(call);
}
OPERATION(PvpHigh, getHighRivalList) {
  Add(call.player, "high_refreshes", call.Number("refresh") != 0);
  SendHighRivals(call);
}
OPERATION(PvpHigh, getRivalDefenceParty) {
  if (auto* rival = Challenged(call)) call.reply["EnemyInfoList"] = DefenseOf(*rival, HIGH_BATTLES);
}
OPERATION(PvpHigh, aquireArenaCoin) {
  if (const int coins = CoinsWaiting(call))
    call.reply["Gift"] = Row{{"addGift", Value::List{Gift(call, ARENA_COIN, coins)}}};
  Hours(call).Take();
  call.reply["pvp_high"] = HighState(call);
}
OPERATION(PvpHigh, getRanking) {
  Value::List rows;
  for (auto* rival : Ladder(call.now)) rows.push_back(HighRow(call, *rival));
  if (OwnHighRank(call))
    rows.insert(rows.begin() + OwnPlace(call),
                OwnRow(call, MatchPower(call, "high_defense", HIGH_BATTLES), Standing(OwnPlace(call))));
  std::erase_if(rows, [&](const Value& row) { return row["league_rank"] != call.Number("league_rank"); });
  call.reply["Ranking"] = std::move(rows);
}
OPERATION(PvpHigh, getHistoryHigh) { call.reply["HistoryList"] = call.Player("high_history").AsList(); }
OPERATION(PvpHigh, getBattleStats) {
  if (auto* match = call.Find("high_history", "id", call.Number("history_id")))
    call.reply["BattleStatsJson"] = match->Get("stats");
}
OPERATION(PvpHigh, partyEdit) { SaveDefense(call, "high_defense", HIGH_BATTLES); }
OPERATION(PvpHigh, startBattle) {
  if (AnswerReplay(call)) return;
  auto* rival = Challenged(call);
  if (!rival) return;
  if (call.Number("battle_index") == 0) {
    if (HighTickets.Left(call) < 1) return call.Refuse("本日の挑戦回数を使い切りました");
    HighTickets.Use(call);
  }
  StartMatchBattle(call, *rival, "high_attack", HIGH_BATTLES);
}
OPERATION(PvpHigh, finishBattle) {
  FinishMatchBattle(call, [&](const MatchEnd& end) {
    Row result{{"before_ranking", OwnHighRank(call)}, {"before_coin_add", CoinsAt(OwnPlace(call))}};
    Row entry = HighRow(call, end.rival);
    entry["rival_user_id"] = end.rival.userId;
    entry["is_win"] = int(end.isWin);
    entry["stats"] = end.stats;
    AddHistory(call, "high_history", std::move(entry));
    if (end.isWin) {
      Hours(call).Keep(CoinsWaiting(call));  // the new place counts from now on
      const int place = std::min(OwnPlace(call), PlaceOf(call, end.rival));
      HighSeason(call)["place"] = place;
      HighTickets.GiveBack(call);
    }
    result["after_ranking"] = OwnHighRank(call);
    result["after_coin_add"] = CoinsAt(OwnPlace(call));
    return result;
  });
}
