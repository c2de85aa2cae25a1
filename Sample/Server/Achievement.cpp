// Achievements: series of steps, measured by what the player has, and the rewards for their points.
#include "Sample/Server/Battle.h"
#include "Sample/Server/Missions.h"
#include "Sample/Server/Profile.h"
#include "Sample/Server/Rewards.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;
using Row = Value::Map;
using Rows = Value::List;

static constexpr int POINTS_PER_REWARD = 50;

static int64_t CountOf(Call& call, const std::string& measure) {
  auto highest = [&](const char* table, const char* field) {
    int64_t most = 0;
    for (auto& row : call.Player(table).AsList()) most = std::max(most, row[field].Or(int64_t(0)));
    return most;
  };
  if (measure == "chapter") return Sample::ClearedChapters(call);
  if (measure == "idols") return int64_t(call.Player("UserUnitStatus").AsList().size());
  if (measure == "trust") return highest("UserCharacter", "trust_level");
  if (measure == "badges") return int64_t(call.Player("badges").AsList().size());
  return Sample::CountedSoFar(call, measure);
}
// Of each series the first step that has not been claimed, or else its last.
static Rows CurrentSteps(Call& call) {
  Rows steps;
  for (auto& row : Content::Table("Achievement")) {
    Row step = row.AsMap();
    if (!steps.empty() && steps.back()["measure"] == row["measure"]) {
      if (!steps.back()["is_all_cleared"].Or(false)) continue;
      steps.pop_back();
    }
    auto* claimed = call.Find("achievements", "achievement_id", row["achievement_id"]);
    step["user_clear_count"] =
        std::min(CountOf(call, row["measure"].ToText()), row["clear_count"].Or(int64_t(0)));
    step["is_all_cleared"] = claimed != nullptr;
    if (claimed) step["update_time"] = claimed->Get("update_time");
    steps.push_back(std::move(step));
  }
  return steps;
}
static bool CanClaim(const Value& step) {
  return !step["is_all_cleared"].Or(false) && step["user_clear_count"].Or(0) >= step["clear_count"].Or(0);
}
// Those not yet turned into rewards.
static int Points(Call& call) { return call.player.Get("achievement_point").Or(0); }
static bool CanClaimPointReward(Call& call) { return Points(call) >= POINTS_PER_REWARD; }

bool Sample::HasAchievementToClaim(Call& call) {
  return CanClaimPointReward(call) || std::ranges::any_of(CurrentSteps(call), CanClaim);
}

OPERATION(Home, getAchievement) {
  Row next = Content::Record("AchievementPointReward");
  next["achievement_point"] = POINTS_PER_REWARD;
  call.reply["Achievement"] = CurrentSteps(call);
  call.reply["AchievementPoint"] = Row{{"point", Points(call)}, {"next_data", std::move(next)}};
  call.reply["IsAchievementBadge"] = Sample::HasAchievementToClaim(call);
}
OPERATION(Home, clearAchievement) {
  for (auto& step : CurrentSteps(call)) {
    if (step["achievement_id"].Or(0) != call.Number("achievement_id") || !CanClaim(step)) continue;
    call.Player("achievements")
        .EditList()
        .push_back(Row{{"achievement_id", step["achievement_id"]}, {"update_time", call.Time()}});
    call.player["achievement_point"] = Points(call) + step["achievement_point"].Or(0);
    Sample::Receive(call, step);
    return Home_getAchievement(call);
  }
  call.Refuse("まだ達成していません");
}
OPERATION(Home, acquireAchievementPointReward) {
  if (!CanClaimPointReward(call)) return call.Refuse("ポイントが足りません");
  auto& reward = Content::Record("AchievementPointReward");
  call.player["achievement_point"] = Points(call) - POINTS_PER_REWARD;
  Sample::Receive(call, reward);
  call.reply["GiftData"] = Row{{"addGift", Rows{reward}}, {"sendGift", Rows{}}};
  Home_getAchievement(call);
}
