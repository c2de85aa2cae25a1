#include "Sample/Server/Seasoned.h"

#include "Sample/Server/Idols.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/WorldClock.h"

using namespace Engine;

namespace Sample {
// What the steps below this level take together.
static int64_t TotalBelow(const char* table, const char* step, const Value& level) {
  int64_t total = 0;
  for (auto& row : Content::Table(table))
    if (row["level"].Or(0) < level.Or(0)) total += row[step].Or(int64_t(0));
  return total;
}

bool IsSeasoned(const Content::Map& player) { return player.Get("is_seasoned").Or(false); }
void Season(Content::Map& player) {
  player["is_seasoned"] = true;
  auto& seasoned = Content::Record("SeasonedPlayer");
  auto& status = player["UserStatus"].EditMap();
  status["level"] = seasoned.At("level");
  status["exp"] = TotalBelow("MstUserLevel", "exp", seasoned.At("level"));
  status["vip_level"] = seasoned.At("vip_level");
  status["vip_point"] = seasoned.At("vip_point");

  auto& stage = player["UserAreaStage"].EditMap();
  stage["area_id"] = seasoned.At("area_id");
  stage["stage_id"] = seasoned.At("stage_id");
  stage["cleared_area_id"] = seasoned.At("area_id").Or(1) - 1;

  for (auto& idol : player["UserUnit"].EditList()) idol.EditMap()["level"] = seasoned.At("idol_level");
  player["UserItem"] = Content::Table("SeasonedItem");
  SeasonIdols(player);
  Content::Map account;
  Call call{{}, {}, account, player, WorldClock::Now()};
  for (auto& gift : Content::Table("SeasonedGift")) Receive(call, gift);
  for (auto& item : Content::Table("SeasonedLessonItem"))
    call.Give(item["item_id"].Or(0), item["amount"].Or(0));
  player["elder_badge_waits"] = 1;

  Content::List seen;
  for (auto& content : Content::Table("MstContentRelease"))
    seen.push_back(Content::Map{
        {"content_id", content["content_id"]}, {"progress", 2}, {"is_check", 1}, {"progress_end", 2}});
  player["UserContentRelease"] = std::move(seen);
}
}  // namespace Sample
