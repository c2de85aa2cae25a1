// The raid: a week against two rival groups, who stay close enough for the player's battles to decide it. Its
// rewards come by mail when the next one has begun.
#include "Sample/Server/Guild.h"
#include "Sample/Server/GuildBoss.h"
#include "Sample/Server/Hubs.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Guilds;
using AppConstData::Item::ItemId;
using Row = Value::Map;
using Rows = Value::List;

namespace {
constexpr auto PARTIES = "guild_raid_parties";
constexpr int DAYS = 7, DAILY_CHALLENGES = 2, DAILY_RESETS = 2, RESET_GEMS = 100, ACTIVITY_PER_BATTLE = 50;
constexpr int PASS_POINT_ITEM = 8220104, PASS_POINTS_PER_BATTLE = 50, WINNER_EMBLEM = 10;
constexpr int64_t RIVAL_LEADS[] = {1'150'000, 240'000};  // over the player's fellows

void PayRewards(Call& call, const Period& raid);
const MatchTickets Tickets("guild_raid_today", DAILY_CHALLENGES);
const PeriodTable Raid(
    "guild_raid", [](Call& call) { return Period::Since(DateTime(2024, 3, 25), DAYS, call); }, PayRewards);

const Value& EnemyOf(int raidId) {
  auto& enemies = Content::Table("MstGuildRaidEnemyGroup");
  return enemies[raidId % enemies.size()];
}
Row Describe(int raidId, DateTime open, DateTime close) {
  return {{"raid_id", raidId},
          {"enemy_group_id", EnemyOf(raidId)["enemy_group_id"]},
          {"start_time", Format("{0:yyyy/MM/dd HH:mm:ss}", open)},
          {"end_time", Format("{0:yyyy/MM/dd HH:mm:ss}", close)}};
}
float CampaignRate() { return RewardRate(EventRewardUpConst::ContentID::GUILD_RAID); }

// ---------------------------------------------------------------- standings
int64_t DamageOf(const Value& record) { return record["total_damage"].Or(int64_t(0)); }
int64_t SumOf(const Rows& records) {
  int64_t sum = 0;
  for (auto& record : records) sum += DamageOf(record);
  return sum;
}
Rows RecordsFor(Call& call, const Row& guild) {  // the player's
  Rows records = Raid(call).Get("records").AsList();
  std::erase_if(records, [&](auto& record) { return record["guild_id"] != guild.Get("guild_id"); });
  return records;
}
Rows OwnRecords(Call& call) { return RecordsFor(call, Own(call)); }
Value BestRecord(Call& call) {
  const Rows records = OwnRecords(call);
  return records.empty() ? Value() : *std::ranges::max_element(records, {}, DamageOf);
}
Row RecordOf(const Row& player, int64_t recordId, const std::string& stats) {
  return {{"record_id", recordId},           {"user_id", player.Get("user_id")},
          {"user_name", player.Get("name")}, {"favorite_unit_id", player.Get("favorite_unit_id")},
          {"total_damage", DamageIn(stats)}, {"stats_json", stats}};
}
Rows FellowRecords(Call& call, DateTime until) {  // each of them fights on a day of the week
  const Period raid = Raid.Of(call);
  const auto boss = GuildBoss::Of(EnemyOf(raid.number));
  Rows records;
  for (auto& fellow : Fellows(call))
    if (raid.open.AddDays(int(fellow.userId % DAYS)) <= until)
      records.push_back(RecordOf(fellow.Row(), fellow.userId, boss.InventStats(fellow)));
  return records;
}
// What a group's members reach is settled when the player first meets it in a raid. When she changes groups,
// the others get ahead of the new one; none falls back.
Row& Settled(Call& call, const Row& guild) {
  return Raid(call)["groups"].EditMap()[guild.Get("guild_id").ToText()].EditMap();
}
int64_t ReachedBy(Call& call, const Row& guild) {
  const Row& settled = Settled(call, guild);
  const double share = ShareReached(Raid.Of(call), call);
  const bool isOwn = guild.Get("guild_id") == Own(call)["guild_id"];
  return std::max({settled.Get("reached").Or(int64_t(0)),
                   int64_t(share * double(settled.Get("in_the_end").Or(int64_t(0)))),
                   isOwn ? SumOf(FellowRecords(call, call.now)) : 0});
}
Call AtTheEnd(Call& call) { return {{}, {}, call.account, call.player, Raid.Of(call).close}; }
Rows Matching(Call& call) {  // the own group first
  Rows groups;
  auto add = [&](const Row& guild) {
    groups.push_back(Row{{"match_index", groups.size()},
                         {"guild_id", guild.Get("guild_id")},
                         {"name", guild.Get("name")},
                         {"emblem_id", guild.Get("emblem_id")},
                         {"total_damage", ReachedBy(call, guild) + SumOf(RecordsFor(call, guild))}});
  };
  add(Own(call));
  const Value own = Own(call)["guild_id"];
  Call end = AtTheEnd(call);
  const int64_t inTheEnd = ReachedBy(end, Own(call));
  for (auto& rival : Content::Table("RivalGuild"))
    if (groups.size() <= std::size(RIVAL_LEADS) && rival["guild_id"] != own) {
      if (Row& settled = Settled(call, rival.AsMap()); std::exchange(settled["rival_of"], own) != own)
        settled["in_the_end"] =
            std::max(settled["in_the_end"].Or(int64_t(0)),
                     inTheEnd + RIVAL_LEADS[groups.size() - 1] + rival["activity_value"].Or(0) * 37 / 10);
      add(rival.AsMap());
    }
  return groups;
}
void PayRewards(Call& call, const Period& raid) {
  LeaveRaid(call);
  const int rank = Raid(call).Get("place").Or(0);
  Rows gifts;
  for (auto& reward : Content::Table("MstGuildRaidReward")) {
    const int itemId = reward["item_id"].Or(0);
    const float rate = itemId == ItemId::RAID_SYMBOL_ID ? 1 : CampaignRate();
    if (reward["rank"] == rank) gifts.push_back(ItemGift(itemId, int64_t(rate * reward["amount"].Or(0.f))));
  }
  PayPlace(call, "対バンLIVE", Format("第{0}回", raid.number), rank, gifts);
}

// ---------------------------------------------------------------- replies
Row& Reply(Call& call) { return call.reply["GuildRaid"].EditMap(); }
int Resets(Call& call) { return Tickets.Bought(call) / DAILY_CHALLENGES; }
void SendRaid(Call& call) {
  Reply(call)["GuildRaidMatching"] = Matching(call);
  Reply(call)["UserGuildRaidParty"] = SavedBossParty(call, PARTIES);
  Reply(call)["UserRaidData"] = Row{{"raid_id", Raid.Of(call).number},
                                    {"challenge_count", Tickets.Left(call)},
                                    {"recovery_count", Resets(call)},
                                    {"total_damage", SumOf(OwnRecords(call))}};
}
void SpendChallenge(Call& call, const std::string& stats) {
  const int64_t recordId = call.NewId();
  Row record = RecordOf(call.Player("UserStatus").AsMap(), recordId, stats);
  record["create_time"] = call.Time();
  record["guild_id"] = Own(call)["guild_id"];
  auto& records = Raid(call)["records"].EditList();
  records.insert(records.begin(), std::move(record));
  Tickets.Use(call);
  ChangeActivity(call, ACTIVITY_PER_BATTLE);
  Receive(call, ItemGift(PASS_POINT_ITEM, PASS_POINTS_PER_BATTLE));
}
void Refuse(Call& call, const char* message) {
  Reply(call)["ActionResult"] = int(GuildRaidConst::ActionResult::ACTION_FAILED);
  Reply(call)["ActionResultMessage"] = message;
}
}  // namespace

void Guilds::LeaveRaid(Call& call) {
  Call end = AtTheEnd(call);
  const Row& guild = Own(call);
  if (Raid(call).Contains("groups"))  // else she left it before the raid
    Settled(call, guild) = Row{{"reached", ReachedBy(call, guild)}, {"in_the_end", ReachedBy(end, guild)}};

  // The place is that of the group last fought for, at the end: what the others reach until then is known.
  const Rows records = Raid(call).Get("records").AsList();
  if (records.empty() || records.front()["guild_id"] != guild.Get("guild_id")) return;
  const Rows groups = Matching(end);
  const auto place =
      std::ranges::count_if(groups, [&](auto& group) { return DamageOf(group) >= DamageOf(groups[0]); });
  if (place == 1) GiveEmblem(call, WINNER_EMBLEM);
  Raid(call)["place"] = place;
}
void Guilds::SendRaidMarks(Call& call) {
  call.reply["GuildData"].EditMap()["GuildRaidMatched"] = 1;
  call.reply["RewardRate"] = CampaignRate();
  Reply(call)["GuildRaidMatching"] = Matching(call);
}

OPERATION(GuildRaid, index) {
  if (!Admit(call)) return;
  const Period raid = Raid.Of(call);
  Reply(call) = {{"MstGuildRaidData", Describe(raid.number, raid.open, raid.close)},
                 {"MstGuildRaidNextData", Describe(raid.number + 1, raid.close, raid.close.AddDays(DAYS))},
                 {"MaxChallengeRemainingTimes", DAILY_CHALLENGES},
                 {"MaxChallengeResetTimes", DAILY_RESETS},
                 {"UseGemCount", RESET_GEMS},
                 {"RewardRate", CampaignRate()}};
  for (auto* table : {"MstGuildBoss", "MstGuildRaidEnemyGroup", "MstGuildRaidStage", "MstGuildRaidReward"})
    Reply(call)[table] = Content::Table(table);
  if (!std::exchange(call.Player("has_seen_raid"), true).Or(false))
    call.reply["ShowContentTutorial"] = "GuildRaid";
  SendRaid(call);
}
OPERATION(GuildRaid, getReward) { Reply(call)["MstGuildRaidReward"] = Content::Table("MstGuildRaidReward"); }
OPERATION(GuildRaid, getUserRecord) {
  if (!Admit(call)) return;
  Reply(call)["RecordData"] = OwnRecords(call);
  call.reply["DamageMax"] = DamageOf(BestRecord(call));
}
OPERATION(GuildRaid, getRankingInGuild) {
  if (!Admit(call)) return;
  Rows records = FellowRecords(call, call.now), places;
  if (const Value best = BestRecord(call); !best.IsNil()) records.push_back(best);
  SortBy(records, Descending{DamageOf});
  for (auto& record : records)
    places.push_back(Row{
        {"user_id", record["user_id"]}, {"record_id", record["record_id"]}, {"ranking", places.size() + 1}});
  Reply(call) = {{"RankingData", std::move(places)}, {"RankingRecordData", std::move(records)}};
}
OPERATION(GuildRaid, recoveryChallengeCount) {
  if (!Admit(call)) return;
  if (Tickets.Left(call) > 0) return Refuse(call, "挑戦回数が残っています");
  if (Resets(call) >= DAILY_RESETS) return Refuse(call, "これ以上リセットできません");
  if (!call.Pay(GEM, RESET_GEMS)) return Refuse(call, "ジェムが足りません");
  Tickets.Buy(call, DAILY_CHALLENGES);
  SendRaid(call);
}
OPERATION(GuildRaid, startBattle) {
  if (AnswerReplay(call) || !Admit(call)) return;
  KeepParties(call, PARTIES);
  if (call.Number("is_save_only")) return;
  if (Tickets.Left(call) < 1) return call.Refuse("挑戦回数がありません");
  GuildBoss::Of(EnemyOf(Raid.Of(call).number)).StartBattle(call, PARTIES, RisingAnger());
}
OPERATION(GuildRaid, finishBattle) {
  if (!Admit(call)) return;
  const BossBattleEnd end = FinishBossBattle(call);
  const int64_t best = DamageOf(BestRecord(call));
  if (end.counts && Tickets.Left(call) > 0) SpendChallenge(call, end.statsJson);
  call.reply["Damage"] = end.damage;
  call.reply["DamageMax"] = DamageOf(BestRecord(call));
  call.reply["IsNewRecord"] = int(DamageOf(BestRecord(call)) > best);
  SendRaid(call);
}
