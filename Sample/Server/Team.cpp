#include "Sample/Server/Team.h"

#include "Sample/Server/Battle.h"
#include "Sample/Server/Party.h"

using namespace Engine;

namespace Sample {
Team Team::Of(Call& call, const Call::Map& party, const std::string& units) {
  Team team{};
  const auto followed = Split(party.Get("array_follow_index").ToText(), ",");
  const std::string settings = party.Get("settings_json").ToText();
  const bool hasOwnLooks = !settings.empty() && Json::Read(settings)["options"].Or(0);
  for (size_t i = 0; i < team.size(); ++i)
    if (auto* unit = call.Find(units, "user_unit_id", party.Get(Format("unit_{0}_ref_id", i + 1))))
      team[i] = {.unitId = unit->Get("unit_id").Or(0),
                 .level = std::max({unit->Get("level").Or(1), unit->Get("ref_level").Or(0), 1}),
                 .followSlotId = i < followed.size() ? std::atoi(followed[i].c_str()) : 0,
                 .sdUnitId = hasOwnLooks ? party.Get(Format("unit_{0}_sd_unit_id", i + 1)).Or(0) : 0};
  return team;
}
bool Team::IsEmpty() const { return std::ranges::none_of(*this, &Fighter::unitId); }
int64_t Team::Power() const {
  int64_t power = 0;
  for (auto& unit : Describe(UnitConst::TeamType::PLAYER)) power += unit["total_power"].Or(int64_t(0));
  return power;
}
Call::List Team::Describe(UnitConst::TeamType side) const {
  Call::List units;
  for (int slot = 1; auto& fighter : *this) {
    if (fighter.unitId) {
      auto unit = MakeBattleUnit(fighter.unitId, side, slot, fighter.level);
      if (fighter.followSlotId) unit["follow_index"] = fighter.followSlotId;
      if (fighter.sdUnitId) unit["sd_unit_id"] = fighter.sdUnitId;
      units.push_back(std::move(unit));
    }
    ++slot;
  }
  return units;
}

void KeepParties(Call& call, const std::string& table) {
  const std::string text = call.Text("player_deck_json");
  if (text.empty()) return;
  const Value deck = Json::Read(text);
  for (auto& layer : deck["DeckLayerList"].AsList()) {
    const int index = layer["BattleIndex"].Or(0);
    if (!call.Find(table, "battle_index", index))
      call.Player(table).EditList().push_back(Call::Map{{"party_id", index + 1}, {"battle_index", index}});
    StoreLayer(call, layer, *call.Find(table, "battle_index", index));
  }
}
Team SavedTeam(Call& call, const std::string& table, int battleIndex) {
  auto* party = call.Find(table, "battle_index", battleIndex);
  return party ? Team::Of(call, Call::Map(*party)) : Team{};
}
}  // namespace Sample
