#include "Sample/Server/Team.h"

#include "Sample/Server/Battle.h"
#include "Sample/Server/IdolStrength.h"
#include "Sample/Server/Party.h"
#include "Screens/PartyEdit/PartyEditSceneUtil.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;

namespace Sample {
static int SharedOr(const Call::Map& idol, const char* shared, const char* own) {
  const int value = idol.Get(shared).Or(0);
  return value ? value : idol.Get(own).Or(0);
}
int Fighter::LevelOf(const Call::Map& idol) { return std::max(SharedOr(idol, "ref_level", "level"), 1); }
int Fighter::TopLevelOf(const Call& call) {
  int top = 1;
  for (auto& idol : call.player.Get("UserUnit").AsList()) top = std::max(top, LevelOf(idol.AsMap()));
  return top;
}
int Fighter::RankOf(const Call::Map& idol) { return SharedOr(idol, "ref_rank", "rank"); }
Fighter Fighter::Of(const Call& call, const Call::Map& idol) {
  Fighter fighter{.unitId = idol.Get("unit_id").Or(0), .level = LevelOf(idol), .rank = RankOf(idol)};
  if (fighter.rank) {
    fighter.gains = Json::Read(ToJson(GainsOf(call, idol, fighter.level, fighter.rank))).AsMap();
    fighter.skills = SkillsOf(call, idol, fighter.rank);
  }
  return fighter;
}
void Fighter::Gain(const Call::Map& status) {
  Status more, present, sum;
  Fill(more, status);
  Fill(present, Describe(UnitConst::TeamType::PLAYER, 1));
  Fill(sum, gains);
  more.AddShares(present, more.hp_rate, more.atk_rate, more.def_rate);
  gains = Json::Read(ToJson(sum + more)).AsMap();
}
Call::Map Fighter::Describe(UnitConst::TeamType side, int slot) const {
  auto unit = MakeBattleUnit(unitId, side, slot, level);
  Status own, added;
  Fill(own, unit);
  Fill(added, gains);
  added.AddShares(own + added, catalystRate, catalystRate, catalystRate);
  const Value figures = Json::Read(ToJson(added));
  for (auto* name :
       {"hp", "atk", "def", "agi", "critical_rate", "critical_damage", "insight", "tenacity", "heal"})
    if (const auto more = figures[name].Or(int64_t(0))) unit[name] = unit[name].Or(int64_t(0)) + more;
  // Power is cut to whole numbers: that of two figures together is not always the sum of both.
  unit["total_power"] = unit["total_power"].Or(int64_t(0)) + (own + added).TotalPower() - own.TotalPower();
  for (auto& [field, value] : skills) unit[field] = value;
  if (rank) unit["rank"] = rank;
  if (followSlotId) unit["follow_index"] = followSlotId;
  if (sdUnitId) unit["sd_unit_id"] = sdUnitId;
  return unit;
}

// An idol on trial has a number of her own.
Call::Map* MemberIn(Call& call, const Call::Map& party, size_t slot, const std::string& units) {
  using AppConstData::Unit::UnitRefType;
  const Value id = party.Get(Format("unit_{0}_ref_id", slot));
  return party.Get(Format("unit_{0}_ref_type", slot)) == int(UnitRefType::SAMPLE_UNIT)
             ? call.Find("UserSampleUnitList", "event_unit_id", id)
             : call.Find(units, "user_unit_id", id);
}
Call::List IdolsOnTrial(Call& call, int camp) {
  Call::List ids;
  for (auto& idol : call.Player("UserSampleUnitList").AsList())
    if (!camp || BattleFigures(idol["unit_id"].Or(0)).Get("camp_id") == camp)
      ids.push_back(idol["event_unit_id"]);
  return ids;
}
Team Team::Of(Call& call, const Call::Map& party, const std::string& units) {
  Team team{};
  const auto followed = Split(party.Get("array_follow_index").ToText(), ",");
  const std::string settings = party.Get("settings_json").ToText();
  const bool hasOwnLooks = !settings.empty() && Json::Read(settings)["options"].Or(0);
  for (size_t i = 0; i < team.size(); ++i) {
    if (auto* unit = MemberIn(call, party, i + 1, units)) {
      team[i] = Fighter::Of(call, *unit);
      if (hasOwnLooks) team[i].sdUnitId = party.Get(Format("unit_{0}_sd_unit_id", i + 1)).Or(0);
    }
    if (i < followed.size()) team[i].followSlotId = std::atoi(followed[i].c_str());
  }
  return team;
}
Team Team::With(const Call::List& catalysts) const {
  Team team = *this;
  for (auto& fighter : team)
    if (fighter.unitId)
      fighter.catalystRate = CatalystRate(catalysts, BattleFigures(fighter.unitId).Get("camp_id").Or(0));
  return team;
}
bool Team::IsEmpty() const { return std::ranges::none_of(*this, &Fighter::unitId); }
int64_t Team::Power() const {
  int64_t power = 0;
  for (auto& unit : Describe(UnitConst::TeamType::PLAYER)) power += unit["total_power"].Or(int64_t(0));
  return power;
}
// What idols of one label gain together, as the party editor tells it. The KELDRA steps add up.
static void AddPartyBonus(Call::List& units) {
  using Util = PartyEditSceneUtil;
  Util::CampCounts counts{};
  for (auto& unit : units) ++counts.at(unit["camp_id"].Or(size_t(0)));
  const auto type = Util::GetPartyBonusShowType(counts);
  constexpr int FOR_KELDRA = 500;
  const int sameCamp = 100 * int(Util::GetSameCampPartyBonusType(type)),
            keldra = FOR_KELDRA + Util::GetKeldraUnitCount(type);
  for (auto& bonus : Content::Table("MstPartyBonus")) {
    const int id = bonus["party_bonus_id"].Or(0);
    if (id != sameCamp && (id <= FOR_KELDRA || id > keldra)) continue;
    for (auto& unit : units) {
      const int64_t hp = unit["hp"].Or(int64_t(0));
      unit.EditMap()["hp"] = hp + Status::Share(hp, bonus["hp_rate"].Or(0));
      for (auto* figure :
           {"damage_deal", "damage_cut", "sp_healed", "critical_rate", "critical_damage", "agi"})
        unit.EditMap()[figure] = unit[figure].Or(0) + bonus[figure].Or(0);
    }
  }
}
Call::List Team::Describe(UnitConst::TeamType side) const {
  Call::List units;
  for (int slot = 1; auto& fighter : *this) {
    if (fighter.unitId) units.push_back(fighter.Describe(side, slot));
    ++slot;
  }
  AddPartyBonus(units);
  return units;
}

Call::Map HelperIdol(const Value& id, const Value& helper) {
  return {{"user_unit_id", id},
          {"unit_id", helper["unit_id"]},
          {"rank", helper["unit_rank"]},
          {"level", helper["unit_level"]},
          {"is_helper", 1}};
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
