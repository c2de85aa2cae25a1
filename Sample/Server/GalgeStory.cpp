#include "Sample/Server/GalgeStory.h"

#include <set>

#include "Sample/Server/Archive.h"
#include "Sample/Server/Rivals.h"
#include "Scripts/Const/GalgeConst.h"

using namespace Engine;
using GalgeConst::EventType;

namespace Sample {
static constexpr int FIRST_SCENE = 7000, SCENES_OF_A_STORY = 10;

std::optional<GalgeStory> GalgeStory::Find(int64_t galgeId) {
  auto* row = Content::Find("GalgeStory", "galge_id", galgeId);
  return row ? std::optional(GalgeStory(*row)) : std::nullopt;
}
std::vector<GalgeStory> GalgeStory::All() {
  std::vector<GalgeStory> all;
  for (auto& row : Content::Table("GalgeStory")) all.push_back(GalgeStory(row.AsMap()));
  return all;
}
int GalgeStory::Idol(int role) const {
  return _row->Get(role ? Format("friend_{0}", role) : "pick_up_unit_id").Or(0);
}

// ---------------------------------------------------------------- scenes
int GalgeStory::SceneId(std::string_view scene) const {
  auto* row = Content::Find("GalgeScene", "scene", scene);
  return row ? FIRST_SCENE + SCENES_OF_A_STORY * Id() + row->Get("number").Or(0) : 0;
}
std::optional<std::string> GalgeStory::Script(int advId) {
  auto* scene = Content::Find("GalgeScene", "number", advId % SCENES_OF_A_STORY);
  auto lines = Archive::WrittenLines(advId);
  if (!scene || lines.empty()) return {};
  const Value& bg = scene->Get(Format("bg_{0}", (advId - FIRST_SCENE) / SCENES_OF_A_STORY));
  return Archive::Staged(Row{{"bg", bg}, {"lines", std::move(lines)}});
}

// ---------------------------------------------------------------- days
int GalgeStory::StepAfter(int step) {
  for (auto& day : Content::Table("GalgeDay"))
    if (const int next = day["progress"].Or(0); next > step) return next;
  return step + 1;
}
Value GalgeStory::PositionAt(int step, int posId) const {
  for (auto& plan : Content::Table("GalgePosition"))
    if (plan["progress"] == step && plan["pos_id"] == posId) return Position(plan);
  return {};
}
Team GalgeStory::RivalsAt(int step, int posId) const {
  const int level = _row->Get("rival_level").Or(1) + PositionAt(step, posId)["more_levels"].Or(0);
  // No girl of the story, and none twice in different costumes.
  auto fits = [this](const Team& rivals) {
    std::set<int> girls{Idol(0) / 100, Idol(1) / 100, Idol(2) / 100};
    return std::ranges::all_of(rivals, [&](auto& rival) { return girls.insert(rival.unitId / 100).second; });
  };
  int number = Id() * 11 + step + posId;
  while (!fits(SomeTeam(number, level))) ++number;
  return SomeTeam(number, level);
}
Content::List GalgeStory::RewardsOf(int step) const {
  Content::List rewards;
  for (auto& reward : Content::Table("GalgeReward"))
    if (reward["galge_id"] == Id() && reward["progress"] == step) rewards.push_back(reward);
  return rewards;
}

// ---------------------------------------------------------------- the client's tables
std::string GalgeStory::Worded(const Value& text) const {
  std::string words = WithLineBreaks(text.ToText());
  for (auto* key : {"called", "half_live", "final_live"})
    words = Replace(words, "<" + std::string(key) + ">", _row->Get(key).ToText());
  return words;
}
GalgeStory::Row GalgeStory::Position(const Value& plan) const {
  auto& event = *Content::Find("GalgeEvent", "event", plan["event"]);
  Row row = plan.AsMap();
  for (auto* key : {"galge_event_id", "event_type", "use_stamina", "detail_id_1"}) row[key] = event.Get(key);
  row["galge_id"] = Id();
  row["name"] = Worded(event.Get("name"));
  row["show_unit_id"] = Idol(plan["idol"].Or(0));
  const auto type = EventType(event.Get("event_type").Or(0));
  const bool isBattle = GalgeConst::IsNormalBattle(type) || type == EventType::REWARD_BATTLE;
  row["bg_path"] = Format("Galge/place_{0}_{1}_{2}.png", event.Get("place").ToText(),
                          _row->Get("hour").ToText(), isBattle ? 0 : Idol(plan["idol"].Or(0)));
  if (type == EventType::PROMISE_BATTLE) row["event_adv_id"] = SceneId("promise");
  if (type == EventType::REWARD_BATTLE) row["detail_id_1"] = Idol(1), row["detail_id_2"] = Idol(2);
  return row;
}
GalgeStory::Row GalgeStory::Day(const Value& plan) const {
  return {{"galge_id", Id()},
          {"progress", plan["progress"]},
          {"meessage", Worded(plan["hint"])},
          {"before_adv_id", SceneId(plan["before"].ToText())},
          {"win_adv_id", SceneId(plan["won"].ToText())},
          {"lose_adv_id", SceneId(plan["lost"].ToText())}};
}
GalgeStory::Row GalgeStory::Event(const Value& plan) const {
  return {
      {"galge_id", Id()},
      {"galge_event_id", plan["galge_event_id"]},
      {"name", Worded(plan["name"])},
      {"description", Replace(Worded(plan["description"]), "<use_stamina>", plan["use_stamina"].ToText())},
      {"play_adv_script", Script(SceneId(plan["scene"].ToText())).value_or("")}};
}
GalgeStory::Row GalgeStory::RewardsByStep() const {
  Row byStep;
  for (int step : {GalgeConst::GALGE_HALF_EVENT_PROGRESS, GalgeConst::GALGE_FINAL_EVENT_PROGRESS})
    byStep[std::to_string(step)] = RewardsOf(step);
  return byStep;
}
GalgeStory::Row GalgeStory::MasterData() const {
  auto made = [this](const char* table, Row (GalgeStory::*make)(const Value&) const) {
    Content::List rows;
    for (auto& plan : Content::Table(table)) rows.push_back((this->*make)(plan));
    return rows;
  };
  return {{"MstGalgeData", *_row},
          {"MstGalgeProgressData", made("GalgeDay", &GalgeStory::Day)},
          {"MstGalgeEventData", made("GalgeEvent", &GalgeStory::Event)},
          {"MstGalgeMapData", made("GalgePosition", &GalgeStory::Position)},
          {"MstGalgeRewardData", RewardsByStep()}};
}
}  // namespace Sample
