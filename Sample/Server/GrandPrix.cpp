// The grand prix. Each month has its qualifying; then the best, with all who have taken part, play a
// tournament of one round each evening, whose matches can be bet on.
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace Sample;
namespace ExtraPhase = AppConstData::Pvp::ExtraPhase;
using Row = Value::Map;

namespace {
constexpr int COIN = 1030010;
constexpr int FREE_BATTLES = 3, DAILY_BATTLES = 10, BATTLE_PRICE = 50, FIRST_POINTS = 90, WIN_POINTS = 15;

// ---------------------------------------------------------------- the phases
constexpr const char* ROUNDS[]{"ブロック1回戦", "ブロック2回戦", "ブロック決勝",
                               "準々決勝",      "準決勝",        "決勝戦"};
constexpr int LAST_ROUND = std::size(ROUNDS), QUALIFYING_DAYS = 19, PARTY_DAYS = 2, EVENING = 21;

DateTime QualifyingEnd(Call& call) { return Period::Season(call).open.AddDays(QUALIFYING_DAYS); }
DateTime TimeOf(Call& call, int round) {
  return QualifyingEnd(call).AddDays(PARTY_DAYS + round - 1).AddHours(EVENING);
}
bool IsQualifying(Call& call) { return call.now < QualifyingEnd(call); }
bool IsPartyOpen(Call& call) { return call.now < QualifyingEnd(call).AddDays(PARTY_DAYS); }
int NextRound(Call& call) {  // 0 before the tournament, one more than there are after it
  int round = IsPartyOpen(call) ? 0 : 1;
  while (round && round <= LAST_ROUND && call.now >= TimeOf(call, round)) ++round;
  return round;
}
int PresentPhase(Call& call) {
  if (IsQualifying(call)) return ExtraPhase::EXTRA_PHASE_QUALIFY;
  return ExtraPhase::EXTRA_PHASE_WAIT_LOCK_PARTY + NextRound(call);
}
bool IsBettingOpen(Call& call) { return NextRound(call) >= 1 && NextRound(call) <= LAST_ROUND; }

// ---------------------------------------------------------------- the qualifying
void PayToday(Call& call, const Period&);
void PaySeason(Call& call, const Period& season);
const PeriodTable Today("grand_prix_today", Period::Day, PayToday);
const PeriodTable Season("grand_prix", Period::Season, PaySeason);

int BattlesToday(Call& call) { return Today(call).Get("battles").Or(0); }
int Count(Call& call, const char* field) { return Season(call).Get(field).Or(0); }
int OwnPoints(Call& call) { return Season(call).Get("point").Or(FIRST_POINTS); }
bool HasJoined(Call& call) { return Count(call, "best_rank") > 0; }
std::string PhaseName(Call& call) {
  return Period::Season(call).Name() + " " +
         (IsBettingOpen(call)  ? Format("{0} ベット受付中", ROUNDS[NextRound(call) - 1])
          : !IsPartyOpen(call) ? "全試合終了"
          : HasJoined(call)    ? "決勝進出！編成受付中"
                               : "編成受付中");
}
std::string Deadline(Call& call) {
  const auto end =
      IsPartyOpen(call) ? TimeOf(call, 1).Date() : TimeOf(call, std::min(NextRound(call), LAST_ROUND));
  return Format("{0} {1}月{2}日 {3}:00", IsPartyOpen(call) ? "編成受付" : "ベット受付", end.Month(),
                end.Day(), end.Hour());
}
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
int64_t Winnings(Call& call);
void SendState(Call& call) {
  call.reply["PvpExtraSeason"] = Row{{"season_id", Period::Season(call).number},
                                     {"close_qualify", QualifyingEnd(call)},
                                     {"open_final_tournament", QualifyingEnd(call)},
                                     {"phase", PresentPhase(call)},
                                     {"phase_name", PhaseName(call)},
                                     {"badge_bet_reward", int(Winnings(call) > 0)}};
  call.reply["MasterData"].EditMap()["MstPvpExtraRank"] = Content::Table("MstPvpExtraRank");
  Row user{{"UserPvpExtraRanking", OwnStanding(call)},
           {"UserPvpExtra", Row{{"battle_count", BattlesToday(call)},
                                {"win_count", Today(call).Get("wins").Or(0)},
                                {"win_streak", Count(call, "streak")},
                                {"rank_id_max", Count(call, "best_rank")},
                                {"use_point", Count(call, "use_point")},
                                {"qualify_free_battle_count", FREE_BATTLES},
                                {"qualify_battle_count_max", DAILY_BATTLES},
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
void SaveParty(Call& call, const std::string& table) {
  KeepParties(call, table);
  call.reply["UserData"].EditMap()["UserParty"] = MatchParties(call, table);
}

// ---------------------------------------------------------------- the tournament
constexpr int BLOCKS = 8, BLOCK_ROUNDS = 3, STAKE = 100000, BLOCK_OF_PLAYER = 2;

struct Entrant {
  const Rival* rival;  // none: the player
  int64_t power;
};
// Who is entered in a season's tournament stays so: its bracket can be looked up for ever.
int64_t OwnPower(Call& call, int season) {
  return call.Player("grand_prix_finals")[std::to_string(season)].Or(int64_t(0));
}
bool IsFinalist(Call& call, int season) { return OwnPower(call, season) > 0; }
void EnterTournament(Call& call) {
  const int64_t power = MatchPower(call, "grand_prix_final");
  call.Player("grand_prix_finals").EditMap()[std::to_string(Period::Season(call).number)] = power;
}

// Each block has one of the best eight, whose form changes with the seasons; the others fill several blocks,
// which tires them. The player takes the place of the best of a block. The stronger wins.
struct Tournament {
  Call& call;
  int season;

  Entrant At(int block, int round, int position) const {
    if (round == BLOCK_ROUNDS + 1) return Winner(position, BLOCK_ROUNDS, 1);
    if (round > 1) return Winner(block, round - 1, position);
    if (position == block && block == BLOCK_OF_PLAYER && IsFinalist(call, season))
      return {nullptr, OwnPower(call, season)};
    auto& all = Rival::All();
    const bool isBest = position == block;
    auto& rival = isBest ? all[(block * 3 + season) % BLOCKS]
                         : all[BLOCKS + (block * 5 + position * 3 + season) % (all.size() - BLOCKS)];
    return {&rival, rival.power * (isBest ? 95 + (season * 7 + rival.userId * 3) % 11 : 90) / 100};
  }
  int WinnerAt(int block, int round, int match) const {  // a position
    const bool isUpper = At(block, round, 2 * match - 1).power >= At(block, round, 2 * match).power;
    return 2 * match - isUpper;
  }
  Entrant Winner(int block, int round, int match) const {
    return At(block, round, WinnerAt(block, round, match));
  }
  std::vector<Entrant> BestEight() const {
    std::vector<Entrant> best{Winner(1, LAST_ROUND, 1)};
    for (int round = LAST_ROUND; round > BLOCK_ROUNDS; --round)
      for (int match = 1; match <= 1 << (LAST_ROUND - round); ++match)
        best.push_back(At(1, round, 4 * match - 1 - WinnerAt(1, round, match)));
    return best;
  }
  int OwnPlace() const {
    int place = 64;
    for (int round = 1, block = BLOCK_OF_PLAYER, position = block; round <= LAST_ROUND; ++round, place /= 2) {
      position = (position + 1) / 2;
      if (Winner(block, round, position).rival) return place;
      if (round == BLOCK_ROUNDS) position = std::exchange(block, 1);
    }
    return place;
  }
};
Tournament Present(Call& call) { return {call, Period::Season(call).number}; }

Team FinalTeam(Call& call, const Rival* rival, int party = 0) {
  if (rival) return rival->TeamFor(party);
  MatchParties(call, "grand_prix_final");
  return SavedTeam(call, "grand_prix_final");
}
Row Describe(Call& call, const Rival* rival, Row more = {}) {
  if (!rival) return OwnRow(call, MatchPower(call, "grand_prix_final"), std::move(more));
  for (auto& guild : Content::Table("RivalGuild"))
    if (const auto member = rival->userId - guild["leader_user_id"].Or(int64_t(0));
        member >= 0 && member < guild["member_count"].Or(0))
      more["guild_name"] = guild["name"];
  return rival->Row(std::move(more));
}

// ---------------------------------------------------------------- the bets
// On the first match of a round in each block.
Row Pairing(const Tournament& tournament, int round, int block, int betOn) {
  Row match{{"season_id", tournament.season},
            {"round_id", round},
            {"block_id", block},
            {"round_name", ROUNDS[round - 1]},
            {"bet_gold", STAKE}};
  const Entrant left = tournament.At(block, round, 1), right = tournament.At(block, round, 2);
  const int percent = int(100 * left.power / (left.power + right.power));
  match["left_user"] = Describe(tournament.call, left.rival,
                                {{"position_id", 1}, {"is_bet", int(betOn == 1)}, {"bet_percent", percent}});
  match["right_user"] =
      Describe(tournament.call, right.rival,
               {{"position_id", 2}, {"is_bet", int(betOn == 2)}, {"bet_percent", 100 - percent}});
  return match;
}
int AskedBlock(Call& call) {  // the best eight play in the first
  return NextRound(call) > BLOCK_ROUNDS ? 1 : int(std::clamp<int64_t>(call.Number("block_id"), 1, BLOCKS));
}
Row* BetOn(Call& call, int round, int block) {
  for (auto& bet : Season(call)["bets"].EditList())
    if (bet["round"] == round && bet["block"] == block) return &bet.EditMap();
  return nullptr;
}
int64_t Winnings(const Tournament& tournament, int nextRound) {
  int64_t gold = 0;
  for (auto& bet : Season(tournament.call)["bets"].AsList())
    if (const int round = bet["round"].Or(0); round < nextRound && !bet["received"].Or(0))
      gold += tournament.WinnerAt(bet["block"].Or(0), round, 1) == bet["position"] ? 2 * STAKE : 0;
  return gold;
}
int64_t Winnings(Call& call) { return Winnings(Present(call), NextRound(call)); }
void SendBets(Call& call) {
  const Tournament tournament = Present(call);
  const int next = NextRound(call);
  if (IsBettingOpen(call)) {
    auto* bet = BetOn(call, next, AskedBlock(call));
    for (auto& [key, value] :
         Pairing(tournament, next, AskedBlock(call), bet ? bet->Get("position").Or(0) : 0))
      call.reply[key] = value;
    call.reply["close"] = Deadline(call);
  }
  for (auto& bet : Season(call)["bets"].AsList()) {
    const int round = bet["round"].Or(0), block = bet["block"].Or(0), position = bet["position"].Or(0);
    Row row = Pairing(tournament, round, block, position);
    if (round < next) {
      const int winner = tournament.WinnerAt(block, round, 1);
      row["position_id"] = winner;
      row["is_win"] = winner == position ? 1 : 2;
      row["received"] = bet["received"].Or(0);
    }
    call.reply["user_bet"].EditList().push_back(std::move(row));
  }
}

void PaySeason(Call& call, const Period& season) {
  SendUnreceived(call, false);
  const Tournament tournament{call, season.number};
  if (IsFinalist(call, season.number))
    PayPlace(call, "グランプリ", season.Name(), tournament.OwnPlace(),
             StageGifts(tournament.OwnPlace(), SEASONAL));
  if (const int64_t gold = Winnings(tournament, LAST_ROUND + 1))
    SendUncollected(call, "グランプリのベット", {ItemGift(GOLD, gold)});
}
}  // namespace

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
OPERATION(PvpExtra, partyEditFinal) {
  if (!IsPartyOpen(call) || !HasJoined(call)) return call.Fail(ResultCode::OVER_LIMIT_TIME);
  SaveParty(call, "grand_prix_final");
  EnterTournament(call);
  Season(call)["has_final_party"] = 1;
}
OPERATION(PvpExtra, startBattle) {
  if (AnswerReplay(call)) return;
  if (!IsQualifying(call)) return call.Refuse("グランプリの期間が終了しました");
  if (BattlesToday(call) >= DAILY_BATTLES) return call.Refuse("本日のライブ回数を全て消費しました");
  if (BattlesToday(call) >= FREE_BATTLES && !Spend(call, GEM, BATTLE_PRICE))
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

OPERATION(PvpExtra, indexFinal) {
  const Tournament tournament = Present(call);
  const int64_t asked = call.Number("block_id");  // 0: the player's own
  const bool isFinalist = IsFinalist(call, tournament.season);
  const int next = NextRound(call), block = asked > 0    ? int(std::min<int64_t>(asked, BLOCKS))
                                            : isFinalist ? BLOCK_OF_PLAYER
                                                         : 1;
  Value::List rows;
  for (int round = 1; round <= LAST_ROUND; ++round)
    for (int position = 1; position <= BLOCKS >> (round - 1) % BLOCK_ROUNDS; ++position) {
      const bool hasWon = tournament.WinnerAt(block, round, (position + 1) / 2) == position;
      rows.push_back(Describe(
          call, tournament.At(block, round, position).rival,
          {{"round_id", round}, {"position_id", position}, {"result", int(round < next && hasWon)}}));
    }
  call.reply["block_id"] = block;
  call.reply["tournament"] = std::move(rows);
  call.reply["SeasonExtra"] = Row{{"season_id", tournament.season},
                                  {"phase", PresentPhase(call)},
                                  {"enable_bet", int(IsBettingOpen(call))},
                                  {"enable_edit_party", int(IsPartyOpen(call))},
                                  {"close", Deadline(call)}};
  if (!isFinalist) return;
  call.reply["user_joined_block_id"] = BLOCK_OF_PLAYER;
  call.reply["user_joined_best_8"] = int(next > BLOCK_ROUNDS && tournament.OwnPlace() <= BLOCKS);
  call.reply["edit_party"] = Count(call, "has_final_party");
  call.reply["UserData"].EditMap()["UserParty"] = MatchParties(call, "grand_prix_final");
}
OPERATION(Pvp, replayStartExtra) {
  const Tournament tournament{call, int(call.Number("season_id"))};
  const int block = int(call.Number("block_id")), round = int(call.Number("round_id")),
            position = int(call.Number("position_id"));
  const int decided = tournament.season < Present(call).season ? LAST_ROUND : NextRound(call) - 1;
  if (block < 1 || block > BLOCKS || round < 1 || round > decided || position < 1 ||
      position >= BLOCKS >> (round - 1) % BLOCK_ROUNDS)
    return void(call.reply["BattleIsEmpty"] = 1);
  // The loser is weakened, so that the battle ends as the bracket says.
  const bool isUpperWinner = tournament.WinnerAt(block, round, (position + 1) / 2) == position;
  auto *upper = tournament.At(block, round, position).rival,
       *lower = tournament.At(block, round, position + 1).rival;
  ModeBattle battle{.name = "グランプリ", .player = FinalTeam(call, upper), .enemy = FinalTeam(call, lower)};
  for (auto& fighter : isUpperWinner ? battle.enemy : battle.player) fighter.level = fighter.level / 2 + 1;
  call.parameters["stage_mode"] = "123";
  for (auto& [key, value] : DescribeBattle(call, battle)) call.reply[key] = value;
  auto& userBattle = call.reply["user_battle"].EditMap();
  userBattle["user_replay_id"] = call.NewId();
  userBattle["settings"].EditMap()["pvp"] =
      Row{{"player", Describe(call, upper)}, {"enemy", Describe(call, lower)}};
}
OPERATION(Pvp, getPastExtraRanking) {
  const int64_t asked = call.Number("season_id");
  const int present = Present(call).season, last = present - (NextRound(call) <= LAST_ROUND),
            season = asked > 0 ? int(std::min<int64_t>(asked, present)) : last;
  call.reply["season_id"] = present;
  call.reply["past_season_id"] = season;
  if (season > last) return;
  for (int rank = 1; auto& entrant : Tournament{call, season}.BestEight())
    call.reply["ranking"].EditList().push_back(Describe(call, entrant.rival, {{"rank", rank++}}));
}
OPERATION(Pvp, getExtraPointRanking) {
  for (auto& rival : std::span(Rival::All()).first(20))
    call.reply["ranking"].EditList().push_back(
        Describe(call, &rival, {{"point", rival.power / 100}, {"last_season_id", Present(call).season - 1}}));
}
OPERATION(Pvp, getPvpExtraPlayerInfo) {
  const bool isOwn = call.Player("UserStatus")["user_id"] == call.Number("target_id");
  auto* rival = Rival::Find(call.Number("target_id"));
  if (!rival && !isOwn) return call.Refuse("プレイヤーが見つかりません");
  const int level = rival ? rival->level : call.Player("UserStatus")["level"].Or(1);
  Row sphere{{"job_all_level", level / 2}}, parties;
  for (int job = 1; job <= 5; ++job) sphere[Format("job_{0}_level", job)] = level / 3 + job;
  for (int party = 0; party < 3; ++party)
    for (auto& unit : FinalTeam(call, rival, party).Describe(UnitConst::TeamType::ENEMY))
      parties[Format("party_{0}", party + 1)].EditMap()[Format("unit_{0}", unit["slot_id"].Or(0))] =
          Row{{"unit_id", unit["unit_id"]}, {"rank", unit["rank"]}};
  call.reply["user"] = Describe(call, rival);
  call.reply["sphere"] = std::move(sphere);
  call.reply["unit"] = std::move(parties);
}
OPERATION(Pvp, getExtraBet) { SendBets(call); }
OPERATION(Pvp, bet) {
  const int round = NextRound(call), block = AskedBlock(call);
  const int64_t position = call.Number("position_id");
  if (!IsBettingOpen(call) || call.Number("round_id") != round) return call.Fail(ResultCode::OVER_LIMIT_TIME);
  if (position != 1 && position != 2) return call.Refuse();
  if (auto* bet = BetOn(call, round, block)) {
    (*bet)["position"] = position;
  } else {
    if (!Spend(call, GOLD, STAKE)) return call.Fail(ResultCode::ITEM_NOT_ENOUGH);
    Season(call)["bets"].EditList().push_back(
        Row{{"round", round}, {"block", block}, {"position", position}});
  }
  SendBets(call);
}
OPERATION(Pvp, receiveBet) {
  const int64_t gold = Winnings(call);
  if (!gold) return call.Refuse("受け取れる報酬がありません");
  call.reply["receive_gold"] = Gift(call, GOLD, gold)["amount"];
  for (auto& bet : Season(call)["bets"].EditList())
    if (bet["round"].Or(0) < NextRound(call)) bet.EditMap()["received"] = 1;
  SendBets(call);
}
