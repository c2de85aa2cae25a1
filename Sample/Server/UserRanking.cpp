// The seven rankings of the rivals and the player.
#include "Sample/Server/UserRanking.h"

#include "Engine/Data/Json.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/Daily.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/UserConst.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;

namespace {
struct Ranking {
  const char *key, *field, *prizes;
};
constexpr Ranking RANKINGS[] = {{"RANKING_TOTAL_POWER", "total_power", "TOTAL_POWER"},
                                {"RANKING_CORVANE_QUISTE", "camp_cor_pt", "UNIT_PT"},
                                {"RANKING_BRISENDO", "camp_bri_pt", "UNIT_PT"},
                                {"RANKING_TEVIA", "camp_tev_pt", "UNIT_PT"},
                                {"RANKING_DURRASK", "camp_dur_pt", "UNIT_PT"},
                                {"RANKING_TOWER", "tower_floor_id", "TOWER_PROGRESS"},
                                {"RANKING_STAGE", "stage_area_id", "STAGE_PROGRESS"}};
constexpr int LABELS = 4, PRIZE_GEMS = 100, LIKE_GEMS = 10, ACHIEVERS = 5;

bool IsRanking(int64_t id) { return id >= 0 && id < std::ssize(RANKINGS); }
Value& LikedOn(Call& call, int64_t userId) { return call.Player("likes").EditMap()[std::to_string(userId)]; }
Value& Claimed(Call& call, int id) { return call.Player("ranking_prizes").EditMap()[std::to_string(id)]; }

Row EntryOf(Call& call, const Rival& rival) {
  Row entry = rival.Row({{"liked", rival.level},
                         {"can_like", int(LikedOn(call, rival.userId).ToText() != Today(call))},
                         {"tower_floor_id", rival.TowerFloor()},
                         {"stage_area_id", rival.AreaId()},
                         {"stage_stage_id", rival.StageId()}});
  for (int camp = 1; camp <= LABELS; ++camp)
    entry[RANKINGS[camp].field] = rival.level * (40 + int(rival.userId * (camp + 2) * 7 % 81));
  return entry;
}
Row OwnEntry(Call& call) {
  Row entry = call.Player("UserStatus").AsMap();
  const Value stage = StageOfPlayer(call);
  entry["total_power"] = SavedTeam(call, "UserPartyMain").Power();
  entry["stage_area_id"] = stage["area_id"];
  entry["stage_stage_id"] = stage["stage_id"];
  entry["tower_floor_id"] = call.player.Get("tower")["0"]["floor"].Or(0);
  for (auto& unit : call.Player("UserUnit").AsList()) {
    auto* idol = Content::Find("MstUnit", "unit_id", unit["unit_id"]);
    if (const int camp = idol ? idol->Get("camp_id").Or(0) : 0; camp >= 1 && camp <= LABELS)
      entry[RANKINGS[camp].field] =
          entry.Get(RANKINGS[camp].field).Or(0) + 10 * Fighter::LevelOf(unit.AsMap());
  }
  return entry;
}
Value::List Entries(Call& call, const Ranking& ranking, bool ofAllServers) {
  Value::List entries{OwnEntry(call)};
  for (auto& rival : Rival::All())
    if (ofAllServers || rival.ServerId() == entries[0]["server_id"]) entries.push_back(EntryOf(call, rival));
  auto value = [&](const Value& entry) { return entry[ranking.field].Or(int64_t(0)); };
  std::erase_if(entries, [&](auto& entry) { return value(entry) == 0; });
  SortBy(entries, Descending{value}, Descending{[](auto& entry) { return entry["stage_stage_id"].Or(0); }});
  entries.resize(std::min<size_t>(entries.size(), UserRankingConst::RANK_OUT_OF_RANGE));
  return entries;
}
Value::List Conditions(const Ranking& ranking) {
  Value::List conditions;
  for (auto& row : Content::Table("RankingPrize"))
    conditions.push_back(
        Row{{"reward_id", std::ssize(conditions) + 1}, {"achievement", row[ranking.prizes]}});
  return conditions;
}
// The others have reached theirs before the player began. Hers is noted when she is first seen among them.
Value::List Logs(Call& call, int id, Value::List entries) {
  const Value status = call.Player("UserStatus"), own = status["user_id"];
  const DateTime joined = status["create_time"].Or(call.now);
  std::ranges::stable_partition(entries, [&](auto& entry) { return entry["user_id"] != own; });
  Value::List logs;
  for (auto& condition : Conditions(RANKINGS[id])) {
    const int rewardId = condition["reward_id"].Or(0);
    Value::List achievers;
    for (auto& entry : entries) {
      const int place = int(achievers.size()) + 1;
      if (place > ACHIEVERS) break;
      if (entry[RANKINGS[id].field].Or(0.) < condition["achievement"].Or(0.)) continue;
      DateTime time = joined.Date().AddDays(rewardId * 7 - 90).AddMinutes(place * 1009);
      if (entry["user_id"] == own) {
        Value& reached = call.Player("ranking_goals").EditMap()[Format("{0}/{1}", id, rewardId)];
        if (reached.IsNil()) reached = call.Time();
        time = reached.Or(call.now);
      }
      achievers.push_back(Row{{"time", Format("{0:yyyy-MM-dd HH:mm:ss}", time)},
                              {"ranking", place},
                              {"user_id", entry["user_id"]}});
    }
    if (!achievers.empty())
      logs.push_back(Row{{"ranking_id", id},
                         {"reward_id", rewardId},
                         {"server_id", call.Player("UserStatus")["server_id"]},
                         {"top5_log_json", Json::Write(Row{{"top5_log_data", std::move(achievers)}})}});
  }
  return logs;
}
Row& Reply(Call& call) { return call.reply["UserRanking"].EditMap(); }
void SendRanking(Call& call, int id, bool ofAllServers) {
  const auto entries = Entries(call, RANKINGS[id], ofAllServers);
  Reply(call)[RANKINGS[id].key] =
      Row{{"RankingList", entries}, {"UserList", entries}, {"RankingLog", Logs(call, id, entries)}};
  Reply(call)[Format("{0}_WINNING_PRIZE_CONDITION", RANKINGS[id].prizes)] = Conditions(RANKINGS[id]);
}
void SendOwnState(Call& call) {
  Value::List status;
  for (int id = 0; IsRanking(id); ++id)
    status.push_back(
        Row{{"ranking_id", id}, {"reward_received_info", std::to_string(Claimed(call, id).Or(0))}});
  const auto likes = call.Player("likes").AsMap().Values();
  Reply(call)["RewardStatus"] = std::move(status);
  Reply(call)["MyRankingData"] = OwnEntry(call);
  Reply(call)["CanLikeTopUser"] = int(std::ranges::count(likes, Value(Today(call))) == 0);
  Reply(call)["REWARD_GEM_COUNT"] = PRIZE_GEMS;
}
}  // namespace

