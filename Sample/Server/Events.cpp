// The event screen: which events run, the notices, and the campaigns that need no rules of their own.
#include "Sample/Server/Events.h"

#include "Engine/Device/Settings.h"
#include "Sample/Server/Guild.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Team.h"
#include "Sample/Server/Tutorial.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace EventTopConst;
using namespace Sample;
using Row = Value::Map;
using Rows = Value::List;

static constexpr int BEGINNER_LOGIN_BONUS = 1, FESTIVAL_BONUS = 7;
static constexpr int SEASONED_DAYS = 3, ENDLESS = 3650, DAYS_TO_RECEIVE = 3;
static constexpr auto LAST_SEEN = "events_seen";

struct Kind {
  EventKind::Fill fill;
  EventKind::Gifts due;
  EventKind::Question isDone, waits;
  void (*end)(const RunningEvent&);

  bool IsDone(const RunningEvent& event) const { return event.IsOver() || (isDone && isDone(event)); }
  Rows Due(const RunningEvent& event) const { return due && !IsDone(event) ? due(event) : Rows(); }
};
static std::map<int, Kind>& Kinds() {
  static std::map<int, Kind> all;
  return all;
}
EventKind::EventKind(int type, Fill fill, Gifts due, Question isDone, Question waits,
                     void (*end)(const RunningEvent&)) {
  ::Kinds()[type] = {fill, due, isDone, waits, end};
}

// The days on which the player has come. A seasoned one has taken part before.
static const Rows& Visits(Call& call) {
  auto& visits = call.Player("visits").EditList();
  auto add = [&](int daysAgo) { visits.push_back(Value(call.now.Date().AddDays(-daysAgo)).ToText()); };
  if (visits.empty()) {
    const int given = std::atoi(Settings::Text("SAMPLE_EVENT_DAY").c_str());
    for (int ago = (given ? given : IsSeasoned(call.player) ? SEASONED_DAYS : 1) - 1; ago >= 0; --ago)
      add(ago);
  } else if (visits.back().Or(call.now) < call.now.Date()) {
    add(0);
  }
  return visits;
}
Period Period::Of(Call& call, int days) {
  return Since(Visits(call).front().Or(call.now).Date(), days, call);  // a clock that went back leaves a time
}
static int StatusOf(const RunningEvent& event, int type) {
  const Kind& kind = ::Kinds().at(type);
  if (kind.IsDone(event)) return STATUS_EVENT_CLOSE;
  return !kind.Due(event).empty() || (kind.waits && kind.waits(event)) ? STATUS_EVENT_OPEN_ON
                                                                       : STATUS_EVENT_OPEN_OFF;
}
static void SendEvents(Call& call) {
  Rows events, statuses;
  for (auto& row : Content::Table("RunningEvent")) {
    Row event = row.AsMap();
    event["description"] = Replace(row["description"].ToText(), "\\n", "\n");
    event["open"] = "2024/04/01 00:00:00";
    const RunningEvent running(call, row["event_id"].Or(0));
    event["close"] = Value(running.Close()).ToText();
    events.push_back(std::move(event));
    // From then on the client opens a day of a login bonus at every midnight; but only visits count.
    const DateTime begin = Content::Find("MstLoginBonus", "login_bonus_id", running.id)
                               ? call.now.Date().AddDays(1 - running.Visits())
                               : running.Open();
    statuses.push_back(Row{{"event_id", running.id},
                           {"status", StatusOf(running, row["event_type"].Or(0))},
                           {"create_time", Value(begin).ToText()}});
  }
  call.reply["MasterData"].EditMap()["MstEventTop"] = std::move(events);
  call.reply["UserData"].EditMap()["UserEventStatus"] = std::move(statuses);
  call.reply["UserData"].EditMap()["UserLoginBonus"] = ReceivedLoginDays(call);
}

