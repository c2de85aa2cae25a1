// The season of the territory tour, and the player's way into it.
#include "Sample/Server/Tour.h"

#include "Engine/Device/Settings.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Hubs.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/TourMap.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using ConstLegion::EntryType;
using ConstLegion::ScheduleState;

namespace Sample::Tour {
namespace {
constexpr int VETERAN_CLASS = 3;

// On which day of a season a player first comes, by the setting SAMPLE_TOUR_SCHEDULE.
int FirstDay() {
  using Day = std::pair<std::string_view, int>;
  static constexpr Day DAYS[] = {{"none", 0},           {"entry", 3},     {"matching", 7}, {"open", 11},
                                 {"reentry_close", 19}, {"last_day", 24}, {"close", 26}};
  auto day = std::ranges::find(DAYS, Settings::Text("SAMPLE_TOUR_SCHEDULE"), &Day::first);
  if (day == std::end(DAYS)) throw SettingsError("SAMPLE_TOUR_SCHEDULE: no such state");
  return day->second;
}
Period PeriodOfSeason(Call& call) {
  auto& first = call.Player("tour_first_look");
  if (first.IsNil()) first = call.Time();
  const Value day = call.player.Get("tour_first_day");  // known from the player's first visit on
  const Row& season = Content::Record("TourSeason");
  return Period::Since(first.Or(call.now).Date().AddDays(-(day.IsNil() ? FirstDay() : day.Or(0))),
                       season.At("close").Or(0) - season.At("open").Or(0), call);
}
int SeasonId(Call& call) { return PeriodOfSeason(call).number + 1; }
void EndSeason(Call& call, const Period&) {
  PayForPlace(call);
  EndLottery(call);
  Shop::EndPass(call, *Content::Find("GiftPack", "tab", "tour"));
  for (auto* table : {"tour_progress", "tour_slots", "tour_venues", "tour_enemies", "tour_boss_stats"})
    call.player.Remove(table);
  if (call.Player("tour_tutorial")["progress"] != int(ConstLegion::Tutorial::Progress::END))
    call.player.Remove("tour_tutorial");  // its venue has gone with the map
}
const PeriodTable TourTable("tour", PeriodOfSeason, EndSeason);

std::vector<std::pair<Moment, void (*)(Call&)>>& Parts() {
  static std::vector<std::pair<Moment, void (*)(Call&)>> parts;
  return parts;
}

// The tour's tables, made when the player first comes in a season.
Row& Kept(Call& call, const char* name) {
  Row& tour = TourTable(call);
  if (!tour.Contains("standing")) {
    if (!call.player.Contains("tour_first_day")) call.player["tour_first_day"] = FirstDay();
    tour["entry"] = Row{{"user_id", PlayerId(call)}, {"legion_season_id", SeasonId(call)}, {"entry_type", 0}};
    tour["standing"] = Row{{"user_id", PlayerId(call)},
                           {"legion_id", 0},
                           {"class_id", IsVeteran(call) ? VETERAN_CLASS : 1},
                           {"order_id", -1},
                           {"energy", 0}};
    tour["community"] = Content::Record("TourCommunity");
    if (const std::string start = BeginningOf(call); SeasonId(call) == 1 && start != "new") {
      Register(call, EntryType::CASUAL);
      if (start != "registered") Settle(call, 0);
    }
  }
  return tour[name].EditMap();
}
}  // namespace

Part::Part(Moment moment, void (*run)(Call&)) { Parts().emplace_back(moment, run); }
void Part::Run(Moment moment, Call& call) {
  for (auto [at, run] : Parts())
    if (at == moment) run(call);
}

ScheduleState Schedule(Call& call) {
  const Row season = Season(call);
  return ScheduleState(std::ranges::count_if(
      std::initializer_list{"open", "entry_close", "map_open", "reentry_close", "map_close"},
      [&](auto* date) { return season.At(date).Or(DateTime()) <= call.now; }));
}
bool IsMapOpen(Call& call) {
  return Schedule(call) == ScheduleState::OPEN || Schedule(call) == ScheduleState::REENTRY_CLOSE;
}
Row Season(Call& call) {
  Row season = Content::Record("TourSeason");
  for (auto date : {"open", "entry_close", "map_open", "reentry_close", "map_close", "close"})
    season[date] = Format("{0:yyyy-MM-dd HH:mm:ss}", PeriodOfSeason(call).open.AddDays(season[date].Or(0)));
  season["legion_season_id"] = SeasonId(call);
  return season;
}
double ShareOfRivals(Call& call) {
  const DateTime open = TourTable.Of(call).open;  // also when another season has begun meanwhile
  auto date = [&](const char* name) { return open.AddDays(Content::Record("TourSeason").At(name).Or(0)); };
  return ShareReached({0, date("map_open"), date("map_close")}, call);
}
bool Admit(Call& call) {
  if (!call.parameters.Contains("schedule_state") || call.Number("schedule_state") == int(Schedule(call)))
    return true;
  call.Fail(ResultCode::LEGION_SCHEDULE_CHANGED);
  return false;
}
bool AdmitToMap(Call& call) {
  if (!Admit(call)) return false;
  if (IsMapOpen(call) && Standing(call)["order_id"].Or(-1) >= 0) return true;
  call.Refuse("ツアーに参加していません");
  return false;
}

int64_t PlayerId(Call& call) { return call.Player("UserStatus")["user_id"].Or(int64_t(0)); }
Row& Entry(Call& call) { return Kept(call, "entry"); }
Row& Standing(Call& call) {
  Row& standing = Kept(call, "standing");
  if (standing.Get("entry_type").Or(0) && Schedule(call) > ScheduleState::MATCHING)
    standing["legion_id"] = COMMUNITY_ID;
  return standing;
}
Row& Community(Call& call) { return Kept(call, "community"); }
std::string BeginningOf(Call& call) {
  auto& beginning = call.Player("tour_beginning");
  if (beginning.IsNil()) beginning = Settings::Text("SAMPLE_TOUR_PLAYER");
  return beginning.ToText();
}
bool IsVeteran(Call& call) { return SeasonId(call) == 1 && BeginningOf(call) == "veteran"; }
const Row& ClassOf(Call& call) {
  return *Content::Find("MstLegionClass", "class_id", Standing(call)["class_id"]);
}
void Register(Call& call, EntryType type) {
  const Value guild = call.Player("UserStatus")["guild_id"].Or(int64_t(0));
  for (Row* row : {&Entry(call), &Standing(call)}) {
    row->Set("entry_type", int(type));
    row->Set("entry_guild_id", guild);
  }
}
bool HasJoined(Call& call) { return call.Player("tour")["standing"]["legion_id"].Or(0) > 0; }
void AddEnergy(Call& call, int64_t amount) {
  auto& energy = Standing(call)["energy"];
  energy = energy.Or(int64_t(0)) + amount;
}
void SendStatus(Call& call) {
  call.reply["LegionScheduleState"] = int(Schedule(call));
  call.reply["MstLegion"] = Season(call);
  call.reply["MstLegionClass"] = Content::Table("MstLegionClass");
  call.reply["UserLegionEntry"] = Entry(call);
  if (Standing(call)["legion_id"].Or(0) > 0) {
    call.reply["UserLegionStatus"] = Standing(call);
    call.reply["LegionData"] = Community(call);
  }
  Part::Run(STATUS, call);
}
static bool TakesPart(Call& call) {
  const bool hasLooked = call.player.Contains("tour_first_day");  // nothing begins before that
  return hasLooked ? Standing(call)["entry_type"].Or(0) != 0
                   : SeasonId(call) == 1 && Settings::Text("SAMPLE_TOUR_PLAYER") != "new";
}
// Only the map puts the mark out, where nobody comes who doesn't take part.
void SendMark(Call& call) {
  if (call.player.Contains("tour") && Schedule(call) == ScheduleState::CLOSE) PayForPlace(call);
  const bool isMarked = IsMapOpen(call) && TakesPart(call) &&
                        AwaitsVisit(call, AppConstData::ContentRelease::ContentID::CONTENT_ID_LEGION);
  using enum ConstLegion::BadgeType;
  call.reply["UserData"].EditMap()["UserLegionIsBadge"] = int(isMarked ? ON_CONDITION : OFF);
}
}  // namespace Sample::Tour

using namespace Sample;

OPERATION(Legion, getLegionStatus) {
  if (!Tour::Admit(call)) return;
  Tour::SendStatus(call);
  const Value::Map& tutorial = *Content::Find("HelpTutorial", "info_name", "Legion");
  const bool isRead = RunningEvent(call, 0).Taken("tutorial", tutorial.At("content_id").Or(0)) ||
                      Tour::BeginningOf(call) != "new";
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
