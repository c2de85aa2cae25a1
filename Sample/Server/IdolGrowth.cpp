// Idols grow beyond levels: by ranks, by bonds, and by their potential.
#include "Sample/Server/Idols.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;
using namespace Sample;
using Row = Content::Map;

namespace {
constexpr int GEMS_TO_END_A_BOND = 100;

const Row& MasterOf(const Row& idol) { return *Content::Find("MstUnit", "unit_id", idol.Get("unit_id")); }
int CampOf(const Value& unitId) {
  auto* unit = Content::Find("MstUnit", "unit_id", unitId);
  return unit ? unit->Get("camp_id").Or(0) : 0;
}

void ShareGrowth(Row& guest, const Row* partner) {
  guest["ref_rank"] = partner ? partner->Get("rank").Or(0) : 0;
  guest["ref_level"] = partner ? std::max(partner->Get("level").Or(1), partner->Get("ref_level").Or(0)) : 0;
  guest["potential_level"] = partner ? partner->Get("potential_level").Or(0) : 0;
}

const Value* PotentialStep(const Row& idol, int level) {
  for (auto& step : Content::Table("MstUnitPotential"))
    if (step["job"] == MasterOf(idol).Get("job") && step["potential_level"].Or(0) == level) return &step;
  return nullptr;
}
void AddCosts(Costs& costs, const Value& step, const Row& idol) {
  for (auto& cost : Split(step["cost"].ToText(), "#")) {
    const auto parts = Split(cost, ":");
    const int item = std::stoi(parts.at(0)), own = item + idol.Get("unit_id").Or(0);
    costs[Content::Find("MstItem", "item_id", item) ? item : own] += std::stoll(parts.at(1));
  }
}
}  // namespace

bool Sample::PayAll(Call& call, const Costs& costs) {
  if (std::ranges::any_of(costs, [&](auto& cost) { return call.Amount(cost.first) < cost.second; }))
    return false;
  for (auto& [item, amount] : costs) call.Pay(item, amount);
  call.Send("UserItem");
  return true;
}

bool Sample::FitRecipe(const Value& unitId, const Value& rank, const std::vector<int64_t>& crystals) {
  size_t slot = 0;
  for (auto& row : Content::Table("MstUnitRankUpMaterial")) {
    if (row["camp_id"].Or(0) != CampOf(unitId) || row["base_rank"] != rank) continue;
    auto* crystal = slot < crystals.size() ? Content::Find("MstItem", "item_id", crystals[slot++]) : nullptr;
    if (!crystal || crystal->Get("rank") != row["material_rank"]) return false;
    const Value owner = crystal->Get("gift_id");
    if (row["is_same"].Or(0) ? owner != unitId : CampOf(owner) != CampOf(unitId)) return false;
  }
  return slot > 0 && slot == crystals.size();
}
void Sample::RankUp(Call& call, int64_t userUnitId, const std::vector<int64_t>& crystals) {
  auto* idol = call.Find("UserUnit", "user_unit_id", userUnitId);
  if (!idol || !FitRecipe(idol->Get("unit_id"), idol->Get("rank"), crystals))
    return call.Refuse("この結晶ではランクアップできません");
  const int rank = idol->Get("rank").Or(0) + 1;
  if (rank > LastRankOf(idol->Get("unit_id").Or(0))) return call.Refuse("これ以上ランクアップできません");
  Costs costs;
  for (auto crystal : crystals) ++costs[int(crystal)];
  if (!PayAll(call, costs)) return call.Refuse("想いの結晶が足りません");
  (*idol)["rank"] = rank;
  if (auto* best = call.Find("UserUnitStatus", "unit_id", idol->Get("unit_id")))
    (*best)["max_rank"] = std::max(rank, best->Get("max_rank").Or(0));
  call.Send("UserUnitStatus");
  SendIdols(call);
}

void Sample::SendIdols(Call& call) {
  ShareCommonLevel(call);
  for (auto& bond : Value(call.Player("UserUnitGrowthSync")).AsList())
    if (auto* guest = call.Find("UserUnit", "user_unit_id", bond["base_user_unit_id"]))
      ShareGrowth(*guest, call.Find("UserUnit", "user_unit_id", bond["link_user_unit_id"]));
  ListForPosters(call);
  UpdateTrustPoints(call);
  call.Send({"UserUnit", "UserCharacter"});
}

OPERATION(UnitReinforce, rankUp) {
  RankUp(call, call.Number("user_unit_id"), call.Numbers("material_item_list"));
}
OPERATION(UnitReinforce, tutorialRankUp) { UnitReinforce_rankUp(call); }

OPERATION(UnitGrowthSync, setGrowthSync) {
  const int64_t guest = call.Number("base_user_unit_ref_id"), partner = call.Number("link_user_unit_id");
  if (!call.Find("UserUnit", "user_unit_id", guest) || !call.Find("UserUnit", "user_unit_id", partner) ||
      call.Find("UserUnitGrowthSync", "base_user_unit_id", guest) ||
      call.Find("UserUnitGrowthSync", "link_user_unit_id", partner))
    return call.Refuse("このアイドルとは絆を結べません");
  call.Player("UserUnitGrowthSync")
      .EditList()
      .push_back(Row{{"base_user_unit_id", guest}, {"link_user_unit_id", partner}});
  call.Send("UserUnitGrowthSync");
  SendIdols(call);
}
OPERATION(UnitGrowthSync, unsetGrowthSyncUsingGem) {
  const Value guest = call.Number("base_user_unit_ref_id");
  if (!call.Find("UserUnitGrowthSync", "base_user_unit_id", guest)) return call.Refuse("絆を結んでいません");
  if (!PayAll(call, {{GEM, GEMS_TO_END_A_BOND}})) return call.Refuse("ジェムが足りません");
  std::erase_if(call.Player("UserUnitGrowthSync").EditList(),
                [&](const Value& bond) { return bond["base_user_unit_id"] == guest; });
  ShareGrowth(*call.Find("UserUnit", "user_unit_id", guest), nullptr);
  call.Send("UserUnitGrowthSync");
  SendIdols(call);
}

OPERATION(UnitPotential, levelUp) {
  auto* idol = call.Find("UserUnit", "user_unit_id", call.Number("user_unit_id"));
  const int level = int(call.Number("target_level"));
  auto* step =
      idol && level == idol->Get("potential_level").Or(0) + 1 ? PotentialStep(*idol, level) : nullptr;
  if (!step || idol->Get("rank").Or(0) < (*step)["need_rank"].Or(0))
    return call.Refuse("このレベルには開花できません");
  Costs costs;
  AddCosts(costs, *step, *idol);
  if (!PayAll(call, costs)) return call.Refuse("素材が足りません");
  (*idol)["potential_level"] = level;
  SendIdols(call);
}
OPERATION(UnitPotential, reset) {
  auto* idol = call.Find("UserUnit", "user_unit_id", call.Number("user_unit_id"));
  if (!idol || !PayAll(call, {{UnitPotentialConst::ItemIDReset, 1}}))
    return call.Refuse("リセットできません");
  Costs spent;
  for (int level = 1; level <= idol->Get("potential_level").Or(0); ++level)
    AddCosts(spent, *PotentialStep(*idol, level), *idol);
  for (auto& [item, amount] : spent) call.Give(item, amount);
  (*idol)["potential_level"] = 0;
  call.Send("UserItem");
  SendIdols(call);
}