int RunningEvent::Days() const {
  auto* event = Content::Find("RunningEvent", "event_id", id);
  return event ? event->Get("days").Or(ENDLESS) : ENDLESS;
}
Period RunningEvent::Round() const {
  auto* event = Content::Find("RunningEvent", "event_id", id);
  if (!event || !event->Get("is_once").Or(0)) return Period::Of(call, Days());
  const DateTime firstDay = Period::Of(call, ENDLESS).open;
  return {0, firstDay, firstDay.AddDays(Days())};
}
DateTime RunningEvent::LastDay() const { return Close().AddDays(-DAYS_TO_RECEIVE); }
void RunningEvent::SendPeriods() const {
  Master()["OpenDay"] = Days() - DAYS_TO_RECEIVE;
  Master()["ExtensionDay"] = DAYS_TO_RECEIVE;
}
int RunningEvent::Day() const { return (call.now.Date() - Open()).Days() + 1; }
int RunningEvent::Visits() const {
  return int(std::ranges::count_if(::Visits(call),
                                   [open = Open()](const Value& visit) { return visit.Or(open) >= open; }));
}
Value& RunningEvent::Kept(const std::string& key) const {
  return call.Player("events").EditMap()[Format("{0}/{1}/{2}", id, Round().number, key)];
}
int RunningEvent::Taken(const std::string& kind, int64_t number) const {
  return call.player.Get("events")[Format("{0}/{1}/{2}{3}", id, Round().number, kind, number)].Or(0);
}
void RunningEvent::Take(const std::string& kind, int64_t number, int64_t times) const {
  const int64_t total = Taken(kind, number) + times;
  Kept(Format("{0}{1}", kind, number)) = total;
}
int64_t RunningEvent::Progress(const Value& mission) const {
  const std::string measure = mission["measure"].ToText();
  if (const int settled = call.now < LastDay() ? 0 : Taken("reached/" + measure)) return settled;
  if (measure == "level") return call.Player("UserStatus")["level"].Or(1);
  if (measure == "idols") return int64_t(call.Player("UserUnitStatus").AsList().size());
  if (measure == "area") return call.Player("UserAreaStage")["area_id"].Or(1);
  if (measure == "days") return Visits();
  if (measure == "day") return Day();
  return Fighter::TopLevelOf(call);  // "idol_level"
}
void RunningEvent::Settle() const {
  for (std::string measure : {"level", "idols", "area", "days", "day", "idol_level"})
    Kept("reached/" + measure + "0") = Progress(Row{{"measure", measure}});
}
bool RunningEvent::IsAchieved(const Value& mission) const {
  return Progress(mission) >= mission["clear_condition"].Or(0);
}
void RunningEvent::Grant(const Value& gift, int64_t times, const char* list) const {
  Row listed = AsReceived(call, gift).AsMap();
  listed["amount"] = listed["amount"].Or(int64_t(1)) * times;
  Receive(call, gift, times);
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
  return true;
}
void RunningEvent::Send() const {
  if (auto* event = Content::Find("RunningEvent", "event_id", id))
    ::Kinds().at(event->Get("event_type").Or(0)).fill(*this);
  SendEvents(call);
}
Rows Sample::RowsOf(const RunningEvent& event, const char* table) {
  Rows rows = Content::Table(table);
  for (auto& row : rows) row.EditMap()["event_id"] = event.id;
  return rows;
}

static void SettleEvents(Call& call, DateTime now) {
  for (auto& row : Content::Table("RunningEvent"))
    if (const RunningEvent event(call, row["event_id"].Or(0)); event.LastDay() <= now) event.Settle();
}
// The last round stays: a clock that goes back may return to it.
static void ForgetRounds(Call& call) {
  auto& kept = call.Player("events").EditMap();
  for (auto& key : kept.Keys()) {
    const auto parts = Split(key, "/");
    if (ToInt(parts[1]) + 1 < RunningEvent(call, ToInt(parts[0])).Round().number) kept.Remove(key);
  }
}
// What was left on the player's last day in an event that is over by now.
static const PeriodTable lastDay("events_today", Period::Day, [](Call& call, const Period& day) {
  std::vector<std::pair<std::string, Rows>> left;
  const DateTime now = std::exchange(call.now, day.close.AddSeconds(-1));
  SettleEvents(call, now);
  for (auto& row : Content::Table("RunningEvent")) {
    const RunningEvent event(call, row["event_id"].Or(0));
    if (event.Close() > now) continue;
    const Kind& kind = ::Kinds().at(row["event_type"].Or(0));
    if (kind.end) kind.end(event);
    left.emplace_back(Replace(row["name"].ToText(), "\\n", ""), kind.Due(event));
  }
  call.now = now;
  for (auto& [name, gifts] : left) SendUncollected(call, name, gifts);
  ForgetRounds(call);
});

