// The boss hunt. The first stage has a season of its own every day; the second is open for a day from its
// unlocking and is then tallied for some minutes. The other members have fought by the time a season opens.
#include "Sample/Server/Guild.h"
#include "Sample/Server/GuildBoss.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Guilds;
using namespace GuildHuntConst;
using AppConstData::Item::ItemId;
using Row = Value::Map;
using Rows = Value::List;

namespace {
constexpr auto PARTIES = "guild_hunt_parties";
constexpr int TALLY_MINUTES = 10, ACTIVITY_PER_BATTLE = 50, COINS_PER_STEP = 30, STEPS_PER_ACCESSORY = 3;

// Only for stages that the table has, since the row is used unchecked.
const Row& StageOf(int stageId) { return *Content::Find("MstGuildHuntStage", "stage_id", stageId); }
GuildBoss BossOf(int stageId) {
  return GuildBoss::Of(
      *Content::Find("MstGuildHuntEnemyGroup", "group_id", StageOf(stageId).Get("enemy_group_id")));
}
// The damage at which each chest of the stage is reached, as totals and not as distances between
// them.
std::vector<int64_t> StepsOf(int stageId) {
  std::vector<int64_t> steps;
  for (auto& gauge : Content::Table("MstGuildHuntGauge"))
    if (gauge["stage_id"] == stageId) steps.push_back(gauge["gauge_max"].Or(int64_t(0)));
  return steps;
}
std::string ToText(DateTime time) { return Format("{0:yyyy/MM/dd HH:mm:ss}", time); }

// ---------------------------------------------------------------- seasons
// The unlock record of the stage, with the log and the player's tries; nil while it is locked.
Value& Season(Call& call, int stageId) { return Facility(call, "hunt")[std::to_string(stageId)]; }
Value& LastDamage(Call& call, int stageId) {
  return call.Player("guild_hunt_damage").EditMap()[std::to_string(stageId)];
}
// Adds a battle to the season's log and keeps the group's best. Equal damage leaves the earlier
// holder in place, and a damage of 0 changes nothing but the log.
void Record(Call& call, int stageId, const Row& player, int64_t damage, const std::string& stats) {
  const int64_t id = call.NewId();
  auto& season = Season(call, stageId).EditMap();
  if (damage > season.Get("largest_damage").Or(int64_t(0))) {
    season["largest_damage"] = damage;
    season["user_id"] = player.Get("user_id");
  }
  season["log"].EditList().push_back(Row{{"id", id},
                                         {"stage_id", stageId},
                                         {"user_id", player.Get("user_id")},
                                         {"favorite_unit_id", player.Get("favorite_unit_id")},
                                         {"damage", damage},
                                         {"stats_json", stats},
                                         {"create_time", call.Time()}});
}
// Replaces the whole record, and with it the tries, the log and what was paid. A second stage
// unlocked at 15:20 closes at 15:20 the next day and is reset at 15:30; the first is reset the
// moment it closes. Fellows whose id is not a multiple of 3 fight at once, so their records are
// there from the start.
void OpenSeason(Call& call, int stageId, DateTime opening) {
  const DateTime close = opening.AddDays(1);
  Season(call, stageId) =
      Row{{"stage_id", stageId},
          {"open_time", ToText(opening)},
          {"close_time", ToText(close)},
          {"reset_time", ToText(stageId == BOSS1 ? close : close.AddMinutes(TALLY_MINUTES))}};
  for (auto& fellow : Fellows(call))
    if (fellow.userId % 3 != 0) {
      const std::string stats = BossOf(stageId).InventStats(fellow);
      Record(call, stageId, fellow.Row(), DamageIn(stats), stats);
    }
}
// Counts from the group's best damage less what has been paid for: 50000 with 20000 paid leaves
// 30000, hence 3000 coins and 30000 / 4000 = 7 guild coins, rounded down.
Row BonusOf(const Value& season) {  // that is still owed
  const int64_t damage = season["largest_damage"].Or(int64_t(0)) - season["paid_damage"].Or(int64_t(0));
  return {{"coin", damage / 10}, {"guild_coin", damage / 4000}};
}
// Only for who has used a try in this season. Noting the paid damage keeps a player who leaves in
// mid-season from getting the same bonus again at the reset; only a later, higher record adds to
// it. Below 10 new damage nothing is sent or noted, so the rest still counts later.
void PayBonus(Call& call, int stageId) {
  Value& season = Season(call, stageId);
  const Row bonus = BonusOf(season);
  if (season["tries"].Or(0) < 1 || bonus.At("coin") == 0) return;
  SendMail(
      call, "VRグループライブのボーナス", "参加したシーズンのボーナスをお届けします。",
      {ItemGift(GOLD, bonus.At("coin").Or(0)), ItemGift(ItemId::GUILD_COIN, bonus.At("guild_coin").Or(0))});
  season.EditMap()["paid_damage"] = season["largest_damage"];
}
// Ends the seasons whose reset time has passed. A stage without a season has no reset time and
// passes the check as well, which is how the first stage opens on the first visit; the second just
// stays locked. The bonus has to be paid before the record is cleared, as it is computed from it.
void CatchUp(Call& call) {
  for (int stageId : {BOSS1, BOSS2}) {
    if (call.now < Season(call, stageId)["reset_time"].Or(DateTime())) continue;
    PayBonus(call, stageId);
    Season(call, stageId) = {};
    // From midnight on, whatever the hour of the visit, so the season ends with the day.
    if (stageId == BOSS1) OpenSeason(call, BOSS1, call.now.Date());
  }
}
// A level that the table lacks adds nothing to the basic number.
int MostTries(Call& call) {
  auto* vip = Content::Find("MstVipLevel", "level", call.Player("UserStatus")["vip_level"]);
  return GuildConst::HUNT_CHALLENGE_COUNT + (vip ? vip->Get("guild_hunt_add").Or(0) : 0);
}
int TriesLeft(Call& call, int stageId) { return MostTries(call) - Season(call, stageId)["tries"].Or(0); }

// ---------------------------------------------------------------- replies
void DescribeStages(Call& call, Row& into) {
  Rows unlocks, states;
  for (int stageId : {BOSS1, BOSS2}) {
    Row season = Season(call, stageId).AsMap();
    if (season.empty()) continue;
    season.Remove("log");
    unlocks.push_back(std::move(season));
    states.push_back(Row{{"user_id", MyId(call)},
                         {"stage_id", stageId},
                         {"remaining_count", TriesLeft(call, stageId)},
                         {"last_total_damage", LastDamage(call, stageId).Or(int64_t(0))}});
  }
  into["GldGuildHuntUnlock"] = std::move(unlocks);
  into["UsrGuildHuntStatus"] = std::move(states);
}
// The hunt's replies carry the group's data in "Result", beside their own.
void SendHunt(Call& call, Row hunt = {}) {
  SendGuild(call);
  DescribeStages(call, hunt);
  hunt["UserGuildHuntParty"] = SavedBossParty(call, PARTIES);
  call.reply["Result"] = Row{{"GuildData", call.reply["GuildData"]}, {"GuildHunt", std::move(hunt)}};
  call.reply.Remove("GuildData");
}
Rows Logs(Call& call) {
  Rows logs;
  for (int stageId : {BOSS1, BOSS2})
    for (auto& entry : Season(call, stageId)["log"].AsList()) logs.push_back(entry);
  return logs;
}

// ---------------------------------------------------------------- battles
bool Enter(Call& call) {
  if (!Admit(call)) return false;
  CatchUp(call);
  return true;
}
// Whatever is not the second stage, even a missing number, means the first.
int AskedStage(Call& call) { return call.Number("stage_id") == BOSS2 ? BOSS2 : BOSS1; }
// Fails the request when the player cannot fight on the stage now.
bool MayFight(Call& call, int stageId) {
  const bool isOpen = call.now < Season(call, stageId)["close_time"].Or(DateTime());
  if (!isOpen)
    call.Refuse("挑戦時間が終了しています");
  else if (TriesLeft(call, stageId) < 1)
    call.Refuse("挑戦回数がありません");
  return isOpen && TriesLeft(call, stageId) > 0;
}
// Each step of the gauge is a chest: gems, and now and then an accessory.
Row Reward(Call& call, int stageId, int64_t damage, const char* treasureKey) {
  auto& tries = Season(call, stageId).EditMap()["tries"];
  tries = tries.Or(0) + 1;
  ChangeActivity(call, ACTIVITY_PER_BATTLE);
  const int steps =
      int(std::ranges::count_if(StepsOf(stageId), [=](int64_t step) { return step <= damage; }));
  const Value coins = ItemGift(ItemId::GUILD_COIN, COINS_PER_STEP * stageId * (steps + 1));
  Receive(call, coins);

  Rows treasures;
  auto win = [&](GiftData::GiftType type, const Value& id, int amount) {
    Receive(call, Row{{"gift_type", int(type)}, {"gift_id", id}, {"amount", amount}});
    treasures.push_back(Row{{"type", int(type)}, {"id", id}, {"amount", amount}});
  };
  if (steps > 0) win(GiftData::GiftType::ITEM, GEM, 5 * steps);
  for (int i = 0; i < steps / STEPS_PER_ACCESSORY; ++i)
    win(GiftData::GiftType::EQUIP, StageOf(stageId).Get(Format("bonus_equipment_id_{0}", 1 + call.Random(4))),
        1);
  return {{"GuildHuntDamageBonus", Rows{coins}}, {treasureKey, std::move(treasures)}};
}
}  // namespace

