// Wearing, feeding, dismantling and raising accessories.
#include <set>

#include "Engine/Data/Json.h"
#include "Sample/Server/IdolStrength.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using AppConstData::Item::ItemId;
using Sample::Call;
using Sample::Content;
using Sample::GOLD;
using Row = Value::Map;

static constexpr auto OWNED = "UserUnitEquipment", DRAWS = "UserUnitEquipmentCampLotteryResult",
                      SETTING = "auto_disassemble", LEFT_EXP = "auto_disassemble_exp";
static constexpr int LOTTERY_CAMPS = 6;

static Row* Owned(Call& call, int64_t id) { return call.Find(OWNED, "user_equipment_id", id); }
static int Kind(const Row& accessory, const char* field) {
  return Content::Find("MstEquipment", "equipment_id", accessory.Get("equipment_id"))->Get(field).Or(0);
}
static int64_t Wearer(const Row& accessory) { return accessory.Get("equip_user_unit_id").Or(int64_t(0)); }

static bool Fits(Call& call, const Row& accessory, int64_t userUnitId) {
  auto* idol = call.Find("UserUnit", "user_unit_id", userUnitId);
  return idol && Content::Find("MstUnit", "unit_id", idol->Get("unit_id"))->Get("equip_type") ==
                     Kind(accessory, "equip_type");
}

static void TakeOff(Call& call, int64_t userUnitId, std::optional<int64_t> position) {
  for (auto& row : call.Player(OWNED).EditList())
    if (Wearer(row.AsMap()) == userUnitId && (!position || row["position_index"] == *position))
      row.EditMap()["equip_user_unit_id"] = 0;
  call.Send(OWNED);
}

static void PutOn(Call& call, int64_t id, int64_t userUnitId) {
  TakeOff(call, userUnitId, Kind(*Owned(call, id), "position_index"));
  (*Owned(call, id))["equip_user_unit_id"] = userUnitId;
  call.Send(OWNED);
}

// ---------------------------------------------------------------- wearing
OPERATION(UnitReinforce, equipEquipment) {
  auto* accessory = Owned(call, call.Number("user_equipment_id"));
  if (!accessory || !Fits(call, *accessory, call.Number("user_unit_id")))
    return call.Refuse("装着できません");
  PutOn(call, call.Number("user_equipment_id"), call.Number("user_unit_id"));
}
OPERATION(UnitReinforce, takeOffEquipment) {
  TakeOff(call, call.Number("user_unit_id"), call.Number("position_index"));
}
OPERATION(UnitReinforce, takeOffAllEquipments) { TakeOff(call, call.Number("user_unit_id"), {}); }

OPERATION(UnitReinforce, exchangeEquipment) {
  Row *a = Owned(call, call.Number("user_equipment_id_1")),
      *b = Owned(call, call.Number("user_equipment_id_2"));
  if (!a || !b || Kind(*a, "position_index") != Kind(*b, "position_index") ||
      Kind(*a, "equip_type") != Kind(*b, "equip_type"))
    return call.Refuse("交換できません");
  const int64_t first = Wearer(*a);
  (*a)["equip_user_unit_id"] = Wearer(*b);
  (*b)["equip_user_unit_id"] = first;
  call.Send(OWNED);
}

OPERATION(UnitReinforce, bulkEquip) {
  const int64_t idol = call.Number("user_unit_id");
  auto* unit = call.Find("UserUnit", "user_unit_id", idol);
  if (!unit) return call.Refuse("装着できません");
  const Value camp = Content::Find("MstUnit", "unit_id", unit->Get("unit_id"))->Get("camp_id");
  auto spare = call.Player(OWNED).AsList();
  std::erase_if(spare, [&](auto& row) {
    return (Wearer(row.AsMap()) && Wearer(row.AsMap()) != idol) || !Fits(call, row.AsMap(), idol);
  });
  SortBy(
      spare, [&](auto& row) { return Sample::AccessoryPower(row, camp); },
      [](auto& row) { return Wearer(row.AsMap()); });
  std::map<int, int64_t> best;  // by position: the best comes last
  for (auto& row : spare) best[Kind(row.AsMap(), "position_index")] = row["user_equipment_id"].Or(int64_t(0));
  for (auto [position, id] : best) PutOn(call, id, idol);
}

