// The tournament of the grand prix, and the bets on its matches.
#include "Sample/Server/GrandPrix.h"
#include "Sample/Server/Guild.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::GrandPrix;
namespace ExtraPhase = AppConstData::Pvp::ExtraPhase;
using Row = Value::Map;

namespace {
constexpr const char* ROUNDS[]{"1回戦", "2回戦", "3回戦", "準々決勝", "準決勝", "決勝戦"};
constexpr int LAST_ROUND = std::size(ROUNDS), PARTY_DAYS = 2, EVENING = 21;

DateTime TimeOf(Call& call, int round) {
  return QualifyingEnd(call).AddDays(PARTY_DAYS + round - 1).AddHours(EVENING);
}
bool IsPartyOpen(Call& call) { return call.now < QualifyingEnd(call).AddDays(PARTY_DAYS); }
int NextRound(Call& call) {  // 0 before the tournament, one more than there are after it
  int round = IsPartyOpen(call) ? 0 : 1;
  while (round && round <= LAST_ROUND && call.now >= TimeOf(call, round)) ++round;
  return round;
}
bool IsBettingOpen(Call& call) { return NextRound(call) >= 1 && NextRound(call) <= LAST_ROUND; }
std::string Deadline(Call& call) {
  const auto end =
      IsPartyOpen(call) ? TimeOf(call, 1).Date() : TimeOf(call, std::min(NextRound(call), LAST_ROUND));
  return Format("{0} {1}月{2}日 {3}:00", IsPartyOpen(call) ? "編成受付" : "ベット受付", end.Month(),
                end.Day(), end.Hour());
}

// ---------------------------------------------------------------- the tournament
constexpr int BLOCKS = 8, BLOCK_ROUNDS = 3, STAKE = 100000, BLOCK_OF_PLAYER = 2;

struct Entrant {
  const Rival* rival;  // none: the player
  int64_t power;
  int64_t Fame() const { return rival ? rival->power : power; }  // nobody knows the form of the day
};
// Who is entered in a season's tournament stays so: its bracket can be looked up for ever.
int64_t OwnPower(Call& call, int season) {
  return call.Player("grand_prix_finals")[std::to_string(season)].Or(int64_t(0));
}
bool IsFinalist(Call& call, int season) { return OwnPower(call, season) > 0; }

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
  more["guild_name"] = Guilds::NameOfGroup(call, rival ? rival->userId : Guilds::MyId(call));
  return rival ? rival->Row(std::move(more))
               : OwnRow(call, MatchPower(call, "grand_prix_final"), std::move(more));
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
  const int percent = int(100 * left.Fame() / (left.Fame() + right.Fame()));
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

int LastDecided(Call& call) { return Present(call).season - (NextRound(call) <= LAST_ROUND); }
}  // namespace

DateTime GrandPrix::QualifyingEnd(Call& call) { return Period::Season(call).open.AddDays(QUALIFYING_DAYS); }
bool GrandPrix::IsQualifying(Call& call) { return call.now < QualifyingEnd(call); }
int GrandPrix::PresentPhase(Call& call) {
  if (IsQualifying(call)) return ExtraPhase::EXTRA_PHASE_QUALIFY;
  return ExtraPhase::EXTRA_PHASE_WAIT_LOCK_PARTY + NextRound(call);
}
std::string GrandPrix::PhaseName(Call& call) {
  return Period::Season(call).Name() + " " +
         (IsBettingOpen(call)  ? Format("{0} ベット受付中", ROUNDS[NextRound(call) - 1])
          : !IsPartyOpen(call) ? "全試合終了"
          : HasJoined(call)    ? "決勝進出！編成受付中"
                               : "22日の夜に開幕");
}
void GrandPrix::EnterTournament(Call& call) {
  const int64_t power = MatchPower(call, "grand_prix_final");
  call.Player("grand_prix_finals").EditMap()[std::to_string(Period::Season(call).number)] = power;
}
int64_t GrandPrix::Winnings(Call& call) { return Winnings(Present(call), NextRound(call)); }
void GrandPrix::PayTournament(Call& call, const Period& season) {
  const Tournament tournament{call, season.number};
  if (IsFinalist(call, season.number)) {
    const int place = tournament.OwnPlace();
    const Row& prize = *Content::Find("GrandPrixPrize", "place", place);
    PayPlace(call, "グランプリ", season.Name(), place,
             {ItemGift(GEM, prize.Get("gems").Or(0)), ItemGift(COIN, prize.Get("coins").Or(0))});
  }
  if (const int64_t gold = Winnings(tournament, LAST_ROUND + 1))
    SendUncollected(call, "グランプリのベット", {ItemGift(GOLD, gold)});
}
Row GrandPrix::LastChampion(Call& call) {
  return Describe(call, Tournament{call, LastDecided(call)}.Winner(1, LAST_ROUND, 1).rival);
}

void GrandPrix::SaveParty(Call& call, const std::string& table) {
  KeepParties(call, table);
  call.reply["UserData"].EditMap()["UserParty"] = MatchParties(call, table);
}
OPERATION(PvpExtra, partyEditFinal) {
  if (!IsPartyOpen(call) || !HasJoined(call)) return call.Fail(ResultCode::OVER_LIMIT_TIME);
  SaveParty(call, "grand_prix_final");
  EnterTournament(call);
  Season(call)["has_final_party"] = 1;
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
  call.reply["edit_party"] = Season(call).Get("has_final_party").Or(0);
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
  const int present = Present(call).season, last = LastDecided(call),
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
    if (!call.Pay(GOLD, STAKE)) return call.Fail(ResultCode::ITEM_NOT_ENOUGH);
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