void Sample::SendEventMarks(Call& call) {
  lastDay(call);
  SettleEvents(call, call.now);  // who has begun after their last day earns nothing in them
  SendEvents(call);
  // Who comes back on another day is led to his login bonus: that of the first days, as long as it lasts. The
  // game may end with the greeting that goes before it, so he has been there when its page was open.
  const DateTime lastSeen = call.Player(LAST_SEEN).Or(call.now);
  const bool isBack = lastSeen.Date() != call.now.Date() && lastSeen.AddHours(1) <= call.now;
  for (auto [id, type, key] :
       {std::tuple(BEGINNER_LOGIN_BONUS, EventType::BeginnerLoginBonus, "BeginnerLoginBonus"),
        {FESTIVAL_BONUS, EventType::LoginBonusLimited, "LoginBonusLimited"}})
    if (isBack && StatusOf({call, id}, int(type)) == STATUS_EVENT_OPEN_ON) {
      call.reply[key] = Row{{"event_id", id}, {"status", EVENT_STATUS_REWARD_FIRST_TIME_THAT_DAY}};
      return;
    }
  call.Player(LAST_SEEN) = call.Time();
}

OPERATION(EventTop, index) {
  const RunningEvent event(call);
  if (event.id == BEGINNER_LOGIN_BONUS || event.id == FESTIVAL_BONUS) call.Player(LAST_SEEN) = call.Time();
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
OPERATION(EventTop, getCollaboAdvData) {
  auto* idol = Content::Find("EventTrialIdol", "event_id", call.Number("event_id"));
  if (!idol) return call.Refuse("アイドルが見つかりません");
  call.reply["AdvScript"] = StoryWith(idol->Get("unit_id").Or(0), "event_trial");
}
OPERATION(Home, setContentProgressDone) {
  for (auto id : call.Numbers("idList")) RunningEvent(call, 0).Take("tutorial", id);
}

// ---------------------------------------------------------------- campaigns
static Value JoinGuildReward(Call& call) {
  return AsReceived(call, Content::Table("EventJoinGuildReward").front());
}
static bool HasJoinedGuild(const RunningEvent& event) { return Guilds::IsInGuild(event.call); }
static void FillJoinGuild(const RunningEvent& event) {
  event.call.reply["EventCampaign"] = Row{{"GiftList", Rows{JoinGuildReward(event.call)}}};
}
// Once, in whichever round: until then it waits here, and not in a mail.
static bool HasTakenJoinReward(const RunningEvent& event) {
  return RunningEvent(event.call, 0).Taken("join_guild") > 0;
}
REGISTER EventKind(int(EventType::CampaignEventType12), FillJoinGuild, nullptr, HasTakenJoinReward,
                   HasJoinedGuild);
REGISTER EventKind(int(EventType::UnitShare), [](const RunningEvent&) {});

OPERATION(EventTop, receiveEventCampaignJoinGuild) {
  const RunningEvent event(call);
  if (!HasJoinedGuild(event) || HasTakenJoinReward(event)) return event.Refuse();
  RunningEvent(call, 0).Take("join_guild");
  event.Grant(JoinGuildReward(call));
  event.Send();
}

static bool CanTakeCollected(const RunningEvent& event, const Value& reward) {
  return event.IsAchieved(reward) && !event.Taken("reward", reward["id"].Or(0));
}
static void FillUnitCollect(const RunningEvent& event) {
  Rows rewards = RowsOf(event, "EventUnitCollectReward");
  Row progress{{"event_id", event.id}, {"count", event.Progress(rewards.front())}};
  for (auto& reward : rewards) {
    const int taken = event.Taken("reward", reward["id"].Or(0));
    if (!taken || event.Taken("other", reward["id"].Or(0))) reward = AsReceived(event.call, reward);
    reward.EditMap()["need_unit_count"] = reward["clear_condition"].Or(0);
    progress["get_reward_" + reward["id"].ToText()] = taken;
  }
  event.Master()["MstEventUnitCollectRewardSet"] = std::move(rewards);
  event.SendPeriods();
  event.User()["UserEventUnitCollect"] = std::move(progress);
}
REGISTER EventKind(int(EventType::UnitCollect), FillUnitCollect, [](const RunningEvent& event) {
  Rows due = Content::Table("EventUnitCollectReward");
  std::erase_if(due, [&](auto& reward) { return !CanTakeCollected(event, reward); });
  return due;
});

OPERATION(EventUnitCollect, getReward) {
  const RunningEvent event(call);
  auto* reward = Content::Find("EventUnitCollectReward", "id", call.Number("reward_id"));
  if (!reward || !CanTakeCollected(event, *reward)) return event.Refuse();
  event.Take("reward", call.Number("reward_id"));
  if (IsSparePiece(call, reward->Get("gift_id").Or(0))) event.Take("other", call.Number("reward_id"));
  event.Grant(*reward);
  event.Send();
}
