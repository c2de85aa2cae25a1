// The grand prix. So that all of it can be seen, its qualifying never closes, while the tournament of the
// season before stands where the setting SAMPLE_GRAND_PRIX says.
#include "Engine/Device/Settings.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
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
constexpr int LAST_ROUND = std::size(ROUNDS);

int PresentPhase() {
  return std::clamp(int(Settings::Number("SAMPLE_GRAND_PRIX")), ExtraPhase::EXTRA_PHASE_QUALIFY,
                    ExtraPhase::EXTRA_PHASE_ROUND_OVER);
}
int NextRound() { return PresentPhase() - ExtraPhase::EXTRA_PHASE_WAIT_OPEN_ROUND_1 + 1; }
bool IsBettingOpen() { return NextRound() >= 1 && NextRound() <= LAST_ROUND; }
bool IsFinalist() { return Settings::Flag("SAMPLE_GRAND_PRIX_FINALIST"); }
int FinalSeason(const Call& call) { return SeasonId(call) - 1; }
std::string PhaseName(const Call& call) {
  return Format("シーズン{0} ", FinalSeason(call)) +
         (IsBettingOpen()   ? Format("{0} ベット受付中", ROUNDS[NextRound() - 1])
          : NextRound() > 1 ? "全試合終了"
          : IsFinalist()    ? "決勝進出！編成受付中"
                            : "編成受付中");
}
std::string Deadline(const Call& call) {
  const auto end = DateTime::Parse(SeasonEnd(call)).value_or(call.now);
  return Format("{0} {1}月{2}日 0:00", IsBettingOpen() ? "ベット受付" : "編成受付", end.Month(), end.Day());
}

