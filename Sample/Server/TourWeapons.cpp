// The weapon cores of the tour and their materials. There are six kinds of material on each of five levels;
// one above the first is made of two of its own kind and one of the next, from the level below.
#include "Sample/Server/TourMap.h"
#include "Sample/Server/TourProgress.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Tour;
using ConstLegion::WEAPON_CORE_LEVEL_MAX;
using ConstLegion::WEAPON_SLOT_COUNT;

namespace {
constexpr int JOB_COUNT = 5, KIND_COUNT = 6, MOST_YIELDS = 4, VETERAN_ENERGY = 2600,
              SKILL_UNLOCK_LEVELS[] = {2, 3, 5};

// ---------------------------------------------------------------- the tables
int MaterialId(int level, int kind) { return level * 100 + kind % KIND_COUNT + 1; }
int MaterialOfSlot(int job, int level, int slot) { return MaterialId(level, job + slot - 2); }

Row MakeMaterial(const Value& tier, int kindIndex) {
  const Value& kind = Content::Table("TourMaterialKind")[kindIndex];
  const int level = tier["level"].Or(1);
  Row row{{"weapon_material_id", MaterialId(level, kindIndex)},
          {"name", tier["prefix"].ToText() + kind["name"].ToText()},
          {"icon_id", (level - 1) * KIND_COUNT + kindIndex + 1},
          {"level", level},
          {"energy_amount", tier["energy_amount"]},
          {"sell_energy", tier["sell_energy"]},
          {"description", kind["description"]}};
  for (auto* stat : {"hp", "atk", "def", "hp_rate", "atk_rate", "def_rate"})
    row[stat] = kind[stat].Or(0) * level;
  if (level > 1) {
    row["material_1"] = row["material_2"] = MaterialId(level - 1, kindIndex);
    row["material_3"] = MaterialId(level - 1, kindIndex + 1);
  }
  return row;
}
const Map<int, Value>& Materials() {
  static const auto all = [] {
    Map<int, Value> materials;
    for (auto& tier : Content::Table("TourMaterialLevel"))
      for (int kind = 0; kind < KIND_COUNT; ++kind)
        materials.Add(MaterialId(tier["level"].Or(1), kind), MakeMaterial(tier, kind));
    return materials;
  }();
  return all;
}
Value::List LevelRows() {
  Value::List rows;
  for (int job = 1; job <= JOB_COUNT; ++job)
    for (int level = 1; level <= WEAPON_CORE_LEVEL_MAX; ++level) {
      Row row{{"job_id", job}, {"level", level}};
      for (int slot = 1; slot <= WEAPON_SLOT_COUNT; ++slot)
        row[Format("weapon_{0}", slot)] = MaterialOfSlot(job, level, slot);
      rows.push_back(row);
    }
  return rows;
}

// ---------------------------------------------------------------- the player's
Row& Stock(Call& call) { return Progress(call)["materials"].EditMap(); }
int64_t Owned(const Row& stock, int id) { return stock.Get(std::to_string(id)).Or(int64_t(0)); }
void Add(Row& stock, int id, int64_t amount) { stock.Set(std::to_string(id), Owned(stock, id) + amount); }

Row& KeptCore(Call& call, int job) {
  auto& core = Progress(call)[Format("core{0}", job)];
  if (core.IsNil()) core = Row{{"job_id", job}, {"level", 1}};
  return core.EditMap();
}
std::string SetKey(int slot) { return Format("is_set_{0}", slot); }
Value DescribeCore(Call& call, int job) {
  Row core = KeptCore(call, job);
  const int level = core["level"].Or(1);
  bool isFull = true;
  for (int slot = 1; slot <= WEAPON_SLOT_COUNT; ++slot) {
    const bool isSet = core.Contains(SetKey(slot));
    isFull &= isSet;
    core[Format("can_set_slot_{0}", slot)] =
        !isSet && Owned(Stock(call), MaterialOfSlot(job, level, slot)) > 0;
  }
  core["can_level_up"] = isFull && level < ClassOf(call).Get("weapon_level").Or(0);
  for (int skill = 1; int unlock : SKILL_UNLOCK_LEVELS)
    core[Format("skill_unlock_level_{0}", skill++)] = unlock;
  return core;
}
bool HasNews(const Value& core) {
  return std::ranges::any_of(
      core.AsMap(), [](auto& field) { return field.first.starts_with("can_") && field.second == true; });
}

// Takes the ingredients from the stock, crafting those that are missing. Gives the energy of it all.
int64_t Craft(Row& stock, int id) {
  const Value& material = Materials().At(id);
  int64_t energy = material["energy_amount"].Or(0);
  for (auto* key : {"material_1", "material_2", "material_3"}) {
    const int ingredient = material[key].Or(0);
    if (Owned(stock, ingredient) > 0)
      Add(stock, ingredient, -1);
    else if (ingredient > 0)
      energy += Craft(stock, ingredient);
  }
  return energy;
}

// Each fails the request when it gives 0.
int AskedJob(Call& call) {
  if (!AdmitToMap(call)) return 0;
  const int64_t job = call.Number("job_id");
  if (job >= 1 && job <= JOB_COUNT) return int(job);
  call.Refuse();
  return 0;
}
int AskedMaterial(Call& call) {
  const int job = AskedJob(call);
  if (!job) return 0;
  const int64_t slot = call.Number("slot_id");
  if (slot >= 1 && slot <= WEAPON_SLOT_COUNT && !KeptCore(call, job).Contains(SetKey(int(slot))))
    return MaterialOfSlot(job, KeptCore(call, job)["level"].Or(1), int(slot));
  call.Refuse("この枠には装備できません");
  return 0;
}

REGISTER Part(START, [](Call& call) {
  if (!IsVeteran(call)) return Add(Stock(call), MaterialId(1, 0), 1);
  AddEnergy(call, VETERAN_ENERGY);
  for (auto& row : Content::Table("TourVeteranMaterial"))
    Add(Stock(call), row["id"].Or(0), row["amount"].Or(0));
  for (auto& row : Content::Table("TourVeteranCore"))
    for (int slot = 1; slot <= row["set_count"].Or(0); ++slot)
      KeptCore(call, row["job_id"].Or(0))[SetKey(slot)] = 1;
});
REGISTER Part(INDEX, [](Call& call) {
  call.reply["MstLegionWeaponMaterial"] = Materials().Values();
  call.reply["MstLegionWeaponCore"] = Content::Table("MstLegionWeaponCore");
  call.reply["MstLegionWeaponCoreStatus"] = LevelRows();
  call.reply["MaxWeaponCoreLevel"] = WEAPON_CORE_LEVEL_MAX;
});
REGISTER Part(STATUS, [](Call& call) {
  Value::List stock;
  for (auto& [id, amount] : Stock(call))
    stock.push_back(Row{{"weapon_material_id", std::stoi(id)}, {"amount", amount}});
  const auto cores = Cores(call);
  call.reply["UserLegionWeaponMaterial"] = stock;
  call.reply["UserLegionWeaponCore"] = cores;
  call.reply["IsWeaponBadgeActive"] = std::ranges::any_of(cores, HasNews);
});
}  // namespace

