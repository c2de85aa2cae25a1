// The events that are played through missions: those of the first days, and the sheet of panels. Each row of
// their tables is a mission together with its reward.
#include "Sample/Server/Events.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace Sample;
using namespace EventTopConst::PanelMisson;
using EventTopConst::EventType;
using Row = Value::Map;
using Rows = Value::List;

enum { OPEN, ACHIEVED, RECEIVED };

static int IdOf(const Value& mission) { return mission["mission_id"].Or(0); }
static int StatusOf(const RunningEvent& event, const Value& mission, bool isAchieved) {
  return event.Taken("mission", IdOf(mission)) ? RECEIVED : isAchieved ? ACHIEVED : OPEN;
}
static Row ProgressOf(const RunningEvent& event, const Value& mission, int status) {
  return {{"event_id", event.id},
          {"mission_id", IdOf(mission)},
          {"status", status},
          {"count", std::min(event.Progress(mission), mission["clear_condition"].Or(int64_t(0)))}};
}
static Rows WithRewardSets(Rows rows, const char* key, const char* setKey) {
  for (auto& row : rows) row.EditMap()[setKey] = row[key].Or(0);
  return rows;
}

// ---------------------------------------------------------------- the first days
static int BeginnerStatus(const RunningEvent& event, const Value& mission) {
  return StatusOf(event, mission, mission["day_need"].Or(0) < event.Day() && event.IsAchieved(mission));
}
static Rows DuePointRewards(const RunningEvent& event) {
  Rows due = Content::Table("EventBeginnerPoint");
  std::erase_if(due, [&](auto& step) {
    return step["point"].Or(0) > event.Taken("points") || step["point"].Or(0) <= event.Taken("paid");
  });
  return due;
}
static const Value* FirstBeginnerMission(const RunningEvent& event, int status) {
  for (auto& mission : Content::Table("EventBeginnerMission"))
    if (BeginnerStatus(event, mission) == status) return &mission;
  return nullptr;
}
static void FillBeginner(const RunningEvent& event) {
  const Rows missions = WithRewardSets(RowsOf(event, "EventBeginnerMission"), "mission_id", "reward_set_id");
  const Rows points = WithRewardSets(RowsOf(event, "EventBeginnerPoint"), "id", "reward_set_id");
  Rows rewards = missions, progress;
  rewards.insert(rewards.end(), points.begin(), points.end());
  for (auto& mission : missions)
    progress.push_back(ProgressOf(event, mission, BeginnerStatus(event, mission)));
  event.Master()["MstEventBeginnerMission"] = missions;
  event.Master()["MstEventBeginnerMissionPoint"] = points;
  event.Master()["MstEventBeginnerMissionRewardSet"] = rewards;
  event.SendPeriods();
  event.User()["UserEventBeginnerMission"] = progress;
  event.User()["UserEventBeginnerMissionStatus"] =
      Row{{"point", event.Taken("points")}, {"received_point", event.Taken("paid")}};
}
REGISTER EventKind(int(EventType::PanelBeginnerMission), FillBeginner, [](const RunningEvent& event) {
  Rows due = DuePointRewards(event);
  for (auto& mission : Content::Table("EventBeginnerMission"))
    if (BeginnerStatus(event, mission) == ACHIEVED) due.push_back(mission);
  return due;
});

void Sample::SendBeginnerMissionHint(Call& call) {
  constexpr int BEGINNER_MISSIONS = 2;
  if (!call.player.Find("visits")) return;
  const RunningEvent event(call, BEGINNER_MISSIONS);
  if (event.IsOver()) return;
  const Value *achieved = FirstBeginnerMission(event, ACHIEVED), *next = FirstBeginnerMission(event, OPEN);
  if (!next) next = achieved;
  if (!next) return;
  auto dayOf = [](const Value* mission) { return mission ? (*mission)["day_need"].Or(0) + 1 : 0; };
  event.call.reply["EventBeginnerInfo"] =
      Row{{"EventId", event.id},   {"Text", (*next)["detail"]},       {"GiftData", *next},
          {"TabDay", dayOf(next)}, {"RewardTabDay", dayOf(achieved)}, {"CanGetReward", achieved != nullptr}};
}

