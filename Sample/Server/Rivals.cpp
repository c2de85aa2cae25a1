#include "Sample/Server/Rivals.h"

#include "Engine/Data/Find.h"
#include "Sample/Server/Battle.h"

namespace Sample {
static constexpr int64_t FIRST_USER_ID = 1001;  // far below those of real accounts

Team SomeTeam(int number, int level) {
  // Her second card comes long after her first one, so nobody stands beside herself.
  static const auto idols = [] {
    auto all = AllBattleIdols();
    std::ranges::stable_sort(all, {}, [](int unitId) { return unitId % 100; });
    return all;
  }();
  Team team{};
  for (size_t slot = 0; slot < team.size(); ++slot)
    team[slot] = {idols[(size_t(number) * team.size() + slot) % idols.size()], level};
  return team;
}
const Engine::Value& Rival::Stage() const {
  auto& stages = Content::Table("MstAreaStage");
  return stages[std::min(size_t(level), stages.size()) - 1];
}
std::string Rival::LastActiveText() const {
  return HoursAway() ? Engine::Format("{0}時間前", HoursAway()) : "オンライン";
}
Team Rival::TeamFor(int battleIndex) const { return SomeTeam(int(userId) * 3 + battleIndex, level); }

Call::Map Rival::Row(Call::Map more) const {
  Call::Map row{{"user_id", userId},     {"server_id", ServerId()}, {"name", name},
                {"level", level},        {"total_power", power},    {"favorite_unit_id", TeamFor()[0].unitId},
                {"favorite_frame_id", 1}};
  for (auto& [key, value] : more) row[key] = value;
  return row;
}
const std::vector<Rival>& Rival::All() {
  static const auto all = [] {
    std::vector<Rival> rivals;
    for (auto& row : Content::Table("Rival")) {
      Rival rival{FIRST_USER_ID + std::ssize(rivals), row["name"].ToText(), row["level"].Or(1)};
      rival.power = rival.TeamFor().Power();
      rival.powerOfThree = rival.power + rival.TeamFor(1).Power() + rival.TeamFor(2).Power();
      rivals.push_back(std::move(rival));
    }
    std::ranges::stable_sort(rivals, std::greater(), &Rival::power);
    return rivals;
  }();
  return all;
}
const Rival* Rival::Find(int64_t userId) { return Engine::FindBy(All(), &Rival::userId, userId); }
}  // namespace Sample
