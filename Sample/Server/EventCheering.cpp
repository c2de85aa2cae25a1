// The cheering event: the choice of a camp, its missions, and the ranking of the camps.
#include "Sample/Server/Events.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace Sample;
using Category = EventCheeringConst::MissionCategory;
using Row = Value::Map;
using Rows = Value::List;

static constexpr int EVENT = 5, TYPE_CHEERING = 16, POINT_ITEM = 8230010, TUTORIAL = 9001;

static const PeriodTable cheering(
    "cheering", [](Call& call) { return RunningEvent(call, EVENT).Round(); },
    [](Call& call, const Period&) { call.Pay(POINT_ITEM, call.Amount(POINT_ITEM)); });

static int CampOf(const RunningEvent& event) { return cheering(event.call).Get("camp").Or(0); }
static int64_t CampPoints(const RunningEvent& event, const Value& leader) {
  return leader["point"].Or(int64_t(0)) +
         (leader["camp_id"].Or(0) == CampOf(event) ? event.call.Amount(POINT_ITEM) : 0);
}
static int64_t OwnCampPoints(const RunningEvent& event) {
  auto* leader = Content::Find("EventCheeringLeader", "camp_id", CampOf(event));
  return leader ? CampPoints(event, *leader) : 0;
}
static int64_t CountOf(const RunningEvent& event, const Value& mission) {
  const auto category = Category(mission["mission_category"].Or(0));
  if (category == Category::USER_POINT) return CampOf(event) ? event.call.Amount(POINT_ITEM) : 0;
  return category == Category::TOTAL_CAMP_POINT ? OwnCampPoints(event) : event.Progress(mission);
}
// Daily missions are counted anew on each day, up to the last on which the player came.
static std::string KindOf(const RunningEvent& event, const Value& mission) {
  return Category(mission["mission_category"].Or(0)) == Category::DAIRY
             ? Format("day{0}/", event.Progress(Row{{"measure", "day"}}))
             : "mission";
}
static bool IsReceived(const RunningEvent& event, const Value& mission) {
  return event.Taken(KindOf(event, mission), mission["mission_id"].Or(0));
}
static bool Waits(const RunningEvent& event, const Value& mission) {
  return !IsReceived(event, mission) && CountOf(event, mission) >= mission["clear_condition"].Or(0);
}
static Rows DueGifts(const RunningEvent& event) {
  Rows due = Content::Table("EventCheeringMission");
  std::erase_if(due, [&](auto& mission) { return !Waits(event, mission); });
  return due;
}
static Rows Missions(const RunningEvent& event) {
  Rows missions;
  for (auto& mission : Content::Table("EventCheeringMission")) {
    Row row = mission.AsMap();
    row["clear_count"] = CountOf(event, mission);
    row["receive_mission_id"] = IsReceived(event, mission) ? mission["mission_id"] : Value(0);
    row["is_point_mission_type"] = int(mission["mission_category"].Or(0) >= int(Category::USER_POINT));
    row["priority"] = mission["mission_id"];
    row["gift_list"] = Rows{mission};
    missions.push_back(std::move(row));
  }
  return missions;
}
static Value NextPointMission(const RunningEvent& event) {
  Value next;
  for (auto& mission : Missions(event)) {
    if (Category(mission["mission_category"].Or(0)) != Category::USER_POINT) continue;
    next = mission;
    if (!IsReceived(event, mission)) break;
  }
  return next;
}

static void Fill(const RunningEvent& event) {
  auto& leaders = Content::Table("EventCheeringLeader");
  const int64_t total = OwnCampPoints(event);
  const auto ahead =
      std::ranges::count_if(leaders, [&](auto& leader) { return CampPoints(event, leader) > total; });
  event.Master()["ExtensionTime"] = Value(event.LastDay()).ToText();
  const bool canChoose = event.call.now < event.LastDay();
  if (canChoose) event.Master()["EventCheeringLeadersInfo"] = leaders;
  if (auto* leader = Content::Find("EventCheeringLeader", "camp_id", CampOf(event)))
    event.Master()["MstEventCheeringLeader"] = *leader;
  event.User()["BadgeClearedMission"] = !DueGifts(event).empty();
  event.call.reply["EventCheering"] =
      Row{{"UserEventCheering", Row{{"camp_id", CampOf(event)}, {"point_item_id", POINT_ITEM}}},
          {"UserEventCheeringMission", NextPointMission(event)},
          {"UserPublicEventCheering", Row{{"UserEventCheeringTotalPoint", total}, {"CampRank", ahead + 1}}},
          {"is_first_time", int(canChoose && !RunningEvent(event.call, 0).Taken("tutorial", TUTORIAL))},
          {"content_tutorial", Row{{"content_id", TUTORIAL},
                                   {"title", "レーベル応援合戦"},
                                   {"image_path", "Tutorial/tutorial_cheering"}}},
          {"cmn_external_site_url", "https://example.com/cheering"}};
}
// Points that nobody has taken count all the same, in the contest in which they were earned.
static void TakePoints(const RunningEvent& event) {
  for (auto& mission : DueGifts(event)) {
    if (mission["gift_id"] != POINT_ITEM) continue;
    event.Take(KindOf(event, mission), mission["mission_id"].Or(0));
    event.call.Give(POINT_ITEM, mission["amount"].Or(0));
  }
}
REGISTER EventKind(TYPE_CHEERING, Fill, DueGifts, nullptr, nullptr, TakePoints);

OPERATION(EventCheering, selectCamp) {
  const RunningEvent event(call);
  if (call.now >= event.LastDay()) return call.Refuse("レーベルを選べる期間は終了しました");
  if (CampOf(event) || !Content::Find("EventCheeringLeader", "camp_id", call.Number("camp_id")))
    return call.Refuse("このレーベルは選べません");
  cheering(call)["camp"] = call.Number("camp_id");
  event.Send();
}
OPERATION(EventCheering, getRanking) {
  const RunningEvent event(call);
  Rows camps;
  for (auto& leader : Content::Table("EventCheeringLeader"))
    camps.push_back(Row{{"camp_id", leader["camp_id"]}, {"point", CampPoints(event, leader)}});
  call.reply["EventCheering"] = Row{{"EventPublicCheeringRanking", camps}};
}
OPERATION(EventCheeringMission, index) {
  const RunningEvent event(call);
  call.reply["is_extension_time"] = int(call.now >= event.LastDay());
  call.reply["is_selected_camp"] = int(CampOf(event) > 0);
  call.reply["mission"] = Missions(event);
  call.reply["day_rest"] = int((call.now.Date().AddDays(1) - call.now).TotalSeconds());
}
static void ReceiveMissions(Call& call, const std::vector<int64_t>& ids) {
  const RunningEvent event(call);
  for (auto id : ids) {
    auto* mission = Content::Find("EventCheeringMission", "mission_id", id);
    if (!mission || !Waits(event, *mission)) continue;
    event.Take(KindOf(event, *mission), id);
    event.Grant(*mission);
  }
  const Value gifts = call.reply.Get("AddGift");
  if (gifts.IsNil()) return event.Refuse();
  call.reply["gift_list"] = Row{{"giftList", Row{{"addGift", gifts}}}};
  EventCheeringMission_index(call);
  event.Send();
}
OPERATION(EventCheeringMission, receive) { ReceiveMissions(call, {call.Number("mission_id")}); }
OPERATION(EventCheeringMission, receiveAll) { ReceiveMissions(call, call.Numbers("mission_ids")); }
