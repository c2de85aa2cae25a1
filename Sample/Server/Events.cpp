// The event screen: which events run, the notices, and the campaigns that need no rules of their own.
#include "Sample/Server/Events.h"

#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Tutorial.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace EventTopConst;
using namespace Sample;
using Row = Value::Map;
using Rows = Value::List;

static constexpr int BEGINNER_LOGIN_BONUS = 1, JOIN_GUILD_REWARD_MEMORY = 3;
static constexpr int SEASONED_DAYS = 2;  // for so long a seasoned player has taken part

static std::map<int, std::pair<EventKind::Fill, EventKind::Waits>>& Kinds() {
  static std::map<int, std::pair<EventKind::Fill, EventKind::Waits>> all;
  return all;
}
EventKind::EventKind(int type, Fill fill, Waits waits) { ::Kinds()[type] = {fill, waits}; }

static DateTime Joined(Call& call) {
  Value& joined = call.Player("events_joined");
  if (joined.IsNil()) joined = Value(call.now.AddDays(IsSeasoned() ? -SEASONED_DAYS : 0)).ToText();
  return joined.Or(call.now);
}
static int StatusOf(const RunningEvent& event, int type) {
  if (type == int(EventType::CampaignEventType12) && event.Taken("reward")) return STATUS_EVENT_CLOSE;
  const auto waits = ::Kinds().at(type).second;
  return waits && waits(event) ? STATUS_EVENT_OPEN_ON : STATUS_EVENT_OPEN_OFF;
}
static void SendEvents(Call& call) {
  Rows events, statuses;
  for (auto& row : Content::Table("RunningEvent")) {
    Row event = row.AsMap();
    event["description"] = Replace(row["description"].ToText(), "\\n", "\n");
    event["open"] = "2024/04/01 00:00:00";
    event["close"] = Value(call.now.Date().AddDays(row["days_left"].Or(0) + 1)).ToText();
    events.push_back(std::move(event));
    const int id = row["event_id"].Or(0);
    statuses.push_back(Row{{"event_id", id},
                           {"status", StatusOf({call, id}, row["event_type"].Or(0))},
                           {"create_time", Value(Joined(call)).ToText()}});
  }
  call.reply["MasterData"].EditMap()["MstEventTop"] = std::move(events);
  call.reply["UserData"].EditMap()["UserEventStatus"] = std::move(statuses);
}

Value& RunningEvent::Kept(const std::string& key) const {
  return call.Player("events").EditMap()[Format("{0}/{1}", id, key)];
}
int RunningEvent::Day() const { return (call.now.Date() - Joined(call).Date()).Days() + 1; }
int RunningEvent::Taken(const std::string& kind, int64_t number) const {
  return call.player.Get("events")[Format("{0}/{1}{2}", id, kind, number)].Or(0);
}
void RunningEvent::Take(const std::string& kind, int64_t number, int64_t times) const {
  const int64_t total = Taken(kind, number) + times;
  Kept(Format("{0}{1}", kind, number)) = total;
}
int64_t RunningEvent::Progress(const Value& mission) const {
  const std::string measure = mission["measure"].ToText();
  if (measure == "level") return call.Player("UserStatus")["level"].Or(1);
  if (measure == "idols") return int64_t(call.Player("UserUnitStatus").AsList().size());
  if (measure == "area") return call.Player("UserAreaStage")["area_id"].Or(1);
  if (measure == "days") return Day();
  int64_t highest = 0;  // "idol_level"
  for (auto& idol : call.Player("UserUnit").AsList())
    highest = std::max(highest, idol["level"].Or(int64_t(1)));
  return highest;
}
bool RunningEvent::IsAchieved(const Value& mission) const {
  return Progress(mission) >= mission["clear_condition"].Or(0);
}
void RunningEvent::Grant(const Value& gift, int64_t times, const char* list) const {
  Receive(call, gift, times);
  Row listed = gift.AsMap();
  listed["amount"] = gift["amount"].Or(int64_t(1)) * times;
  call.reply[list].EditList().push_back(std::move(listed));
}
bool RunningEvent::Exchange(const Value& offer, int64_t number, int64_t times) const {
  if (times < 1 || times > offer["max"].Or(0) - Taken("offer", number) ||
      !call.Pay(offer["use_item_id"].Or(0), offer["use_item_amount"].Or(0) * times)) {
    call.Refuse("交換できません");
    return false;
  }
  Take("offer", number, times);
  Grant(offer, times);
  call.Send("UserItem");
  return true;
}
void RunningEvent::Send() const {
  if (auto* event = Content::Find("RunningEvent", "event_id", id))
    ::Kinds().at(event->Get("event_type").Or(0)).first(*this);
  SendEvents(call);
}
Rows Sample::RowsOf(const RunningEvent& event, const char* table) {
  Rows rows = Content::Table(table);
  for (auto& row : rows) row.EditMap()["event_id"] = event.id;
  return rows;
}

