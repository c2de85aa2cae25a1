#include "Sample/Server/Missions.h"

#include "Sample/Server/Battle.h"
#include "Sample/Server/Home.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Team.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using namespace Sample;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr int ONCE = 0, DAILY = 1, WEEKLY = 2, STAGES_IN_A_CODE = 1000, DAILY_PASS_POINT = 8220102;

DateTime StartOf(int period, DateTime now) {
  constexpr int DAYS_SINCE_MONDAY[] = {6, 0, 1, 2, 3, 4, 5};
  return period == ONCE ? DateTime()
                        : now.Date().AddDays(period == WEEKLY ? -DAYS_SINCE_MONDAY[now.DayOfWeek()] : 0);
}
// What was counted and received in the present day, week or lifetime. A clock that goes back ends none.
Row& Period(Call& call, int period) {
  const DateTime start = StartOf(period, call.now);
  auto& record = call.Player(Format("missions_{0}", period));
  if (record["start"].Or(DateTime()) < start) record = Row{{"start", ToText(start)}};
  return record.EditMap();
}
bool IsReceived(Call& call, int period, const Value& missionId) {
  return Period(call, period).Get("received")[missionId.ToText()].Or(false);
}

int CodeOf(const Value& stage) { return stage["area_id"].Or(0) * STAGES_IN_A_CODE + stage["stage_id"].Or(0); }
int LastClearedStage(Call& call) {
  const int next = CodeOf(call.Player("UserAreaStage"));
  int last = 0;
  for (auto& stage : Content::Table("MstAreaStage"))
    if (CodeOf(stage) < next) last = std::max(last, CodeOf(stage));
  return last;
}
bool IsStoryOver(Call& call) {  // from then on there are lives in the other modes only
  return LastClearedStage(call) == CodeOf(Content::Table("MstAreaStage").back());
}
int64_t SumOfLevels(Call& call) {
  int64_t sum = 0;
  for (auto& idol : call.player.Get("UserUnit").AsList()) sum += idol["level"].Or(1) - 1;
  return sum;
}
// Older worlds counted cards that can become stars. They keep what they had reached.
int64_t StarIdols(Call& call) {
  auto count = [&](auto isStar) { return std::ranges::count_if(call.Player("UserUnit").AsList(), isStar); };
  Row& lifetime = Period(call, ONCE);
  if (!lifetime.Contains("star_cards"))
    lifetime["star_cards"] = count([](auto& idol) {
      return Content::Find("MstUnit", "unit_id", idol["unit_id"])->Get("grade") ==
             int(AppConstData::Unit::Grade::Grade3);
    });
  return std::max<int64_t>(lifetime["star_cards"].Or(0), count([](auto& idol) {
                             return idol["rank"].Or(0) >= int(AppConstData::Unit::Rank::MYTH);
                           }));
}
int64_t Progress(Call& call, int period, const std::string& what) {
  if (what == "stage") return LastClearedStage(call);
  if (what == "player_level") return call.Player("UserStatus")["level"].Or(1);
  if (what == "idols") return std::ssize(call.Player("UserUnit").AsList());
  if (what == "star_idols") return StarIdols(call);
  if (what == "top_level") return Fighter::TopLevelOf(call);
  return Period(call, period).Get("counts")[what].Or(0);
}
int PeriodOf(const Value& mission) { return mission["repeat_type"].Or(ONCE); }
int64_t ProgressOf(Call& call, const Value& mission) {
  return Progress(call, PeriodOf(mission), mission["count"].ToText());
}
int TypeOf(const Value& mission) {
  return mission["count"] == "stage" ? int(MissionTriggerConst::MissionType::MainQuestStage) : 0;
}

// Of missions that follow each other only one is on show: the first that is not received, or else the last.
struct Shown {
  const Value *mission, *lastReceived = nullptr;
  bool IsReceived() const { return mission == lastReceived; }
  bool CanBeReceived(Call& call) const {
    return !IsReceived() && ProgressOf(call, *mission) >= (*mission)["clear_condition"].Or(0);
  }
};
std::vector<Shown> ShownOf(Call& call, std::string_view table) {
  Map<std::string, Shown> chains;
  for (auto& mission : Content::Table(table)) {
    const std::string chain =
        Format("{0}/{1}/{2}", PeriodOf(mission), mission["count"].ToText(), mission["buff_type"].Or(0));
    auto* shown = chains.Find(chain);
    if (shown && !shown->IsReceived()) continue;
    const bool isReceived = IsReceived(call, PeriodOf(mission), mission["mission_id"]);
    chains.Set(chain, {&mission, isReceived ? &mission : shown ? shown->lastReceived : nullptr});
  }
  return chains.Values();
}
std::vector<int> ReceivableIds(Call& call, std::string_view table) {
  std::vector<int> ids;
  for (auto& shown : ShownOf(call, table))
    if (shown.CanBeReceived(call)) ids.push_back((*shown.mission)["mission_id"].Or(0));
  return ids;
}
const Row* MarkReceived(Call& call, std::string_view table, int64_t missionId) {
  if (std::ranges::count(ReceivableIds(call, table), missionId) == 0) return nullptr;
  auto* mission = Content::Find(table, "mission_id", missionId);
  Period(call, PeriodOf(*mission))["received"].EditMap()[std::to_string(missionId)] = true;
  return mission;
}