Row Sample::BestOfTower(Call& call) {
  constexpr int TOWER = 5;
  return Entries(call, RANKINGS[TOWER], true).front().AsMap();
}
void Sample::SendRankings(Call& call) {
  for (int id = 0; IsRanking(id); ++id) SendRanking(call, id, false);
  SendOwnState(call);
}

OPERATION(UserRanking, index) {
  SendRankings(call);
  if (call.Note("explained", "UserRanking"))
    call.reply["TutorialData"] = Row{{"tutorial_type", 1}, {"info_name", "UserRanking"}};
}
OPERATION(UserRanking, getRankingData) {
  if (!IsRanking(call.Number("rankingId"))) return call.Refuse("ランキングが見つかりません");
  SendRanking(call, int(call.Number("rankingId")), call.Number("serverId") == 0);
  SendOwnState(call);
}
OPERATION(UserRanking, getRankingReward) {
  const int id = int(call.Number("rankingId")), rewardId = int(call.Number("rewardId"));
  const bool isWon = IsRanking(id) && rewardId >= 1 &&
                     rewardId <= std::ssize(Logs(call, id, Entries(call, RANKINGS[id], false)));
  if (!isWon || (Claimed(call, id).Or(0) >> rewardId & 1)) return call.Refuse("この報酬は受け取れません");
  Claimed(call, id) = Claimed(call, id).Or(0) | 1 << rewardId;
  call.Give(GEM, PRIZE_GEMS);
  Reply(call)["AcquireAmount"] = PRIZE_GEMS;
  SendOwnState(call);
}
OPERATION(UserRanking, addLiked) {
  const int64_t userId = call.Number("targetUserId");
  if (!Rival::Find(userId) || LikedOn(call, userId).ToText() == Today(call))
    return call.Refuse("今日はもう、いいねできません");
  LikedOn(call, userId) = Today(call);
  Grant(call, {ItemGift(GEM, LIKE_GEMS)});
}