// ---------------------------------------------------------------- feeding and dismantling
static int64_t ExpOf(const Value& rank) {
  return Content::Find("MstExpEquipmentRank", "rank", rank)->Get("exp").Or(int64_t(0));
}
static std::set<int64_t> Materials(Call& call) {
  const auto ids = call.Numbers("material_user_equipment_id_list");
  return {ids.begin(), ids.end()};
}
// What the material accessories of the request are worth; none if one of them is worn or missing.
static std::optional<int64_t> MaterialExp(Call& call) {
  auto missing = Materials(call);
  if (missing.contains(call.Number("base_user_equipment_id"))) return {};
  int64_t exp = 0;
  for (auto& row : call.Player(OWNED).AsList()) {
    const Row& accessory = row.AsMap();
    if (!missing.erase(accessory.Get("user_equipment_id").Or(int64_t(0)))) continue;
    if (Wearer(accessory)) return {};
    exp += accessory.Get("exp").Or(0) + ExpOf(Kind(accessory, "rank"));
  }
  return missing.empty() ? std::optional(exp) : std::nullopt;
}

static void RemoveMaterials(Call& call) {
  const auto materials = Materials(call);
  std::erase_if(call.Player(OWNED).EditList(),
                [&](auto& row) { return materials.contains(row["user_equipment_id"].Or(int64_t(0))); });
}

static void Feed(Row& accessory, int64_t exp) {
  const int64_t total = accessory.Get("exp").Or(int64_t(0)) + exp;
  int64_t needed = 0;
  for (auto& step : Content::Table("MstEquipmentExp"))
    if (step["rank"] == Kind(accessory, "rank") && (needed += step["exp"].Or(0)) <= total)
      accessory["level"] = step["level"].Or(0) + 1;
  accessory["exp"] = std::min(total, needed);
}

OPERATION(UnitReinforce, acquireEquipmentExp) {
  const int64_t id = call.Number("base_user_equipment_id");
  const Value items = Json::Read(call.Text("exp_material_list"))["materialList"];
  auto exp = MaterialExp(call);
  if (!Owned(call, id) || !exp) return call.Refuse("この素材は使えません");
  for (auto& item : items.AsList()) {
    auto* worth = Content::Find("MstEquipmentExpMaterial", "item_id", item["item_id"]);
    const int64_t amount = item["amount"].Or(int64_t(0));
    if (!worth || !call.Pay(item["item_id"].Or(0), amount)) return call.Refuse("素材が足りません");
    *exp += amount * worth->Get("exp").Or(0);
  }
  if (!call.Pay(GOLD, *exp * EquipmentConst::NEED_GOLD_FOR_REINFORCEMENT_PER_EXP))
    return call.Refuse("コインが足りません");

  RemoveMaterials(call);
  Feed(*Owned(call, id), *exp);
  call.Send(OWNED);
}

// The items that make up this much experience; what is too little for one is left of it.
static Value::List TakeItems(int64_t& exp) {
  Value::List items;
  for (auto& item : SortedBy(Content::Table("MstEquipmentExpMaterial"),
                             Descending{[](auto& row) { return row["exp"].Or(0); }})) {
    const int each = item["exp"].Or(1);
    if (exp >= each) items.push_back(Sample::ItemGift(item["item_id"].Or(0), exp / each));
    exp %= each;
  }
  return items;
}

OPERATION(UnitReinforce, disassembleEquipment) {
  auto exp = MaterialExp(call);
  if (!exp) return call.Refuse("このアクセサリは分解できません");
  RemoveMaterials(call);
  Sample::Grant(call, TakeItems(*exp));
  call.Send(OWNED);
}

OPERATION(UnitReinforce, getEquipmentAutoDisassembleSetting) {
  call.reply["UserEquipmentAutoDisassembleSetting"] = call.Player(SETTING).AsMap();
}
OPERATION(UnitReinforce, saveEquipmentAutoDisassembleSetting) {
  call.Player(SETTING) = Row{{"rank_setting", call.Number("rank_setting")},
                             {"equip_type_setting", call.Number("equip_type_setting")}};
}
bool Sample::DismantleAtOnce(Call& call, int equipmentId, int64_t amount) {
  const Value setting = call.player.Get(SETTING);
  auto* kind = Content::Find("MstEquipment", "equipment_id", equipmentId);
  auto isChosen = [&](const char* flags, const char* field) {
    return setting[flags].Or(0) >> (kind->Get(field).Or(1) - 1) & 1;
  };
  if (!kind || !isChosen("rank_setting", "rank") || !isChosen("equip_type_setting", "equip_type"))
    return false;
  // One alone is worth less than an item, so the rest waits for the next ones.
  int64_t exp = call.player[LEFT_EXP].Or(int64_t(0)) + ExpOf(kind->Get("rank")) * amount;
  for (auto& item : TakeItems(exp)) Receive(call, item);
  call.player[LEFT_EXP] = exp;
  return true;
}