Rows BoxGifts(Call& call, const Value& box) {
  Row gift = box.AsMap();
  gift["amount"] = box["amount"].Or(0) + PermanentBonus(call, box["buff_type"].Or(0));
  Rows gifts{gift};
  if (const int points = box["pass_points"].Or(0)) gifts.push_back(ItemGift(DAILY_PASS_POINT, points));
  if (PeriodOf(box) == DAILY) std::ranges::copy(EventShareOfPresent(call), std::back_inserter(gifts));
  return gifts;
}
Rows ReceivableBoxes(Call& call, int period) {
  const Row track = Period(call, period);
  Rows boxes;
  for (auto& box : Content::Table("MissionPointGift"))
    if (int point = box["point"].Or(0); PeriodOf(box) == period &&
                                        point > track.Get("received_point").Or(0) &&
                                        point <= track.Get("point").Or(0))
      boxes.push_back(box);
  return boxes;
}
int StagesToNextReward(Call& call) {
  const int cleared = LastClearedStage(call);
  for (auto& shown : ShownOf(call, "Mission")) {
    if (TypeOf(*shown.mission) == 0 || shown.IsReceived()) continue;
    const int goal = (*shown.mission)["clear_condition"].Or(0);
    return int(std::ranges::count_if(Content::Table("MstAreaStage"), [&](auto& stage) {
      return CodeOf(stage) > cleared && CodeOf(stage) <= goal;
    }));
  }
  return MissionConst::DEFAULT_REMAIN_STAGE_COUNT;
}

Row Describe(Call& call, const Shown& shown) {
  Row row = shown.mission->AsMap();
  row["clear_count"] = ProgressOf(call, *shown.mission);
  row["mission_type"] = TypeOf(*shown.mission);
  if (row["count"] == "battle" && IsStoryOver(call)) row["scene_transition"] = "Field";
  if (shown.lastReceived) {
    row["receive_mission_id"] = row["prev_mission_id"] = (*shown.lastReceived)["mission_id"];
    row["prev_detail"] = (*shown.lastReceived)["detail"];
  }
  if (row.Get("amount").Or(0) > 0) row["gift_list"] = Rows{*shown.mission};
  return row;
}
void SendBoard(Call& call) {
  Rows missions, tracks;
  Row boxes;
  for (auto& shown : ShownOf(call, "Mission")) missions.push_back(Describe(call, shown));
  for (int period : {DAILY, WEEKLY}) {
    const Row track = Period(call, period);
    tracks.push_back(Row{{"repeat_type", period},
                         {"point", track.Get("point").Or(0)},
                         {"received_point", track.Get("received_point").Or(0)}});
  }
  for (auto& box : Content::Table("MissionPointGift"))
    boxes[Format("{0}_{1}", PeriodOf(box), box["point"].Or(0))] = BoxGifts(call, box);
  call.reply["mission"] = std::move(missions);
  call.reply["mission_point"] = std::move(tracks);
  call.reply["mission_point_gift_set"] = std::move(boxes);
  call.reply["day_rest"] = int((StartOf(DAILY, call.now).AddDays(1) - call.now).TotalSeconds());
  call.reply["week_rest"] = int((StartOf(WEEKLY, call.now).AddDays(7) - call.now).TotalSeconds());
  SendMissionMarks(call);
}
void Claim(Call& call, const std::vector<int64_t>& missionIds) {
  Rows gifts;
  for (auto id : missionIds) {
    auto* mission = MarkReceived(call, "Mission", id);
    if (!mission) return call.Refuse("このミッションの報酬は受け取れません");
    auto& point = Period(call, PeriodOf(*mission))["point"];
    point = point.Or(0) + mission->Get("mission_point").Or(0);
    if (mission->Get("amount").Or(0) > 0) Receive(call, gifts.emplace_back(*mission));
  }
  call.reply["gift_list"] = Row{{"giftList", Row{{"addGift", std::move(gifts)}}}};
  SendBoard(call);
}
void SendBonusMissions(Call& call) {
  Rows open;
  Row totals;
  for (auto& shown : ShownOf(call, "BonusMission")) {
    const int type = (*shown.mission)["buff_type"].Or(0);
    if (!shown.IsReceived()) open.push_back(Describe(call, shown));
    if (shown.lastReceived) totals[std::to_string(type)] = PermanentBonus(call, type);
  }
  call.reply["ExtendRewardMissionMergeData"] = std::move(open);
  call.reply["AllBuffValueData"] = std::move(totals);
  SendMissionMarks(call);
}
}  // namespace