// ---------------------------------------------------------------- the qualifying
Row& State(Call& call) {
  return DailyState(
      call, "grand_prix", {"battles", "wins", "daily_received"},
      {"point", "best_rank", "streak", "season_received", "bet", "bet_received", "has_final_party"});
}
int Count(Call& call, const char* field) { return State(call).Get(field).Or(0); }
bool HasWinnings(Call& call) { return NextRound() >= 2 && !Count(call, "bet_received"); }
int OwnPoints(Call& call) { return State(call).Get("point").Or(FIRST_POINTS); }
bool HasJoined(Call& call) { return Count(call, "best_rank") > 0; }
int PointsOf(const Rival& rival) { return rival.level * rival.level / 12 + 20; }
const Value& RankOf(int points) {
  auto& ranks = Content::Table("MstPvpExtraRank");
  return *std::ranges::find_if(ranks.rbegin(), ranks.rend() - 1,
                               [=](auto& rank) { return rank["point_min"].Or(0) <= points; });
}
int PlaceWith(int points) {
  return 1 + int(std::ranges::count_if(Rival::All(), [=](auto& rival) { return PointsOf(rival) > points; }));
}
Row OwnStanding(Call& call) {
  const int points = OwnPoints(call);
  return {{"point", points},
          {"rank", HasJoined(call) ? PlaceWith(points) : 0},
          {"rank_id", RankOf(points)["rank_id"]},
          {"rank_name", RankOf(points)["rank_name"]}};
}
// Each row of a table of rewards has a bit in a field of the state.
Value::List Rewards(Call& call, bool isDaily) {
  auto rewards = Content::Table(isDaily ? "PvpExtraDailyReward" : "MstPvpExtraRank");
  for (int bit = 1; auto& row : rewards) {
    const bool isReached =
        isDaily ? Count(call, row["condition_type"] == 1 ? "battles" : "wins") >= row["condition_count"].Or(0)
                : Count(call, "best_rank") >= row["rank_id"].Or(0);
    const bool isReceived = Count(call, isDaily ? "daily_received" : "season_received") & bit;
    row.EditMap()["bit"] = std::exchange(bit, bit * 2);
    row.EditMap()["receivable"] = int(isReached && !isReceived);
    row.EditMap()["received"] = int(isReceived);
  }
  return rewards;
}
void SendRanking(Call& call) {
  Value::List rows;
  if (HasJoined(call))
    rows.push_back(OwnRow(call, MatchPower(call, "grand_prix_defense"), {{"point", OwnPoints(call)}}));
  for (auto& rival : Rival::All()) rows.push_back(rival.Row({{"point", PointsOf(rival)}}));
  std::ranges::stable_sort(rows, std::greater(), [](const Value& row) { return row["point"].Or(0); });
  for (int rank = 1; auto& row : rows) row.EditMap()["rank"] = rank++;
  call.reply["PvpExtraQualifyRanking"] = std::move(rows);
}
void SendState(Call& call) {
  call.reply["PvpExtraSeason"] = Row{{"season_id", SeasonId(call)},
                                     {"close_qualify", SeasonEnd(call)},
                                     {"open_final_tournament", SeasonEnd(call)},
                                     {"phase", PresentPhase()},
                                     {"phase_name", PhaseName(call)},
                                     {"badge_bet_reward", int(HasWinnings(call))}};
  call.reply["MasterData"].EditMap()["MstPvpExtraRank"] = Content::Table("MstPvpExtraRank");
  Row user{{"UserPvpExtraRanking", OwnStanding(call)},
           {"UserPvpExtra", Row{{"battle_count", Count(call, "battles")},
                                {"win_count", Count(call, "wins")},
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
  Value::List gifts;
  for (auto& row : Rewards(call, isDaily)) {
    auto isAsked = [&](const char* key) { return !call.Number(key) || row[key] == call.Number(key); };
    if (!row["receivable"].Or(0) ||
        !std::ranges::all_of(std::array{"condition_type", "condition_count", "rank_id"}, isAsked))
      continue;
    Add(State(call), isDaily ? "daily_received" : "season_received", row["bit"].Or(0));
    if (isDaily) {
      gifts.push_back(Gift(call, row["item_id"].Or(0), row["amount"].Or(0)));
    } else {
      gifts.push_back(Gift(call, GEM, row["first_reward_gem"].Or(0)));
      gifts.push_back(Gift(call, COIN, row["first_reward_coin"].Or(0)));
    }
  }
  call.reply["AddGift"] = std::move(gifts);
  SendState(call);
}
void SaveParty(Call& call, const std::string& table) {
  KeepParties(call, table);
  call.reply["UserData"].EditMap()["UserParty"] = MatchParties(call, table);
}

// ---------------------------------------------------------------- the tournament
constexpr int BLOCKS = 8, BLOCK_ROUNDS = 3, STAKE = 100000, BLOCK_OF_PLAYER = 2;

// The stronger always wins. Each block has one of the best eight; the others fill several blocks.
const Rival& PlayerAt(int block, int round, int position) {
  auto& all = Rival::All();
  if (round == BLOCK_ROUNDS + 1) return PlayerAt(position, 1, position);
  if (round == 1)
    return position == block ? all[block * 3 % BLOCKS]
                             : all[BLOCKS + (block * 5 + position * 3) % (all.size() - BLOCKS)];
  auto &upper = PlayerAt(block, round - 1, 2 * position - 1),
       &lower = PlayerAt(block, round - 1, 2 * position);
  return upper.power >= lower.power ? upper : lower;
}
bool WinsAt(int block, int round, int position) {
  return PlayerAt(block, round, position).power >=
         PlayerAt(block, round, position % 2 ? position + 1 : position - 1).power;
}
// A player who takes part stands in for the best of a block.
bool IsPlayer(const Rival& rival) {
  return IsFinalist() && &rival == &PlayerAt(BLOCK_OF_PLAYER, 1, BLOCK_OF_PLAYER);
}
Team FinalTeam(Call& call, const Rival& rival, int party = 0) {
  if (!IsPlayer(rival)) return rival.TeamFor(party);
  MatchParties(call, "grand_prix_final");
  return SavedTeam(call, "grand_prix_final");
}
Row Entrant(const Rival& rival, Row more = {}) {
  for (auto& guild : Content::Table("RivalGuild"))
    if (const auto member = rival.userId - guild["leader_user_id"].Or(int64_t(0));
        member >= 0 && member < guild["member_count"].Or(0))
      more["guild_name"] = guild["name"];
  return rival.Row(std::move(more));
}
Row Finalist(Call& call, const Rival& rival, Row more = {}) {
  return IsPlayer(rival) ? OwnRow(call, MatchPower(call, "grand_prix_final"), std::move(more))
                         : Entrant(rival, std::move(more));
}
Row Pairing(int round, int betOn) {
  Row match{{"round_id", round}, {"block_id", 1}, {"round_name", ROUNDS[round - 1]}, {"bet_gold", STAKE}};
  for (int position : {1, 2})
    match[position == 1 ? "left_user" : "right_user"] =
        Entrant(PlayerAt(1, round, position), {{"position_id", position},
                                               {"is_bet", int(position == betOn)},
                                               {"bet_percent", WinsAt(1, round, position) ? 58 : 42}});
  return match;
}
// Everybody has backed the winner of the last match.
void SendBets(Call& call) {
  const int round = NextRound(), betOn = Count(call, "bet");
  if (IsBettingOpen()) {
    for (auto& [key, value] : Pairing(round, betOn)) call.reply[key] = value;
    call.reply["close"] = Deadline(call);
    if (betOn) call.reply["user_bet"].EditList().push_back(Pairing(round, betOn));
  }
  if (round < 2) return;
  const int winner = WinsAt(1, round - 1, 1) ? 1 : 2;
  Row won = Pairing(round - 1, winner);
  won["is_win"] = 1;
  won["position_id"] = winner;
  won["received"] = Count(call, "bet_received");
  call.reply["user_bet"].EditList().push_back(std::move(won));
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
  SaveParty(call, "grand_prix_final");
  State(call)["has_final_party"] = 1;
}
OPERATION(PvpExtra, startBattle) {
  if (AnswerReplay(call)) return;
  if (Count(call, "battles") >= DAILY_BATTLES) return call.Refuse("本日のライブ回数を全て消費しました");
  if (Count(call, "battles") >= FREE_BATTLES && !Spend(call, GEM, BATTLE_PRICE))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "ジェムが足りません");
  Add(State(call), "battles", 1);
  State(call)["use_point"] = std::clamp<int64_t>(call.Number("use_point"), 0, OwnPoints(call));
  StartMatchBattle(call, Rival::All()[std::min(size_t(PlaceWith(OwnPoints(call))), Rival::All().size()) - 1],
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
    State(call)["point"] = points;
    State(call)["streak"] = streak;
    State(call)["best_rank"] = bestRank;
    Add(State(call), "wins", end.isWin);
    Row entry{{"rival_user_point", PointsOf(end.rival)},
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
  const int64_t asked = call.Number("block_id");  // 0: the player's own
  const int block = asked > 0 ? int(std::min<int64_t>(asked, BLOCKS)) : IsFinalist() ? BLOCK_OF_PLAYER : 1;
  Value::List rows;
  for (int round = 1; round <= LAST_ROUND; ++round)
    for (int position = 1; position <= BLOCKS >> (round - 1) % BLOCK_ROUNDS; ++position)
      rows.push_back(Finalist(call, PlayerAt(block, round, position),
                              {{"round_id", round},
                               {"position_id", position},
                               {"result", int(round < NextRound() && WinsAt(block, round, position))}}));
  call.reply["block_id"] = block;
  call.reply["tournament"] = std::move(rows);
  call.reply["SeasonExtra"] = Row{{"season_id", FinalSeason(call)},
                                  {"phase", PresentPhase()},
                                  {"enable_bet", int(IsBettingOpen())},
                                  {"enable_edit_party", int(NextRound() < 1)},
                                  {"close", Deadline(call)}};
  if (!IsFinalist()) return;
  call.reply["user_joined_block_id"] = BLOCK_OF_PLAYER;
  call.reply["user_joined_best_8"] = int(NextRound() > BLOCK_ROUNDS);
  call.reply["edit_party"] = Count(call, "has_final_party");
  call.reply["UserData"].EditMap()["UserParty"] = MatchParties(call, "grand_prix_final");
}
OPERATION(Pvp, replayStartExtra) {
  const int block = int(call.Number("block_id")), round = int(call.Number("round_id")),
            position = int(call.Number("position_id"));
  if (block < 1 || block > BLOCKS || round < 1 || round >= NextRound() || position < 1 ||
      position >= BLOCKS >> (round - 1) % BLOCK_ROUNDS)
    return void(call.reply["BattleIsEmpty"] = 1);
  // The loser is weakened, so that the battle ends as the bracket says.
  const bool isUpperWinner = WinsAt(block, round, position);
  auto &upper = PlayerAt(block, round, position), &lower = PlayerAt(block, round, position + 1);
  ModeBattle battle{.name = "グランプリ", .player = FinalTeam(call, upper), .enemy = FinalTeam(call, lower)};
  for (auto& fighter : isUpperWinner ? battle.enemy : battle.player) fighter.level = fighter.level / 2 + 1;
  call.parameters["stage_mode"] = "123";
  for (auto& [key, value] : DescribeBattle(call, battle)) call.reply[key] = value;
  auto& userBattle = call.reply["user_battle"].EditMap();
  userBattle["user_replay_id"] = call.NewId();
  userBattle["settings"].EditMap()["pvp"] =
      Row{{"player", Finalist(call, upper)}, {"enemy", Finalist(call, lower)}};
}
OPERATION(Pvp, getPastExtraRanking) {
  const int asked = int(call.Number("season_id")), season = asked > 0 ? asked : FinalSeason(call) - 1;
  call.reply["season_id"] = FinalSeason(call);
  call.reply["past_season_id"] = season;
  for (int rank = 1; rank <= BLOCKS && season < FinalSeason(call); ++rank)
    call.reply["ranking"].EditList().push_back(
        Entrant(Rival::All()[(season + rank * 5) % 12], {{"rank", rank}}));
}
OPERATION(Pvp, getExtraPointRanking) {
  for (auto& rival : std::span(Rival::All()).first(20))
    call.reply["ranking"].EditList().push_back(
        Entrant(rival, {{"point", rival.power / 100}, {"last_season_id", FinalSeason(call) - 1}}));
}
OPERATION(Pvp, getPvpExtraPlayerInfo) {
  const bool isOwn = call.Player("UserStatus")["user_id"] == call.Number("target_id");
  auto* rival =
      isOwn ? &PlayerAt(BLOCK_OF_PLAYER, 1, BLOCK_OF_PLAYER) : Rival::Find(call.Number("target_id"));
  if (!rival) return call.Refuse("プレイヤーが見つかりません");
  Row sphere{{"job_all_level", rival->level / 2}}, parties;
  for (int job = 1; job <= 5; ++job) sphere[Format("job_{0}_level", job)] = rival->level / 3 + job;
  for (int party = 0; party < 3; ++party)
    for (auto& unit : FinalTeam(call, *rival, party).Describe(UnitConst::TeamType::ENEMY))
      parties[Format("party_{0}", party + 1)].EditMap()[Format("unit_{0}", unit["slot_id"].Or(0))] =
          Row{{"unit_id", unit["unit_id"]}, {"rank", unit["rank"]}};
  call.reply["user"] = Finalist(call, *rival);
  call.reply["sphere"] = std::move(sphere);
  call.reply["unit"] = std::move(parties);
}
OPERATION(Pvp, getExtraBet) { SendBets(call); }
OPERATION(Pvp, bet) {
  if (!IsBettingOpen() || call.Number("round_id") != NextRound())
    return call.Fail(ResultCode::OVER_LIMIT_TIME);
  if (call.Number("position_id") != 1 && call.Number("position_id") != 2) return call.Refuse();
  if (!Count(call, "bet") && !Spend(call, GOLD, STAKE)) return call.Fail(ResultCode::ITEM_NOT_ENOUGH);
  State(call)["bet"] = call.Number("position_id");
  SendBets(call);
}
OPERATION(Pvp, receiveBet) {
  if (NextRound() < 2) return call.Refuse("受け取れる報酬がありません");
  if (HasWinnings(call)) call.reply["receive_gold"] = Gift(call, GOLD, 2 * STAKE)["amount"];
  State(call)["bet_received"] = 1;
  SendBets(call);
}
