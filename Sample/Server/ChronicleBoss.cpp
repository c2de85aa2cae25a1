// The chronicle's boss, who cannot be beaten, and the ranking of the damage that she has taken.
#include "Sample/Server/Chronicle.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Chronicle;
using Row = Value::Map;
using Rows = Value::List;

namespace {
// The key under which startBossBattle keeps the player's parties and getBossData finds them again.
constexpr auto PARTIES = "chronicle_parties";
constexpr int DAILY_CHALLENGES = 3, BOOKMARKS_A_BATTLE = 20, SLOT = 3;

const Row& Boss() { return Content::Record("ChronicleBoss"); }
// SLOT counts from 1 and the team from 0, so the boss stands at index 2 and the other places stay
// empty.
Team BossTeam() {
  Team team{};
  team[SLOT - 1] = {.unitId = Boss().Get("unit_id").Or(0), .level = Boss().Get("level").Or(1)};
  return team;
}
// The day is part of the counter's name, so a new day begins at 0 without anything being reset.
std::string TodaysKey(const Call& call) { return Format("boss{0:yyyyMMdd}/", call.now); }
int BattlesToday(Call& call) { return RunningEvent(call, EVENT).Taken(TodaysKey(call)); }
// A rival's damage grows with the share of the period that has passed. Power 20000 and user id
// 1234 give 100000 + 234 = 100234 in full, and 50117 at a share of 0.5. The rest of the id sets
// rivals of equal power apart.
int64_t DamageOf(Call& call, const Rival& rival) {
  return int64_t(double(rival.power * 5 + rival.userId % 1000) * ShareReached(KeptFor(call), call));
}

// Worked out anew for each request from all rivals and the player, who is listed only once there
// is some damage.
Rows Ranking(Call& call) {
  Rows entries;
  for (auto& rival : Rival::All()) entries.push_back(rival.Row({{"point", DamageOf(call, rival)}}));
  if (BestDamage(call) > 0) {
    Row own = call.Player("UserStatus").AsMap();
    own["point"] = BestDamage(call);
    entries.push_back(std::move(own));
  }
  SortBy(entries, Descending{[](const Value& entry) { return entry["point"].Or(int64_t(0)); }});
  // Ranks are simply places in the sorted list, so equal points still get different ranks: 900,
  // 700, 700 become 1, 2, 3.
  for (int rank = 0; auto& entry : entries) {
    entry.EditMap()["rank"] = ++rank;
    entry.EditMap()["event_id"] = EVENT;
  }
  return entries;
}
// Gives nil for a player who is not in the ranking; callers use that to tell the two cases apart.
Value OwnEntry(Call& call) {
  for (auto& entry : Ranking(call))
    if (entry["user_id"] == call.Player("UserStatus")["user_id"]) return entry;
  return {};
}
}  // namespace

// Without an entry the rank is 0 and nothing is paid. It reads the best damage of the ending
// period, so it must run before that is cleared.
void Chronicle::PayForBoss(Call& call) {
  if (const int rank = OwnEntry(call)["rank"].Or(0))
    PayPlace(call, "クロニクル", "ボスランキング", rank,
             GiftsForPlace(rank, Content::Table("ChronicleRankingBand"), "ChronicleRankingReward",
                           "reward_set_id"));
}
int64_t Chronicle::BestDamage(Call& call) { return Kept(call)["best_damage"].Or(int64_t(0)); }
int Chronicle::BossBattles(Call& call) { return RunningEvent(call, EVENT).Taken("boss"); }
bool Chronicle::CanChallengeBoss(Call& call) { return BattlesToday(call) < DAILY_CHALLENGES; }

