#include "Sample/Server/Matches.h"

#include "Sample/Server/Missions.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Party.h"
#include "Sample/Server/Rewards.h"

using namespace Engine;
using Row = Value::Map;

namespace Sample {
static constexpr int PARTY_SIZE = 5, OWN_UNIT = 1, ITEM_GIFT = 3;
static constexpr size_t HISTORY_LENGTH = 20;

// Dealt out in turn, so that few idols still give every party one.
static Call::List FirstParties(Call& call, int count) {
  auto idols = call.Player("UserUnit").AsList();
  std::erase_if(idols, [](auto& guest) { return guest["ref_rank"].Or(0) > 0; });  // not beside her partner
  std::ranges::stable_sort(idols, std::greater(),
                           [](const Value& idol) { return Fighter::LevelOf(idol.AsMap()); });
  Call::List parties;
  for (int index = 0; index < count; ++index) {
    Row party{{"party_id", index + 1}, {"battle_index", index}};
    for (int slot = 0; slot < PARTY_SIZE && slot * count + index < std::ssize(idols); ++slot) {
      party[Format("unit_{0}_ref_type", slot + 1)] = OWN_UNIT;
      party[Format("unit_{0}_ref_id", slot + 1)] = idols[slot * count + index]["user_unit_id"];
    }
    parties.push_back(std::move(party));
  }
  return parties;
}
Call::List MatchParties(Call& call, const std::string& table, int count) {
  if (call.Player(table).AsList().empty()) call.Player(table) = FirstParties(call, count);
  auto parties = call.Player(table).AsList();
  for (auto& party : parties) party.EditMap()["settings_json"] = Json::Write(SettingsOf(call, party.AsMap()));
  return parties;
}
int64_t MatchPower(Call& call, const std::string& table, int count) {
  int64_t power = 0;
  for (auto& party : MatchParties(call, table, count)) power += Team::Of(call, party.AsMap()).Power();
  return power;
}
void SaveDefense(Call& call, const std::string& table, int count) {
  KeepParties(call, table);
  call.reply["UserData"].EditMap()["UserPartyDefense"] = MatchParties(call, table, count);
  call.reply["UserPartyDefenseTotalPower"] = MatchPower(call, table, count);
}

Row OwnRow(Call& call, int64_t power, Row more) {
  const Value status = call.Player("UserStatus");
  for (auto* field : {"user_id", "server_id", "name", "level", "favorite_unit_id", "favorite_frame_id"})
    more[field] = status[field];
  more["power"] = power;
  more["total_power"] = power;
  return more;
}
Row DefenseOf(const Rival& rival, int count) {
  Row lists;
  for (int i = 0; i < count; ++i)
    lists[Format("EnemyInfoList{0}", i)] = rival.TeamFor(i).Describe(UnitConst::TeamType::ENEMY);
  return lists;
}
Call::List StageGifts(int place, StagePrize prize) {
  auto bands = Content::Table("PvpRanking");
  std::erase_if(bands, [=](auto& band) { return band["type"] != int(prize); });
  return GiftsForPlace(place, bands, "PvpReward");
}

std::vector<const Rival*> Ladder(DateTime day) {
  std::vector<const Rival*> ladder;
  for (auto& rival : Rival::All()) ladder.push_back(&rival);
  const auto number = size_t(day.ticks / TimeSpan::DAY);
  for (size_t i = number % 2; i + 1 < ladder.size(); i += 2)
    if ((number + i) % 3 == 0) std::swap(ladder[i], ladder[i + 1]);
  return ladder;
}
int PlaceOn(const std::vector<const Rival*>& ladder, const Rival& rival) {
  return int(std::ranges::find(ladder, &rival) - ladder.begin());
}
double ShareReached(const Period& season, const Call& call) {
  constexpr double FIRST_DAY = .2;
  return std::clamp((call.now - season.open).TotalDays() / (season.close - season.open).TotalDays(),
                    FIRST_DAY, 1.);
}

MatchTickets::MatchTickets(const char* name, int free)
    : _kept(Format("{0}_kept", name)), _free(free), _today(name, Period::Day, [this](Call& call, auto&) {
        const int bought = Bought(call) + call.player[_kept].Or(0);
        call.player[_kept] = std::clamp(Left(call), 0, bought);
      }) {}
// Older worlds counted the raid's challenges and resets.
int MatchTickets::Used(Call& call) const {
  const Row& today = _today(call);
  return today.Get("used").Or(0) + today.Get("challenges").Or(0) - call.player[_kept].Or(0);
}
int MatchTickets::Bought(Call& call) const {
  const Row& today = _today(call);
  return today.Get("bought").Or(0) + _free * today.Get("resets").Or(0);
}
void MatchTickets::Count(Call& call, const char* field, int more) const { Add(_today(call), field, more); }
void MatchTickets::GiveBack(Call& call) const {
  if (_today(call).Get("used").Or(0) > 0) Count(call, "used", -1);
}

Gathering::Gathering(Call& call, const char* name, int secondsPerStep, int firstHours)
    : _call(call), _name(name), _seconds(secondsPerStep) {
  if (!call.player.Contains(name)) call.player[name] = call.now.AddHours(-firstHours).ticks;
}
DateTime Gathering::Since() const { return DateTime(_call.player[_name].Or(int64_t(0))); }
int64_t Gathering::Steps() const { return int64_t((_call.now - Since()).TotalSeconds()) / _seconds; }
int Gathering::Amount(int most, int perStep) const {
  return int(std::min<int64_t>(Kept() + Steps() * perStep, most));
}
int Gathering::Kept() const { return _call.player.Get(Format("{0}_kept", _name)).Or(0); }
void Gathering::Keep(int amount) {
  _call.player[_name] = Since().AddSeconds(double(Steps() * _seconds)).ticks;
  _call.player[Format("{0}_kept", _name)] = amount;
}
void Gathering::Take() { Keep(0); }

void Add(Row& row, const std::string& field, int64_t amount) {
  row[field] = row.Get(field).Or(int64_t(0)) + amount;
}
Row Gift(Call& call, int itemId, int64_t amount) {
  Row gift{{"gift_type", ITEM_GIFT}, {"gift_id", itemId}, {"amount", amount}};
  Receive(call, gift);
  return gift;
}
void StartMatchBattle(Call& call, const Rival& rival, const std::string& table, int battleCount) {
  const int index = int(call.Number("battle_index"));
  MatchParties(call, table, battleCount);
  KeepParties(call, table);
  const Team team = SavedTeam(call, table, index);
  if (team.IsEmpty()) return call.Refuse("ユニットが編成されていません");
  if (index == 0) call.Player("match") = Row{{"rival", rival.userId}, {"battles", battleCount}};
  auto start = DescribeBattle(
      call, {.name = rival.name, .player = team, .enemy = rival.TeamFor(index), .battleCount = battleCount});
  start["user_battle"].EditMap()["settings"].EditMap()["pvp"] =
      Row{{"player", OwnRow(call, team.Power())}, {"enemy", rival.Row()}};
  KeepBattle(call, std::move(start));
  // Another start would cost another attempt, so no match begins anew in the pause menu. Its replays may.
  auto& options = call.reply["user_battle"].EditMap()["settings"].EditMap()["options"];
  options = options.Or(0) & ~int(StageConst::BattleOptions::RETRY);
}
void FinishMatchBattle(Call& call, const std::function<Row(const MatchEnd&)>& settle) {
  auto kept = [&] { return call.Find("battles", "id", call.Number("battle_start_id")); };
  FinishBattle(call);
  if (!kept()) return;
  if (const Value first = kept()->Get("result"); !first.IsNil()) {
    for (auto& [key, value] : first.AsMap()) call.reply[key] = value;
    call.reply["is_replay"] = 1;
    return;
  }
  Row match = call.Player("match").AsMap();
  Add(match, HasWon(call) ? "wins" : "losses", 1);
  match["stats"].EditList().push_back(call.reply["related_stats"].AsList().at(0));
  match["ids"].EditList().push_back(call.Number("battle_start_id"));
  call.Player("match") = match;
  (*kept())["result"] = Row{};

  const int needed = match.Get("battles").Or(1) / 2 + 1;
  const bool isWin = match.Get("wins").Or(0) >= needed, isLost = match.Get("losses").Or(0) >= needed;
  auto* rival = Rival::Find(match.Get("rival").Or(int64_t(0)));
  call.reply["user_battle"].EditMap()["final_result"] = int(isWin    ? FinalResult::WIN
                                                            : isLost ? FinalResult::LOSE
                                                                     : FinalResult::CONTINUE);
  if (!rival || (!isWin && !isLost)) return;
  call.Player("match") = Row{};  // a battle that is finished later decides nothing more
  CountForMissions(call, "arena");
  Row result = settle({*rival, isWin, match.Get("stats").AsList()});
  result["is_finish"] = 1;
  for (auto& [key, value] : result) call.reply[key] = value;
  call.reply["related_stats"] = match.Get("stats");
  result.Remove("WinReward");
  for (auto& id : match.Get("ids").AsList())
    if (auto* battle = call.Find("battles", "id", id)) (*battle)["result"] = result;
}
void AddHistory(Call& call, const std::string& table, Row row) {
  row["id"] = call.NewId();
  auto& history = call.Player(table).EditList();
  history.insert(history.begin(), std::move(row));
  history.resize(std::min(history.size(), HISTORY_LENGTH));
}
}  // namespace Sample