// ---------------------------------------------------------------- legendary accessories
OPERATION(UnitReinforce, rankUpLegendaryEquipment) {
  auto* accessory = Owned(call, call.Number("user_equipment_id"));
  auto* next = accessory ? Content::Find("MstLegendaryEquipmentRankUp", "base_equipment_id",
                                         accessory->Get("equipment_id"))
                         : nullptr;
  if (!next) return call.Refuse("ランクアップできません");
  for (auto& cost : Content::Table("MstLegendaryEquipmentRankUpMaterial"))
    if (cost["equip_type"] == Kind(*accessory, "equip_type") &&
        cost["base_rank"] == Kind(*accessory, "rank") &&
        !call.Pay(cost["item_id"].Or(0), cost["amount"].Or(0)))
      return call.Refuse("素材が足りません");
  (*accessory)["equipment_id"] = next->Get("convert_equipment_id");
  int64_t needed = 0;  // for the level, which stays
  for (auto& step : Content::Table("MstEquipmentExp"))
    if (step["rank"] == Kind(*accessory, "rank") && step["level"].Or(0) < accessory->Get("level").Or(0))
      needed += step["exp"].Or(0);
  (*accessory)["exp"] = std::max(needed, accessory->Get("exp").Or(int64_t(0)));
  call.Send(OWNED);
}

OPERATION(UnitReinforce, selectLegendaryEquipmentBonusCampAtRandom) {
  const int64_t id = call.Number("user_equipment_id");
  if (!Owned(call, id) || call.Find(DRAWS, "user_equipment_id", id) || !call.Pay(ItemId::ALTER_HAMMER, 1))
    return call.Refuse("抽選できません");
  const int camp = (Owned(call, id)->Get("camp").Or(0) + call.Random(LOTTERY_CAMPS - 1)) % LOTTERY_CAMPS + 1;
  call.Player(DRAWS).EditList().push_back(Row{{"user_equipment_id", id}, {"camp", camp}});
  call.Send(DRAWS);
}

OPERATION(UnitReinforce, determineLegendaryEquipmentBonusCamp) {
  const int64_t id = call.Number("user_equipment_id");
  auto* draw = call.Find(DRAWS, "user_equipment_id", id);
  if (!draw || !Owned(call, id)) return call.Refuse("抽選結果がありません");
  if (call.parameters.Get("is_overwrite").Or(false)) (*Owned(call, id))["camp"] = draw->Get("camp");
  std::erase_if(call.Player(DRAWS).EditList(), [id](auto& row) { return row["user_equipment_id"] == id; });
  call.Send({OWNED, DRAWS});
}

// ---------------------------------------------------------------- costumes
static void RaiseCostume(Call& call, bool isRelease) {
  auto* idol = call.Find("UserUnit", "user_unit_id", call.Number("user_unit_id"));
  if (!idol || idol->Get("is_exclusive_equip").Or(false) == isRelease) return call.Refuse();
  const int level = idol->Get("exclusive_equ_level").Or(0);
  const Value camp = Content::Find("MstUnit", "unit_id", idol->Get("unit_id"))->Get("camp_id");
  auto& costs = Content::Table("MstExclusiveEquipmentReinforceMaterial");
  auto cost =
      std::ranges::find_if(costs, [&](auto& row) { return row["camp_id"] == camp && row["level"] == level; });
  if (cost == costs.end() || !call.Pay((*cost)["item_id"].Or(0), (*cost)["amount"].Or(0)))
    return call.Refuse("素材が足りません");
  (*idol)["is_exclusive_equip"] = 1;
  (*idol)["exclusive_equ_level"] = isRelease ? 0 : level + 1;
  call.Send("UserUnit");
}
OPERATION(UnitReinforce, equipExclusiveEquipment) { RaiseCostume(call, true); }
OPERATION(UnitReinforce, levelUpExclusiveEquipment) { RaiseCostume(call, false); }