// The seasons stay as they are, apart from the note of what has been paid.
void Guilds::PayHunt(Call& call) {
  for (int stageId : {BOSS1, BOSS2}) PayBonus(call, stageId);
}
// The home screen reads the stages directly in the group's data, without the "Result" of the
// hunt's own replies.
void Guilds::SendHuntMarks(Call& call) {
  CatchUp(call);
  DescribeStages(call, call.reply["GuildData"].EditMap());
}

OPERATION(GuildHunt, index) {
  if (!Enter(call)) return;
  Row hunt{{"MstGuildBossPassiveSkill", Content::Record("MstGuildBossPassiveSkill")}};
  for (auto* table : {"MstGuildBoss", "MstGuildHuntStage", "MstGuildHuntGauge", "MstGuildHuntEnemyGroup"})
    hunt[table] = Content::Table(table);
  SendHunt(call, std::move(hunt));
}
OPERATION(GuildHunt, getHuntLog) {
  if (Enter(call)) SendHunt(call, {{"GuildHuntLog", Logs(call)}});
}
OPERATION(GuildHunt, getHuntBonusAmount) {
  if (Enter(call))
    SendHunt(call,
             {{"GuildHuntLog", Logs(call)}, {"GuildHuntBonus", BonusOf(Season(call, AskedStage(call)))}});
}
OPERATION(GuildHunt, stageUnlock) {
  if (!Enter(call)) return;
  if (!CanManage(call)) return call.Refuse("権限がありません");
  const int stageId = AskedStage(call);
  // A stage that is open, or still being tallied, costs nothing and is not started over; the reply
  // just shows it.
  if (Season(call, stageId).IsNil()) {
    if (!ChangeActivity(call, -StageOf(stageId).Get("need_activity_value").Or(0)))
      return call.Fail(ResultCode::GUILD_NOT_ENOUGH_ACTIVITY);
    OpenSeason(call, stageId, call.now);
  }
  SendHunt(call);
}
// Skips the fight and is rewarded for the last damage, at the price of a try. The log gets a 0, so
// an old result cannot raise the best of this season, and the last damage stays for the next time.
OPERATION(GuildHunt, expulsion) {
  const int stageId = AskedStage(call);
  if (!Enter(call) || !MayFight(call, stageId)) return;
  const int64_t damage = LastDamage(call, stageId).Or(int64_t(0));
  if (damage < 1) return call.Refuse("前回の記録がありません");
  Record(call, stageId, Row(call.Player("UserStatus").AsMap()), 0,
         "");  // it takes part, with nothing to show
  GiveWordTo(call, call.Player("UserStatus")["favorite_unit_id"], true);
  SendHunt(call, Reward(call, stageId, damage, "GuildHuntExpulsionTreasure"));
}
OPERATION(GuildHunt, startBattle) {
  const int stageId = AskedStage(call);
  if (AnswerReplay(call) || !Enter(call)) return;
  // Saved before the check, so the party is kept even if the fight is refused, and StartBattle
  // finds it under the same key. No try is used yet; that happens when the battle ends.
  KeepParties(call, PARTIES);
  if (!call.Number("is_save_only") && MayFight(call, stageId))
    BossOf(stageId).StartBattle(call, PARTIES, GiftBoxes(StepsOf(stageId)));
}
OPERATION(GuildHunt, finishBattle) {
  const int stageId = AskedStage(call);
  if (!Enter(call)) return;
  const BossBattleEnd end = FinishBossBattle(call);
  // The battle is finished in any case, but a replay, a failure, a season cleared meanwhile or a
  // lack of tries brings no reward. The closing time is not asked here: a fight that began in time
  // and ends during the tally still counts.
  if (!end.counts || Season(call, stageId).IsNil() || TriesLeft(call, stageId) < 1) return SendHunt(call);
  LastDamage(call, stageId) = end.damage;
  Record(call, stageId, Row(call.Player("UserStatus").AsMap()), end.damage, end.statsJson);
  SendHunt(call, Reward(call, stageId, end.damage, "GuildHuntTreasure"));
}
