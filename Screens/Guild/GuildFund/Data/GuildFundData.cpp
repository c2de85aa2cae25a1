/*
 * Merges the replies into one state of the fund and derives the project, its lock and the bonus
 * from it. The rules read the lists as they stand, so a reply has to be read before they mean
 * anything. The searches by threshold take the first fit and rely on levels and bonuses arriving
 * in ascending order.
 */
#include "Screens/Guild/GuildFund/Data/GuildFundData.h"

#include "Engine/Data/Find.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

int MstGuildFundPrice::PointsAt(int bonusRatio) const {
  // A fraction is rounded up: 50 points at 105 percent are 52.5 and count as 53.
  return int(std::ceil(float(add_fund * bonusRatio) / MstGuildFundBonus::NO_BONUS_RATIO));
}

void GuildFundData::ReadAPIResult(const APIResult& reply) {
  const APIResult master = reply["MasterData"], guild = reply["GuildData"], user = reply["UserData"];
  ReadReply(master, {{"MstGuildFundProject", projects},
                     {"MstGuildFundPrice", prices},
                     {"MstGuildFundBonus", bonuses},
                     {"MstGuildLevel", levels}});
  // A map without entries tells nothing of these two.
  if (!user["UserGuildFundStatus"].IsNothing()) ReadReply(user, {"UserGuildFundStatus", status});
  if (!guild["GuildFund"].IsNothing()) ReadReply(guild, {"GuildFund", fund});
  ReadReply(guild, {{"GuildFundLog", logs},
                    {"GuildFundPurchaseLog", purchases},
                    {"InvestedMemberCount", investedMemberCount}});
  // These two fall back to 0 when a reply lacks them, whereas status and fund keep their earlier
  // values.
  IsUpdateFree = guild["IsUpdateFree"].Or(0) != 0;
  UpdateCost = guild["UpdateCost"].Or(0);
}
MstGuildFundProject GuildFundData::ProjectOf(const GuildFund& run) const {
  auto* project = FindBy(projects, &MstGuildFundProject::project_id, run.project_id);
  return project ? *project : MstGuildFundProject();
}
bool GuildFundData::IsLocked(const MstGuildFundProject& project, int guildLevel) const {
  // A level that is not in the table thus locks nothing up to rank 99.
  constexpr int RANK_OF_UNKNOWN_LEVEL = 99;
  auto* level = FindBy(levels, &MstGuildLevel::level, guildLevel);
  return project.rank > (level ? level->project_rank : RANK_OF_UNKNOWN_LEVEL);
}
int GuildFundData::OpeningLevel(const MstGuildFundProject& project) const {
  auto level = std::ranges::find_if(levels, [&](auto& level) { return level.project_rank >= project.rank; });
  return level == levels.end() ? 0 : level->level;
}
int GuildFundData::ReachedTier() const {
  const auto unreached = std::ranges::find_if(
      bonuses, [this](auto& tier) { return tier.purchase_member_count > std::ssize(purchases); });
  // With tiers at 5, 10 and 20 members and 12 purchases, the first unreached tier is index 2, so
  // the result is 1. With 3 purchases it is index 0, which gives -1.
  return int(unreached - bonuses.begin()) - 1;
}
int GuildFundData::BonusRatio() const {
  const int tier = ReachedTier();
  return tier < 0 ? MstGuildFundBonus::NO_BONUS_RATIO : bonuses[tier].invest_bonus_ratio;
}
