/*
 * Fills one row of the raid ranking from a member's place and record, and shares its damage and
 * button part, which is static, with the player's own line in the ranking window.
 */
#include "Screens/Guild/GuildRaid/Window/GuildRaidRankingContent.h"

#include "Screens/Guild/GuildRaid/Data/GuildRaidRecords.h"
#include "Screens/Guild/GuildRaid/GuildRaidResultWinContent.h"
#include "Screens/Guild/Shared/GuildMemberView.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"

using namespace Engine;

COMPONENT(GuildRaidRankingContent)
FIELDS_IN(GuildRaidRankingContent, Component, _rankPlate, _member, _totalDamage, _btnOpenStats)

void GuildRaidRankingContent::Init(const GuildRaidRankingData& rankingData, const GuildRaidRecord* record) {
  _rankPlate->Show(rankingData.ranking);
  _member->Show(rankingData.user_id);
  ShowRecord(record, _totalDamage, _btnOpenStats);
}
void GuildRaidRankingContent::ShowRecord(const GuildRaidRecord* record, Ptr<Label> damage,
                                         Ptr<Button> stats) {
  damage->text = record ? Format("{0:#,0}", record->total_damage) : "-";
  stats->object()->SetActive(record != nullptr);
  if (!record) return;
  // The handler gets its own copy of the record, because the click comes long after this call and
  // the caller's pointer need not last that long.
  stats->OnlyOnClick(stats.get(), [record = *record] {
    GuildRaidResultWinContent::ShowStats(record, int64_t(record.total_damage));
  });
}
