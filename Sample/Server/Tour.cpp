// The season of the territory tour, and the player's way into it.
#include "Sample/Server/Tour.h"

#include "Engine/Device/Settings.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/TourMap.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using ConstLegion::EntryType;
using ConstLegion::ScheduleState;

namespace Sample::Tour {
namespace {
struct Phase {
  std::string_view name;
  ScheduleState state;
  int day;  // of the season
};
const Phase& CurrentPhase() {
  using enum ScheduleState;
  static constexpr Phase PHASES[] = {{"none", NONE, -3},
                                     {"entry", ENTRY, 2},
                                     {"matching", MATCHING, 6},
                                     {"open", OPEN, 10},
                                     {"reentry_close", REENTRY_CLOSE, 18},
                                     {"last_day", REENTRY_CLOSE, 23},
                                     {"close", CLOSE, 25}};
  auto phase = std::ranges::find(PHASES, Settings::Text("SAMPLE_TOUR_SCHEDULE"), &Phase::name);
  if (phase == std::end(PHASES)) throw SettingsError("SAMPLE_TOUR_SCHEDULE: no such state");
  return *phase;
}
std::vector<std::pair<Moment, void (*)(Call&)>>& Parts() {
  static std::vector<std::pair<Moment, void (*)(Call&)>> parts;
  return parts;
}

// The tour's tables, made when the player first comes.
Row& Kept(Call& call, const char* name) {
  if (call.Player("tour").IsNil()) {
    call.Player("tour") =
        Row{{"entry", Row{{"user_id", PlayerId(call)}, {"legion_season_id", SEASON_ID}, {"entry_type", 0}}},
            {"standing", Row{{"user_id", PlayerId(call)},
                             {"legion_id", 0},
                             {"class_id", 1},
                             {"order_id", -1},
                             {"energy", 0}}},
            {"community", Content::Record("TourCommunity")}};
    const std::string& start = Settings::Text("SAMPLE_TOUR_PLAYER");
    if (start != "new") Register(call, EntryType::CASUAL);
    if (IsVeteran()) Standing(call)["class_id"] = 3;
    if (start == "started" || IsVeteran()) Settle(call, 0);
  }
  return call.Player("tour").EditMap()[name].EditMap();
}
}  // namespace

Part::Part(Moment moment, void (*run)(Call&)) { Parts().emplace_back(moment, run); }
void Part::Run(Moment moment, Call& call) {
  for (auto [at, run] : Parts())
    if (at == moment) run(call);
}

ScheduleState Schedule() { return CurrentPhase().state; }
bool IsMapOpen() { return Schedule() == ScheduleState::OPEN || Schedule() == ScheduleState::REENTRY_CLOSE; }
Row Season(const Call& call) {
  Row season = Content::Record("TourSeason");
  for (auto date : {"open", "entry_close", "map_open", "reentry_close", "map_close", "close"})
    season[date] =
        Format("{0:yyyy-MM-dd HH:mm:ss}", call.now.Date().AddDays(season[date].Or(0) - CurrentPhase().day));
  season["legion_season_id"] = SEASON_ID;
  return season;
}
bool Admit(Call& call) {
  if (!call.parameters.Contains("schedule_state") || call.Number("schedule_state") == int(Schedule()))
    return true;
  call.Fail(ResultCode::LEGION_SCHEDULE_CHANGED);
  return false;
}
bool AdmitToMap(Call& call) {
  if (!Admit(call)) return false;
  if (IsMapOpen() && Standing(call)["order_id"].Or(-1) >= 0) return true;
  call.Refuse("ツアーに参加していません");
  return false;
}

int64_t PlayerId(Call& call) { return call.Player("UserStatus")["user_id"].Or(int64_t(0)); }
Row& Entry(Call& call) { return Kept(call, "entry"); }
Row& Standing(Call& call) { return Kept(call, "standing"); }
Row& Community(Call& call) { return Kept(call, "community"); }
bool IsVeteran() { return Settings::Text("SAMPLE_TOUR_PLAYER") == "veteran"; }
const Row& ClassOf(Call& call) {
  return *Content::Find("MstLegionClass", "class_id", Standing(call)["class_id"]);
}
void Register(Call& call, EntryType type) {
  const Value guild = call.Player("UserStatus")["guild_id"].Or(int64_t(0));
  for (Row* row : {&Entry(call), &Standing(call)}) {
    row->Set("entry_type", int(type));
    row->Set("entry_guild_id", guild);
  }
  if (type != EntryType::NONE && Schedule() > ScheduleState::MATCHING)
    Standing(call)["legion_id"] = COMMUNITY_ID;
}
bool HasJoined(Call& call) { return call.Player("tour")["standing"]["legion_id"].Or(0) > 0; }
void AddEnergy(Call& call, int64_t amount) {
  auto& energy = Standing(call)["energy"];
  energy = energy.Or(int64_t(0)) + amount;
}
void SendStatus(Call& call) {
  call.reply["LegionScheduleState"] = int(Schedule());
  call.reply["MstLegion"] = Season(call);
  call.reply["MstLegionClass"] = Content::Table("MstLegionClass");
  call.reply["UserLegionEntry"] = Entry(call);
  if (Standing(call)["legion_id"].Or(0) > 0) {
    call.reply["UserLegionStatus"] = Standing(call);
    call.reply["LegionData"] = Community(call);
  }
  Part::Run(STATUS, call);
}
void SendMark(Call& call) {
  using enum ConstLegion::BadgeType;
  call.reply["UserData"].EditMap()["UserLegionIsBadge"] = int(IsMapOpen() ? ON_CONDITION : OFF);
}
}  // namespace Sample::Tour

using namespace Sample;

OPERATION(Legion, getLegionStatus) {
  if (!Tour::Admit(call)) return;
  Tour::SendStatus(call);
  const Value::Map& tutorial = *Content::Find("HelpTutorial", "info_name", "Legion");
  const bool isRead = RunningEvent(call, 0).Taken("tutorial", tutorial.At("content_id").Or(0)) ||
                      Settings::Text("SAMPLE_TOUR_PLAYER") != "new";
  call.reply["IsTutorialCompleted"] = isRead && !call.Number("is_replay_tutorial");
  call.reply["LegionTutorialData"] = tutorial;
}
OPERATION(Legion, updateLastCheckChat) {
  if (Tour::Admit(call)) call.reply["IsChatBadgeActive"] = false;
}
OPERATION(Legion, index) {
  if (!Tour::Admit(call)) return;
  Tour::Part::Run(Tour::INDEX, call);
  Tour::SendStatus(call);
}