MissionWatch::MissionWatch(Call& call)
    : _call(call),
      _levelsBefore(SumOfLevels(call)),
      _isReplay(call.Number("battle_start_id") && EndsReplay(call)) {
  if (Progress(call, DAILY, "login") == 0) CountForMissions(call, "login");
  _metBefore = ReceivableIds(call, "Mission");
}
void MissionWatch::Count(const std::string& operation) {
  if (_call.reply.Get("result_code").Or(0) != 0 || operation.starts_with("Mission/")) return;
  const Value end = _call.reply.Get("user_battle")["final_result"];  // of a live, in whichever mode
  const bool isDone = end != int(FinalResult::CONTINUE) && !_isReplay;
  const bool isDemo = operation.starts_with("Tutorial/");
  if (isDone && !end.IsNil() && !isDemo) CountForMissions(_call, "battle");
  if (auto* row = Content::Find("MissionCount", "operation", operation); row && isDone)
    CountForMissions(_call, row->Get("count").ToText());
  if (const int64_t gained = SumOfLevels(_call) - _levelsBefore; gained > 0)
    CountForMissions(_call, "unit_level", gained);
  if (!IsOpen(_call, AppConstData::ContentRelease::ContentID::CONTENT_ID_MISSION)) return;
  for (int id : ReceivableIds(_call, "Mission"))
    if (std::ranges::count(_metBefore, id) == 0)
      _call.reply["ClearMissionMsg"].EditList().push_back(
          Row{{"Text", Content::Find("Mission", "mission_id", id)->Get("detail")}});
}

void Sample::CountForMissions(Call& call, const std::string& what, int64_t times) {
  for (int period : {ONCE, DAILY, WEEKLY}) {
    auto& count = Period(call, period)["counts"].EditMap()[what];
    count = count.Or(int64_t(0)) + times;
  }
}
int64_t Sample::CountedSoFar(Call& call, const std::string& what) { return Progress(call, ONCE, what); }
int64_t Sample::PermanentBonus(Call& call, int buffType) {
  int64_t total = 0;
  for (auto& mission : Content::Table("BonusMission"))
    if (mission["buff_type"] == buffType && IsReceived(call, ONCE, mission["mission_id"]))
      total += mission["buff_value"].Or(0);
  return total;
}
bool Sample::IsBonusComplete(Call& call, int buffType) {
  return std::ranges::all_of(Content::Table("BonusMission"), [&](auto& mission) {
    return mission["buff_type"] != buffType || IsReceived(call, ONCE, mission["mission_id"]);
  });
}
void Sample::SendMissionMarks(Call& call) {
  const bool hasBonuses = call.Find("UserContentRelease", "content_id",
                                    AppConstData::ContentRelease::ContentID::CONTENT_ID_SPECIAL_MISSION);
  const int bonuses = hasBonuses ? int(ReceivableIds(call, "BonusMission").size()) : 0;
  const int all = bonuses + int(ReceivableIds(call, "Mission").size() + ReceivableBoxes(call, DAILY).size() +
                                ReceivableBoxes(call, WEEKLY).size());
  call.reply["extend_mission_receivable_count"] = bonuses;
  call.reply["receivable_reward_count"] = all;
  call.reply["NewMissionReward"] = all;
  call.reply["StageCountToNextMainQuestReward"] = StagesToNextReward(call);
}

OPERATION(Mission, index) { SendBoard(call); }
OPERATION(Mission, receive) { Claim(call, {call.Number("mission_id")}); }
OPERATION(Mission, receiveAll) { Claim(call, call.Numbers("mission_ids")); }
OPERATION(Mission, receivePointReward) {
  const int period = int(call.Number("repeat_type"));
  const Rows boxes = ReceivableBoxes(call, period);
  Rows gifts;
  for (auto& box : boxes) {
    for (auto& gift : BoxGifts(call, box)) Receive(call, gifts.emplace_back(gift));
    Period(call, period)["received_point"] = box["point"];
  }
  call.reply["gift_list"] = Row{{"addGift", std::move(gifts)}};
  if (period == DAILY) CountPresentsForEvent(call, int(boxes.size()));
  SendBoard(call);
}

OPERATION(Mission, getExtendRewardMissionData) {
  using namespace MissionConst::ExtendRewardMission;
  Row typeItems, categoryItems;
  for (auto& mission : Content::Table("BonusMission")) {
    const auto category = BUFF_TYPE_CATEGORY_DICT.GetOrDefault(BuffType(mission["buff_type"].Or(0)));
    typeItems[mission["buff_type"].ToText()] = mission["item_id"];
    if (category != BuffCategory::BUFF_CATEGORY_DAYRY && category != BuffCategory::BUFF_CATEGORY_WEEKLY)
      categoryItems[std::to_string(int(category))] = mission["item_id"];
  }
  call.reply["MstExtendRewardMissionList"] = Content::Table("BonusMission");
  call.reply["BuffTypeItemArray"] = std::move(typeItems);
  call.reply["BuffCategoryItemArray"] = std::move(categoryItems);
  SendBonusMissions(call);
}
OPERATION(Mission, openExtendRewardMission) {
  if (!MarkReceived(call, "BonusMission", call.Number("mission_id")))
    return call.Refuse("このミッションはまだ達成していません");
  SendBonusMissions(call);
}