OPERATION(EventChronicle, getBossData) {
  const RunningEvent event(call, EVENT);
  // Both are copies, so the boss's row and the default party below are added for this reply only.
  Rows enemies = Content::Table("MstEnemyGroup"), parties = call.Player(PARTIES).AsList();
  enemies.push_back(Row{{"group_id", Boss().Get("enemy_group_id")},
                        {"unit_id", Boss().Get("unit_id")},
                        {"rank", 9},
                        {"level", Boss().Get("level")},
                        {"position", SLOT}});
  // A player who has saved no party yet gets one empty party to begin with.
  if (parties.empty()) parties.push_back(Row{{"party_id", 1}, {"battle_index", 0}});
  event.Master()["MstEnemyGroup"] = std::move(enemies);
  event.Master()["MstEventChronicleBoss"] = Rows{Boss()};
  event.Master()["MstEventChronicleBossPassiveSkill"] = Content::Record("ChronicleBossPassiveSkill");
  event.User()["UserEventChronicleBossParty"] = std::move(parties);
  // The count is today's, to match the daily limit beside it, not the total that the missions use.
  event.User()["UserEventChronicleStatus"] = Row{{"event_id", EVENT},
                                                 {"boss_battle_count", BattlesToday(call)},
                                                 {"boss_battle_count_max", DAILY_CHALLENGES}};
}
OPERATION(EventChronicle, getBossRanking) {
  const RunningEvent event(call, EVENT);
  if (const Value own = OwnEntry(call); !own.IsNil()) event.User()["UserEventChronicleBossRanking"] = own;
  event.Master()["MstEventChronicleBossRanking"] = Content::Table("ChronicleRankingBand");
  event.Master()["MstEventChronicleBossRankingReward"] = Content::Table("ChronicleRankingReward");
  call.reply["EventChronicleBossRanking"] = Ranking(call);
}
// A rival's battle is invented on request. Any id that is not a rival's gives the player's own
// best battle, or an empty text before there is one.
OPERATION(EventChronicle, getBossHistory) {
  auto* rival = Rival::Find(call.Number("target_user_id"));
  call.reply["stats_json"] = rival ? InventStats(BattleConst::StageMode::EVENT_CHRONICLE_BOSS, rival->name,
                                                 rival->TeamFor(), Boss().Get("name").ToText(), BossTeam())
                                   : Kept(call)["best_stats"].Or("");
}

OPERATION(EventChronicle, startBossBattle) {
  using enum StageConst::FinishCondition;
  // A replay is answered before anything else, so it neither changes the parties nor meets the
  // daily limit.
  if (AnswerReplay(call)) return;
  // Kept before the checks below, so a changed party survives a refusal, and SavedTeam then reads
  // what was just kept.
  KeepParties(call, PARTIES);
  if (call.Number("is_save_only")) return;
  const Team player = SavedTeam(call, PARTIES);
  // Starting only checks the limit; the battle is counted in finishBossBattle.
  if (!CanChallengeBoss(call)) return call.Refuse("1日の挑戦回数を上限まで使いました");
  if (player.IsEmpty()) return call.Refuse("ユニットが編成されていません");

  auto start = DescribeBattle(call, {.name = Boss().Get("name").ToText(),
                                     .player = player,
                                     .enemy = BossTeam(),
                                     .fieldType = StageConst::StageFieldType::IDOL_VS_FAN_BOSS,
                                     .songId = 70,
                                     .sceneryId = 6,
                                     .boss = RisingAnger()});
  // All three ways to end count as a win and none as a loss, so even a defeated party finishes its
  // battle as won.
  start["stage"].EditMap()["win_condition"] = int(TIME_UP | DEAD_PLAYER_ALL | DEAD_ENEMY_ALL);
  start["stage"].EditMap()["lose_condition"] = 0;
  // The boss must be the last in the unit list, as her hit points from the content are written
  // into the last entry.
  start["unit_list"].EditList().back().EditMap()["hp"] = Boss().Get("hp");
  KeepBattle(call, std::move(start));
}
// A replay ends without a count, a record or bookmarks. The same goes for a battle after which
// FinishBattle leaves no user_battle in the reply.
OPERATION(EventChronicle, finishBossBattle) {
  if (EndsReplay(call)) return FinishBattle(call);
  const RunningEvent event(call, EVENT);
  FinishBattle(call);
  if (!call.reply.Contains("user_battle")) return;
  const int64_t damage = DamageIn(call.Text("battle_stats_param"));
  // Compared before the record is overwritten; equal damage is no new record.
  const bool isNewRecord = damage > BestDamage(call);
  if (isNewRecord) {
    Kept(call)["best_damage"] = damage;
    // Kept together with the damage, so that getBossHistory shows the battle that made the record.
    Kept(call)["best_stats"] = call.reply["related_stats"].AsList().front();
  }
  // Two counters: the total for the missions and the castle's gate, and today's for the limit.
  event.Take("boss");
  event.Take(TodaysKey(call));
  Receive(call, ItemGift(BOOKMARK, BOOKMARKS_A_BATTLE));
  call.reply["Damage"] = damage;
  // Read after the update, so with a new record it equals Damage.
  call.reply["DamageMax"] = BestDamage(call);
  call.reply["IsNewRecord"] = int(isNewRecord);
}
