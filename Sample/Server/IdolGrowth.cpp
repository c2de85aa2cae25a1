// Idols grow beyond levels: by ranks, by bonds, and by their potential.
#include "Sample/Server/Idols.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Team.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;
using namespace Sample;
using Row = Content::Map;

namespace {
constexpr int GEMS_TO_END_A_BOND = 100;
constexpr auto BONDS = "UserUnitGrowthSync", RENTALS = "UserSampleUnitStatus", LENT = "UserSampleUnitList",
               PARTNER = "link_user_unit_id";

const Row& MasterOf(const Row& idol) { return *Content::Find("MstUnit", "unit_id", idol.Get("unit_id")); }
int CampOf(const Value& unitId) {
  auto* unit = Content::Find("MstUnit", "unit_id", unitId);
  return unit ? unit->Get("camp_id").Or(0) : 0;
}

// A partner whose rank was reset may stand below the guest's first one, for which the guest has no figures.
int SharedRank(const Row& guest, const Row* partner) {
  const int first = FirstRankOf(guest.Get("unit_id").Or(0));
  return partner ? std::max(partner->Get("rank").Or(0), first) : first;
}
void ShareGrowth(Row& guest, const Row* partner) {
  guest["ref_rank"] = partner ? SharedRank(guest, partner) : 0;
  guest["ref_level"] = partner ? Fighter::LevelOf(*partner) : 0;
  guest["potential_level"] = partner ? partner->Get("potential_level").Or(0) : 0;
}

// Who is lent has no figures of her own: without a partner she is as a new one.
void ShareWithLent(Row& guest, const Row* partner) {
  guest["rank"] = SharedRank(guest, partner);
  guest["level"] = partner ? Fighter::LevelOf(*partner) : 1;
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

// Older worlds hold bonds of idols who are no guests. Their own potential is overwritten, and nothing tells
// how far it had come: they get all that their rank allows.
void EndBondsOfOthers(Call& call) {
  std::erase_if(call.Player(BONDS).EditList(), [&](const Value& bond) {
    auto* idol = call.Find("UserUnit", "user_unit_id", bond["base_user_unit_id"]);
    if (!idol || IsGuest(idol->Get("unit_id").Or(0))) return false;
    ShareGrowth(*idol, nullptr);
    for (auto& step : Content::Table("MstUnitPotential"))
      if (step["job"] == MasterOf(*idol).Get("job") && step["need_rank"].Or(0) <= idol->Get("rank").Or(0))
        (*idol)["potential_level"] = step["potential_level"];
    return true;
  });
}

bool IsOnTrial(const Call& call) {
  return call.Number("base_user_unit_ref_type") == int(AppConstData::Unit::UnitRefType::SAMPLE_UNIT);
}
// The guest whom a call names. One on trial has a number of her own.
Row* GuestOf(Call& call) {
  const Value id = call.Number("base_user_unit_ref_id");
  auto* guest =
      IsOnTrial(call) ? call.Find(LENT, "event_unit_id", id) : call.Find("UserUnit", "user_unit_id", id);
  return guest && IsGuest(guest->Get("unit_id").Or(0)) ? guest : nullptr;
}
// The row that names her partner; none while she has none.
Row* BondOf(Call& call) {
  const Value id = call.Number("base_user_unit_ref_id");
  if (!IsOnTrial(call)) return call.Find(BONDS, "base_user_unit_id", id);
  auto* rental = call.Find(RENTALS, "event_unit_id", id);
  return rental && rental->Contains(PARTNER) ? rental : nullptr;
}
}  // namespace

bool Sample::PayAll(Call& call, const Costs& costs) {
  if (std::ranges::any_of(costs, [&](auto& cost) { return call.Amount(cost.first) < cost.second; }))
    return false;
  for (auto& [item, amount] : costs) call.Pay(item, amount);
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
  for (auto crystal : crystals)
    call.Player(SPENT_CRYSTALS)
        .EditList()
        .push_back(Row{{"user_unit_id", userUnitId}, {"rank", rank - 1}, {"item_id", crystal}});
  call.Send("UserUnitStatus");
  SendIdols(call);
}

// Nothing tells any more whose crystals of her label an idol took: they count as those that come cheapest.
static Value FellowOf(const Value& unitId) {
  const Value* fellow = nullptr;
  for (auto& unit : Content::Table("MstUnit"))
    if (unit["camp_id"] == CampOf(unitId) && unit["unit_id"] != unitId &&
        (!fellow || unit["grade"].Or(0) < (*fellow)["grade"].Or(0)))
      fellow = &unit;
  return fellow ? (*fellow)["unit_id"] : unitId;
}
void Sample::BeginAccountOfCrystals(Call& call) {
  if (call.player.Contains(SPENT_CRYSTALS)) return;
  Content::List spent;
  for (auto& idol : call.Player("UserUnit").AsList()) {
    const Value& unitId = idol["unit_id"];
    // The ranks that a seasoned player began with have cost her nothing.
    auto* begun = IsSeasoned(call.player) ? Content::Find("SeasonedIdol", "unit_id", unitId) : nullptr;
    const int first = begun ? begun->Get("rank").Or(0) : FirstRankOf(unitId.Or(0));
    for (auto& step : Content::Table("MstUnitRankUpMaterial"))
      if (const int rank = step["base_rank"].Or(0);
          step["camp_id"] == CampOf(unitId) && rank >= first && rank < idol["rank"].Or(0)) {
        const Value owner = step["is_same"].Or(0) ? unitId : FellowOf(unitId);
        spent.push_back(Row{{"user_unit_id", idol["user_unit_id"]},
                            {"rank", rank},
                            {"item_id", CrystalOf(owner.Or(0), step["material_rank"].Or(0))}});
      }
  }
  call.player[SPENT_CRYSTALS] = std::move(spent);
}

void Sample::SendIdols(Call& call) {
  EndBondsOfOthers(call);
  ShareCommonLevel(call);
  for (auto& bond : Value(call.Player(BONDS)).AsList())
    if (auto* guest = call.Find("UserUnit", "user_unit_id", bond["base_user_unit_id"]))
      ShareGrowth(*guest, call.Find("UserUnit", "user_unit_id", bond[PARTNER]));
  for (auto& rental : Content::List(call.Player(RENTALS).EditList()))
    if (auto* partner = call.Find("UserUnit", "user_unit_id", rental[PARTNER]))
      ShareWithLent(*call.Find(LENT, "event_unit_id", rental["event_unit_id"]), partner);
  ListForPosters(call);
  UpdateTrustPoints(call);
  call.Send({"UserUnit", "UserCharacter", BONDS, RENTALS, LENT});
}

OPERATION(UnitReinforce, rankUp) {
  RankUp(call, call.Number("user_unit_id"), call.Numbers("material_item_list"));
}
OPERATION(UnitReinforce, tutorialRankUp) { UnitReinforce_rankUp(call); }

OPERATION(UnitGrowthSync, setGrowthSync) {
  const int64_t guest = call.Number("base_user_unit_ref_id"), partner = call.Number(PARTNER);
  if (!GuestOf(call) || BondOf(call) || !call.Find("UserUnit", "user_unit_id", partner) ||
      call.Find(BONDS, PARTNER, partner) || call.Find(RENTALS, PARTNER, partner))
    return call.Refuse("このアイドルとは絆を結べません");
  if (IsOnTrial(call))
    (*call.Find(RENTALS, "event_unit_id", guest))[PARTNER] = partner;
  else
    call.Player(BONDS).EditList().push_back(Row{{"base_user_unit_id", guest}, {PARTNER, partner}});
  SendIdols(call);
}
OPERATION(UnitGrowthSync, unsetGrowthSyncUsingGem) {
  if (!GuestOf(call) || !BondOf(call)) return call.Refuse("絆を結んでいません");
  if (!PayAll(call, {{GEM, GEMS_TO_END_A_BOND}})) return call.Refuse("ジェムが足りません");
  if (IsOnTrial(call)) {
    BondOf(call)->Remove(PARTNER);
    ShareWithLent(*GuestOf(call), nullptr);
  } else {
    std::erase_if(call.Player(BONDS).EditList(), [&](const Value& bond) {
      return bond["base_user_unit_id"] == call.Number("base_user_unit_ref_id");
    });
    ShareGrowth(*GuestOf(call), nullptr);
  }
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
  SendIdols(call);
}