Value::List Tour::Cores(Call& call) {
  Value::List cores;
  for (int job = 1; job <= JOB_COUNT; ++job) cores.push_back(DescribeCore(call, job));
  return cores;
}

// Of the levels that are behind it all materials count, of the present one those that are set.
Row Tour::CoreStatus(Call& call, int job) {
  const Row& core = KeptCore(call, job);
  const int reached = core.Get("level").Or(1);
  Row sum;
  for (int level = 1; level <= reached; ++level)
    for (int slot = 1; slot <= WEAPON_SLOT_COUNT; ++slot)
      if (level < reached || core.Contains(SetKey(slot)))
        for (auto* stat : {"hp", "atk", "def", "hp_rate", "atk_rate", "def_rate"})
          sum[stat] = sum[stat].Or(0) + Materials().At(MaterialOfSlot(job, level, slot))[stat].Or(0);
  return sum;
}
int Tour::CoreSkills(Call& call, int job) {
  const int level = KeptCore(call, job).Get("level").Or(1);
  return int(std::ranges::count_if(SKILL_UNLOCK_LEVELS, [level](int unlock) { return unlock <= level; }));
}

// A venue yields a material of its level in every period, and keeps a few of them.
OPERATION(Legion, acquireWeaponMaterial) {
  if (!AdmitToMap(call)) return;
  Map<int, Value::List> yields;  // by object
  for (Row* venue : OwnVenues(call)) {
    const Value object = *ObjectAt(venue->At("x").Or(0), venue->At("y").Or(0));
    const int period = object["yield_item_time"].Or(0), level = object["yield_item_level"].Or(1);
    const TimeSpan passed = call.now - venue->At("get_weapon_time").Or(call.now);
    const int seconds = int(passed.TotalSeconds()) + venue->Get("begun_seconds").Or(0);
    const int count = period > 0 ? std::min(seconds / period, MOST_YIELDS) : 0;
    if (count > 0) {
      venue->Set("get_weapon_time", call.Time());
      venue->Set("begun_seconds", count < MOST_YIELDS ? seconds % period : 0);  // of the next one
    }
    for (int i = 0; i < count; ++i)
      yields[object["object_id"].Or(0)].push_back(MaterialId(level, call.Random(KIND_COUNT)));
  }
  for (auto& [objectId, ids] : yields) {
    for (auto& id : ids) Add(Stock(call), id.Or(0), 1);
    call.reply["UserGetLegionWeapon"].EditList().push_back(
        Row{{"objectId", objectId}, {"weaponIdArray", ids}});
  }
  SendStatus(call);
}
OPERATION(Legion, setWeaponMaterial) {
  const int id = AskedMaterial(call);
  if (!id) return;
  if (Owned(Stock(call), id) < 1) return call.Refuse("夢のかけらが足りません");
  Add(Stock(call), id, -1);
  KeptCore(call, int(call.Number("job_id")))[SetKey(int(call.Number("slot_id")))] = 1;
  SendStatus(call);
}
OPERATION(Legion, createWeaponMaterial) {
  const int id = AskedMaterial(call);
  if (!id) return;
  Row stock = Stock(call);
  const int64_t energy = Craft(stock, id);
  if (energy > Standing(call)["energy"].Or(int64_t(0))) return call.Refuse("ドリームファンドが足りません");
  Add(stock, id, 1);
  Stock(call) = std::move(stock);
  AddEnergy(call, -energy);
  call.reply["CreateWeapon"] = Materials().At(id);
  SendStatus(call);
}
OPERATION(Legion, levelUpWeaponCore) {
  const int job = AskedJob(call);
  if (!job) return;
  const Value core = DescribeCore(call, job);
  if (core["can_level_up"] != true) return call.Refuse("レベルアップできません");
  KeptCore(call, job) = {{"job_id", job}, {"level", core["level"].Or(1) + 1}};
  SendStatus(call);
}
OPERATION(Legion, sellWeaponMaterial) {
  if (!AdmitToMap(call)) return;
  const int id = int(call.Number("weapon_material_id"));
  const int64_t amount = call.Number("amount");
  if (amount < 1 || amount > Owned(Stock(call), id)) return call.Refuse("夢のかけらが足りません");
  const int64_t energy = amount * Materials().At(id)["sell_energy"].Or(0);
  Add(Stock(call), id, -amount);
  AddEnergy(call, energy);
  call.reply["RewardList"] = Value::List{
      Row{{"gift_type", int(GiftData::GiftType::DREAM_TOUR_ENERGY)}, {"gift_id", 0}, {"amount", energy}}};
  SendStatus(call);
}
