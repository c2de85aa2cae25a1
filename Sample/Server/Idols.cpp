// What the player does with the idols themselves.
#include "Sample/Server/Idols.h"

#include "Sample/Server/Rewards.h"
#include "Sample/Server/Team.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;
using AppConstData::Item::ItemId;

OPERATION(UnitReinforce, levelUpUnit) { Sample::LevelUpIdol(call, call.Number("toLevel")); }
void Sample::LevelUpIdol(Call& call, int64_t to) {
  auto* unit = call.Find("UserUnit", "user_unit_id", call.Number("user_unit_id"));
  if (!unit) return call.Refuse("アイドルが見つかりません");
  const int64_t from = std::max((*unit)["level"].Or(int64_t(1)), int64_t(1));
  using namespace AppConstData::Unit;
  if (to <= from || to > MaxLevel_RankDict.GetOrDefault(Rank((*unit)["rank"].Or(0)), 0))
    return call.Refuse("このレベルにはできません");
  int64_t gold = 0, exp = 0, essence = 0;
  for (auto& row : Sample::Content::Table("MstUnitExp"))
    if (auto level = row["level"].Or(int64_t(0)); level >= from && level < to) {
      gold += row["gold"].Or(int64_t(0));
      exp += row["exp"].Or(int64_t(0));
      essence += row["essence"].Or(int64_t(0));
    }
  if (call.Amount(GOLD) < gold || call.Amount(ItemId::UNIT_EXPERIENCE) < exp ||
      call.Amount(ItemId::UNIT_ESSENCE) < essence)
    return call.Refuse("素材が足りません");
  call.Pay(GOLD, gold);
  call.Pay(ItemId::UNIT_EXPERIENCE, exp);
  call.Pay(ItemId::UNIT_ESSENCE, essence);
  (*unit)["level"] = to;
  Sample::SendIdols(call);
}
OPERATION(UnitReinforce, setSkillCheckOff) {
  if (auto* unit = call.Find("UserUnit", "user_unit_id", call.Number("user_unit_id")))
    (*unit)["is_skill_check"] =
        (*unit)["is_skill_check"].Or(int64_t(0)) & ~(int64_t(1) << (call.Number("skill_slot_id") - 1));
  call.Send("UserUnit");
}

void Sample::KeepFirstRanks(Call& call) {
  for (auto [table, rank] : {std::pair("UserUnit", "rank"), {"UserUnitStatus", "max_rank"}})
    for (auto& idol : call.Player(table).EditList())
      if (const int first = FirstRankOf(idol["unit_id"].Or(0)); idol[rank].Or(0) < first)
        idol.EditMap()[rank] = first;
  for (auto& unit : Content::Table("MstUnit")) {
    const int unitId = unit["unit_id"].Or(0), first = FirstRankOf(unitId);
    for (int rank = int(AppConstData::Unit::Rank::COMMON); rank < first; ++rank) {
      const int below = CrystalOf(unitId, rank);
      const int64_t amount = call.Amount(below);
      if (amount > 0 && call.Pay(below, amount)) call.Give(CrystalOf(unitId, first), amount);
    }
  }
}

void Sample::SeasonIdols(Content::Map& player) {
  for (auto& grown : Content::Table("SeasonedIdol")) {
    for (auto& idol : player["UserUnit"].EditList())
      if (idol["unit_id"] == grown["unit_id"])
        for (auto* field : {"rank", "potential_level"}) idol.EditMap()[field] = grown[field];
    for (auto& best : player["UserUnitStatus"].EditList())
      if (best["unit_id"] == grown["unit_id"]) best.EditMap()["max_rank"] = grown["rank"];
  }
  auto give = [&](int itemId, Value amount) {
    player["UserItem"].EditList().push_back(Content::Map{{"item_id", itemId}, {"amount", amount}});
  };
  for (auto& crystal : Content::Table("SeasonedCrystal"))
    give(CrystalOf(crystal["unit_id"].Or(0), crystal["rank"].Or(0)), crystal["amount"]);
  for (auto& piece : Content::Table("SeasonedMemoryPiece")) give(PieceOf(piece["memory_id"].Or(0)), 1);
  give(UnitPotentialConst::ItemIDReset, 2);
  player["UserMemory"] = Content::Table("SeasonedMemory");
}

// The client asks for it when the idols have changed; profiles and rankings tell it.
OPERATION(TotalPower, updateTotalPower) {
  int64_t power = 0;
  for (auto& unit : call.Player("UserUnit").AsList())
    power += Sample::Team{{Sample::Fighter::Of(call, unit.AsMap())}}.Power();
  call.Player("UserStatus").EditMap()["total_power"] = power;
}
