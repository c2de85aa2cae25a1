#include "Sample/Server/GalgeRun.h"

#include "Sample/Server/Rewards.h"
#include "Sample/Server/Team.h"

using namespace Engine;
using namespace GalgeConst;
using Row = Value::Map;

namespace Sample {
static constexpr auto RUN = "galge_run", RECEIVED = "galge_received", STATE = "UserGalgeData",
                      CHOICES = "UserGalgeProgressData", CATALYSTS = "UserGalgeCatalystData",
                      DRAWN = "UserGalgeCatalystLotteryResultData", HELPERS = "UserGalgeHelperGroupData",
                      COPIES = "UserGalgeUserUnitData";
static constexpr int FIRST_HELPER_ID = 900'001;  // far from the ids of the player's own idols

static ReceivedStatus StatusAfter(int liveStep) {
  return liveStep == GALGE_FINAL_EVENT_PROGRESS ? ReceivedStatus::FINAL : ReceivedStatus::HALF;
}

// ---------------------------------------------------------------- all stories
std::optional<GalgeRun> GalgeRun::Of(Call& call, int64_t galgeId) {
  const auto story = GalgeStory::Find(galgeId);
  if (!story || call.Player(RUN)[STATE]["galge_id"] != galgeId) return {};
  return GalgeRun(call, *story);
}
GalgeRun GalgeRun::Begin(Call& call, GalgeStory story) {
  Row tables{
      {STATE,
       Row{{"galge_id", story.Id()}, {"progress", 0}, {"stamina", story.Master().Get("max_stamina")}}}};
  for (auto* table : {CHOICES, CATALYSTS, DRAWN, HELPERS, COPIES}) tables[table] = Value::List{};
  call.Player(RUN) = std::move(tables);
  GalgeRun run(call, story);
  run.AddHelper(story.Idol(0));
  return run;
}
void GalgeRun::End(Call& call, int64_t galgeId) {
  if (Of(call, galgeId)) call.Player(RUN) = Row{};
}
GalgeRun::ReceivedStatus GalgeRun::Received(Call& call, int galgeId) {
  return ReceivedStatus(call.Player(RECEIVED)[std::to_string(galgeId)].Or(0));
}
Row GalgeRun::StateOf(Call& call, int galgeId) {
  const auto run = Of(call, galgeId);
  Row state = run ? run->Stored(STATE).AsMap() : Row{{"galge_id", galgeId}, {"progress", -1}};
  state["received_status"] = int(Received(call, galgeId));
  return state;
}
Value::List GalgeRun::ReceivedRewardIds(Call& call, const GalgeStory& story) {
  Value::List ids;
  for (int step : {GALGE_HALF_EVENT_PROGRESS, GALGE_FINAL_EVENT_PROGRESS})
    if (Received(call, story.Id()) >= StatusAfter(step))
      for (auto& reward : story.RewardsOf(step)) ids.push_back(reward["reward_id"]);
  return ids;
}

// ---------------------------------------------------------------- where the player stands
const Value& GalgeRun::Stored(std::string_view table) const { return _call->Player(RUN)[table]; }
Value& GalgeRun::Edit(const char* table) { return _call->Player(RUN).EditMap()[table]; }
const Value& GalgeRun::LastChoice() const {
  static const Value none;
  auto& choices = Stored(CHOICES).AsList();
  return choices.empty() ? none : choices.back();
}
GalgeRun::EventStatus GalgeRun::Status() const {
  const auto status = EventStatus(LastChoice()["status"].Or(0));
  return status == EventStatus::CLEAR ? EventStatus::NONE : status;
}
int GalgeRun::Step() const {
  const int begun = LastChoice()["progress"].Or(0);
  return Status() == EventStatus::NONE ? GalgeStory::StepAfter(begun) : begun;
}
int GalgeRun::PosId() const { return Status() == EventStatus::NONE ? 0 : LastChoice()["pos_id"].Or(0); }
// The helpers grow with the player's best idol.
void GalgeRun::Send() {
  const int level = Fighter::TopLevelOf(*_call);
  for (auto& helper : Edit(HELPERS).EditList()) helper.EditMap()["unit_level"] = level;
  Row tables = _call->Player(RUN).AsMap();
  tables[STATE] = StateOf(*_call, _story.Id());
  _call->reply["UserData"] = std::move(tables);
}

// ---------------------------------------------------------------- the day's event
bool GalgeRun::Choose(int posId, EventStatus status) {
  const int step = Step();
  const Value position = _story.PositionAt(step, posId);
  if (Status() != EventStatus::NONE || position.IsNil() || Stamina() < position["use_stamina"].Or(0))
    return false;
  Edit(STATE).EditMap()["progress"] = step;
  Edit(CHOICES).EditList().push_back(Row{{"progress", step}, {"pos_id", posId}, {"status", int(status)}});
  return true;
}
void GalgeRun::Conclude(EventStatus status) {
  Heal(-Position()["use_stamina"].Or(0));
  Edit(DRAWN) = Value::List{};
  Edit(CHOICES).EditList().back().EditMap()["status"] = int(status);
}
void GalgeRun::Heal(int stamina) {
  const int healed = std::clamp(Stamina() + stamina, 0, _story.Master().Get("max_stamina").Or(0));
  Edit(STATE).EditMap()["stamina"] = healed;
}
void GalgeRun::AddHelper(int unitId) {
  const int id = FIRST_HELPER_ID + int(Stored(HELPERS).AsList().size());
  Edit(COPIES).EditList().push_back(Row{{"galge_user_unit_id", id}});
  Edit(HELPERS).EditList().push_back(
      Row{{"galge_unit_group_id", id}, {"unit_id", unitId}, {"unit_rank", FirstRankOf(unitId)}});
}
void GalgeRun::DrawCatalysts() {
  auto& all = Content::Table("MstCatalyst");
  const int first = _call->Random(int(all.size()));
  Row drawn{{"pos_id", PosId()}};
  for (int n = 1; n <= 3; ++n)
    drawn[Format("catalyst_id_{0}", n)] = all[(first + n) % all.size()]["catalyst_id"];
  Edit(DRAWN) = Value::List{std::move(drawn)};
}
void GalgeRun::AddCatalyst(int catalystId) {
  auto& all = Edit(CATALYSTS).EditList();
  auto held = std::ranges::find_if(all, [&](auto& row) { return row["catalyst_id"] == catalystId; });
  if (held == all.end()) held = all.insert(held, Row{{"catalyst_id", catalystId}});
  const int amount = (*held)["amount"].Or(0) + 1;
  held->EditMap()["amount"] = amount;
}
Value::List GalgeRun::WinLive() {
  const int step = Step();
  if (Received(*_call, _story.Id()) >= StatusAfter(step)) return {};
  _call->Player(RECEIVED).EditMap()[std::to_string(_story.Id())] = int(StatusAfter(step));
  return _story.RewardsOf(step);
}
}  // namespace Sample