void Sample::SendEventMarks(Call& call) {
  SendEvents(call);
  // Who comes back on another day is led to his login bonus.
  const RunningEvent bonus(call, BEGINNER_LOGIN_BONUS);
  const DateTime lastSeen = std::exchange(bonus.Kept("seen"), call.Time()).Or(call.now);
  const bool isBack = lastSeen.Date() < call.now.Date() && lastSeen.AddHours(1) < call.now;
  if (isBack && StatusOf(bonus, int(EventType::BeginnerLoginBonus)) == STATUS_EVENT_OPEN_ON)
    call.reply["BeginnerLoginBonus"] =
        Row{{"event_id", bonus.id}, {"status", EVENT_STATUS_REWARD_FIRST_TIME_THAT_DAY}};
}

OPERATION(EventTop, index) {
  const RunningEvent event(call);
  call.reply["ApplyEventId"] = Content::Find("RunningEvent", "event_id", event.id) ? event.id : 0;
  call.reply["NoticeBg"] = "Bg/common/bg_000001.png";
  event.Send();
}
OPERATION(EventTop, receiveNoticeReward) {
  const int64_t id = call.Number("notice_id");
  auto* notice = Content::Find("MstNotice", "notice_id", id);
  if (!notice || notice->Get("item_id").Or(0) < 1 || call.Find("UserNoticeReceive", "notice_id", id))
    return RunningEvent(call).Refuse();
  const Row gift{{"gift_type", 3}, {"gift_id", notice->Get("item_id")}, {"amount", notice->Get("amount")}};
  Receive(call, gift);
  call.Player("UserNoticeReceive").EditList().push_back(Row{{"notice_id", id}});
  call.Send("UserNoticeReceive");
  call.reply["GiftList"] = Row{{"addGift", Rows{gift}}};
}
OPERATION(EventTop, getCollaboAdvData) { call.reply["AdvScript"] = Story("trust_60"); }
OPERATION(Home, setContentProgressDone) {
  for (auto id : call.Numbers("idList")) RunningEvent(call, 0).Take("tutorial", id);
}

// ---------------------------------------------------------------- campaigns
static Row JoinGuildReward() {
  return {{"gift_type", 3}, {"gift_id", PieceOf(JOIN_GUILD_REWARD_MEMORY)}, {"amount", 1}};
}
static bool HasJoinedGuild(const RunningEvent& event) {
  return event.call.Player("UserStatus")["guild_id"].Or(0) > 0;
}
static void FillJoinGuild(const RunningEvent& event) {
  event.call.reply["EventCampaign"] = Row{{"GiftList", Rows{JoinGuildReward()}}};
}
REGISTER EventKind(int(EventType::CampaignEventType12), FillJoinGuild, HasJoinedGuild);
REGISTER EventKind(int(EventType::UnitShare), [](const RunningEvent&) {});

OPERATION(EventTop, receiveEventCampaignJoinGuild) {
  const RunningEvent event(call);
  if (!HasJoinedGuild(event) || event.Taken("reward")) return event.Refuse();
  event.Take("reward");
  event.Grant(JoinGuildReward());
  event.Send();
}

static bool CanTakeCollected(const RunningEvent& event, const Value& reward) {
  return event.IsAchieved(reward) && !event.Taken("reward", reward["id"].Or(0));
}
static void FillUnitCollect(const RunningEvent& event) {
  Rows rewards = RowsOf(event, "EventUnitCollectReward");
  Row progress{{"event_id", event.id}, {"count", event.Progress(rewards.front())}};
  for (auto& reward : rewards) {
    reward.EditMap()["need_unit_count"] = reward["clear_condition"].Or(0);
    progress["get_reward_" + reward["id"].ToText()] = event.Taken("reward", reward["id"].Or(0));
  }
  event.Master()["MstEventUnitCollectRewardSet"] = std::move(rewards);
  event.Master()["OpenDay"] = event.Day() + 20;
  event.Master()["ExtensionDay"] = 3;
  event.User()["UserEventUnitCollect"] = std::move(progress);
}
REGISTER EventKind(int(EventType::UnitCollect), FillUnitCollect, [](const RunningEvent& event) {
  return std::ranges::any_of(Content::Table("EventUnitCollectReward"),
                             [&](auto& reward) { return CanTakeCollected(event, reward); });
});

OPERATION(EventUnitCollect, getReward) {
  const RunningEvent event(call);
  auto* reward = Content::Find("EventUnitCollectReward", "id", call.Number("reward_id"));
  if (!reward || !CanTakeCollected(event, *reward)) return event.Refuse();
  event.Take("reward", call.Number("reward_id"));
  event.Grant(*reward);
  event.Send();
}