OPERATION(EventBeginnerMission, receiveMissionReward) {
  const RunningEvent event(call);
  if (event.IsOver()) return event.Refuse();
  const int64_t only = call.Number("mission_id");
  for (auto& mission : Content::Table("EventBeginnerMission")) {
    if (BeginnerStatus(event, mission) != ACHIEVED || (only && only != IdOf(mission))) continue;
    event.Take("mission", IdOf(mission));
    event.Take("points", 0, mission["mission_point"].Or(0));
    event.Grant(mission);
  }
  call.reply.Find("AddGift") ? event.Send() : event.Refuse();
}
OPERATION(EventBeginnerMission, receiveAllMissionReward) { EventBeginnerMission_receiveMissionReward(call); }
OPERATION(EventBeginnerMission, getBeginnerMissionPointReward) {
  const RunningEvent event(call);
  const Rows due = DuePointRewards(event);
  if (due.empty() || event.IsOver()) return event.Refuse();
  for (auto& step : due) event.Grant(step);
  event.Take("paid", 0, due.back()["point"].Or(0) - event.Taken("paid"));
  event.Send();
}

// ---------------------------------------------------------------- panels
static constexpr int PANEL_MEDAL = 8250002;

static bool Holds(int line, int panel) {
  const int index = panel - PANEL_TYPE_NORMAL;
  return line == PANEL_TYPE_COMP || line == PANEL_TYPE_VERTICAL_LINE + index / PANEL_NUM_HORIZONTAL ||
         line == PANEL_TYPE_HORIZONTAL_LINE + index % PANEL_NUM_HORIZONTAL;
}
static bool IsFull(const RunningEvent& event, int line) {
  for (int panel = PANEL_TYPE_NORMAL; panel < PANEL_TYPE_VERTICAL_LINE; ++panel)
    if (Holds(line, panel) && !event.Taken("mission", panel)) return false;
  return true;
}
static int PanelStatus(const RunningEvent& event, const Value& mission) {
  return StatusOf(
      event, mission,
      IdOf(mission) < PANEL_TYPE_VERTICAL_LINE ? event.IsAchieved(mission) : IsFull(event, IdOf(mission)));
}
static void FillPanels(const RunningEvent& event) {
  Rows missions = WithRewardSets(RowsOf(event, "EventPanelMission"), "mission_id", "gift_set_id");
  Rows offers = RowsOf(event, "EventPanelExchange"), progress;
  for (auto& mission : missions) {
    mission.EditMap()["mission_icon"] = "cmn_icon_mission_" + mission["measure"].ToText();
    progress.push_back(ProgressOf(event, mission, PanelStatus(event, mission)));
  }
  for (auto& offer : offers)
    offer.EditMap()["exchange_count"] = event.Taken("offer", offer["exchange_id"].Or(0));
  auto& block = event.call.reply["EventPanelMission"].EditMap();
  block["MstEventPanelMissionInfo"] = Row{{"event_id", event.id},
                                          {"use_item_id", PANEL_MEDAL},
                                          {"challenge_limit_time", Value(event.LastMoment()).ToText()}};
  for (auto* key : {"MstEventPanelMission", "MstEventPanelMissionGiftSet"}) block[key] = missions;
  for (auto* key : {"MstEventPanelMissionExchange", "UserEventPanelMissionExchange"}) block[key] = offers;
  block["UserEventPanelMission"] = progress;
}
REGISTER EventKind(int(EventType::PanelMission), FillPanels, [](const RunningEvent& event) {
  Rows due = Content::Table("EventPanelMission");
  std::erase_if(due, [&](auto& mission) { return PanelStatus(event, mission) != ACHIEVED; });
  return due;
});

OPERATION(EventPanelMission, reloadStatus) { RunningEvent(call).Send(); }
OPERATION(EventPanelMission, receivePanelMissionReward) {
  const RunningEvent event(call);
  const int id = int(call.Number("mission_id"));
  auto* mission = Content::Find("EventPanelMission", "mission_id", id);
  if (!mission || PanelStatus(event, *mission) != ACHIEVED) return event.Refuse();
  event.Take("mission", id);
  event.Grant(*mission);
  if (id < PANEL_TYPE_VERTICAL_LINE) {
    for (int line = PANEL_TYPE_VERTICAL_LINE; line < PANEL_TYPE_COMP; ++line)
      if (Holds(line, id) && IsFull(event, line))
        call.reply["EventPanelMission"].EditMap()["BingoMissionIdList"].EditList().push_back(line);
    if (IsFull(event, PANEL_TYPE_COMP)) {
      event.Take("mission", PANEL_TYPE_COMP);
      event.Grant(*Content::Find("EventPanelMission", "mission_id", PANEL_TYPE_COMP), 1, "CompAddGift");
    }
  }
  event.Send();
}
OPERATION(EventPanelMission, exchangePanelMissionItem) {
  const RunningEvent event(call);
  auto* offer = Content::Find("EventPanelExchange", "exchange_id", call.Number("exchange_id"));
  if (!offer) return event.Refuse();
  if (event.Exchange(*offer, call.Number("exchange_id"), call.Number("amount"))) event.Send();
}
