/*
 * Turns a row of an enemy table into a one-boss battle and reads the result back. StartBattle
 * describes the fight from the party saved under the caller's key, and FinishBossBattle later
 * takes the damage from the stats of the finished battle. InventStats gives the same boss a fight
 * that a fellow member is said to have had.
 */
#include "Sample/Server/GuildBoss.h"

using namespace Engine;
using Row = Value::Map;

namespace Sample {
static Team TeamOf(const GuildBoss& boss) {
  Team team{};
  team[GuildBoss::SLOT - 1] = {boss.unitId, boss.level};
  return team;
}
static std::string NameOf(const GuildBoss& boss) {
  return Content::Find("MstGuildBoss", "boss_id", boss.unitId)->Get("name").ToText();
}

GuildBoss GuildBoss::Of(const Value& enemyRow) {
  return {enemyRow["unit_id"].Or(0), enemyRow["level"].Or(1)};
}

void GuildBoss::StartBattle(Call& call, const std::string& parties, Row boss) const {
  const Team party = SavedTeam(call, parties);
  if (party.IsEmpty()) return call.Refuse("ユニットが編成されていません");
  // Song and scenery follow from the last digit of the unit: 12 gives song 60 and scenery 5.
  auto start = DescribeBattle(call, {.name = NameOf(*this),
                                     .player = party,
                                     .enemy = TeamOf(*this),
                                     .fieldType = StageConst::StageFieldType::IDOL_VS_FAN_BOSS,
                                     .songId = 10 * (unitId % 10 + 4),
                                     .sceneryId = unitId % 10 + 3,
                                     .boss = std::move(boss)});
  // Relies on the boss being the last unit listed.
  start["unit_list"].EditList().back().EditMap()["is_immortal"] = 1;
  KeepBattle(call, std::move(start));
}
std::string GuildBoss::InventStats(const Rival& member) const {
  return Sample::InventStats(BattleConst::StageMode::GUILD_HUNT, member.name, member.TeamFor(unitId % 3),
                             NameOf(*this), TeamOf(*this));
}

Call::List SavedBossParty(Call& call, const std::string& parties) {
  const auto& saved = call.Player(parties).AsList();
  return saved.empty() ? Call::List{Row{{"party_id", 1}, {"battle_index", 0}}} : saved;
}
BossBattleEnd FinishBossBattle(Call& call) {
  const bool isReplay = EndsReplay(call);
  FinishBattle(call);
  // Without stats `counts` stays false, so the caller gives no reward.
  if (!call.reply.Contains("related_stats")) return {};
  const std::string stats = call.reply["related_stats"].AsList().at(0).ToText();
  return {stats, DamageIn(stats), !isReplay};
}
}  // namespace Sample
