// The tour's rules for weapons and idols.
#include "Screens/Legion/LegionStore.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;

// ---------------------------------------------------------------- weapons
// Stock is handed out depth first; what is not in it is crafted, too. `path` holds the materials under way.
static void CalculateNeedMaterialListInternal(const LegionStore& store, int id, std::vector<int>& path,
                                              LegionWeaponNeedMaterial& need) {
  auto* material = store.MstLegionWeaponMaterialDict.Find(id);
  // A material already on the path would need itself, so it ends here without cost, as does an
  // unknown id.
  if (!material || std::ranges::count(path, id)) return;
  need.useEnergy += material->energy_amount;
  path.push_back(id);
  for (int ingredient : material->GetNeedMaterialList()) {
    // The tally is shared by the whole recursion, so one piece of stock is not promised twice:
    // with one in stock and two needed, the first is taken and the second crafted.
    if (need.useMaterialDict.Get(ingredient) < store.UserLegionWeaponMaterialDict.Get(ingredient).amount)
      ++need.useMaterialDict[ingredient];
    else
      CalculateNeedMaterialListInternal(store, ingredient, path, need);
  }
  // Leaving the path lets another branch craft the same material again.
  path.pop_back();
}
// The wanted weapon itself is costed as crafted even when some are in stock; only its ingredients
// draw on stock. canCreate comes last, as it judges the finished tally.
LegionWeaponNeedMaterial LegionStore::GetNeedMaterialList(int weaponMaterialId) const {
  LegionWeaponNeedMaterial need{.mstWeaponMaterial = MstLegionWeaponMaterialDict.Find(weaponMaterialId)};
  std::vector<int> path;
  CalculateNeedMaterialListInternal(*this, weaponMaterialId, path, need);
  need.canCreate = CanCreateWeaponMaterial(need);
  return need;
}
bool LegionStore::CanCreateWeaponMaterial(const LegionWeaponNeedMaterial& need) const {
  // Energy equal to the cost is enough.
  if (!need.mstWeaponMaterial || !UserLegionStatus || UserLegionStatus->energy < need.useEnergy) return false;
  return std::ranges::all_of(need.useMaterialDict, [this](auto& used) {
    return MstLegionWeaponMaterialDict.Contains(used.first) &&
           UserLegionWeaponMaterialDict.Get(used.first).amount >= used.second;
  });
}
bool LegionStore::CanCreate(const MstLegionWeaponMaterial& material) const {
  return GetNeedMaterialList(material.weapon_material_id).canCreate;
}

LegionStore::WeaponCore LegionStore::GetCurrentWeaponCore(Job job) const {
  WeaponCore core{UserLegionWeaponCoreDict.Find(job),
                  MstLegionWeaponCoreList.Find(&MstLegionWeaponCore::job_id, job)};
  // The status row is looked up by the level of the player's core, so without a core there is none
  // to find.
  if (core.user)
    core.status = MstLegionWeaponCoreStatusList.Find(&MstLegionWeaponCoreStatus::job_id, job,
                                                     &MstLegionWeaponCoreStatus::level, core.user->level);
  return core;
}
Status LegionStore::GetWeaponCoreStatus(Job job) const {
  auto* core = UserLegionWeaponCoreDict.Find(job);
  return core ? core->GetStatus() : Status{};
}
int64_t LegionStore::GetCoreTotalPower(Job job) const {
  auto& player = UserData::Inst();
  // Rates are in ten-thousandths: 2000 at a rate of 1500 gives 300. The product is formed in 64
  // bits before it becomes a float.
  auto share = [](int64_t base, int rate) { return float(base * rate) / 10000; };
  Status core = GetWeaponCoreStatus(job);
  auto hp = double(core.hp), atk = double(core.atk), def = double(core.def);
  // A slot counts only when its idol is found and has the job asked for.
  for (auto& slot : UserLegionSlotList) {
    auto idol = player.GetUserUnitById(slot.user_unit_id);
    if (!idol || Job(idol->MstUnit()->job) != job) continue;
    auto base =
        Status::GetBaseStatus(idol->unit_id, idol->rank, idol->level, player.USER_LEVEL_SYNC_STATUS->step);
    hp += share(base.hp, core.base_hp_rate);
    atk += share(base.atk, core.base_atk_rate);
    def += share(base.def, core.base_def_rate);
  }
  // Cut once after adding, so shares of 0.6 and 0.6 add 1 and not 0.
  core.hp = TowardZero<int64_t>(hp);
  core.atk = TowardZero<int64_t>(atk);
  core.def = TowardZero<int64_t>(def);
  return core.TotalPower();
}

// ---------------------------------------------------------------- idols
int LegionStore::GetUnitLevel() const {
  if (TutorialData.IsInTutorialProgress() && TutorialUnitLevel > 0) return TutorialUnitLevel;
  auto& sync = *UserData::Inst().USER_LEVEL_SYNC_STATUS;
  // Each full ten levels add one: 409 adds 40. Until reinforcement is unlocked, the lowest base
  // idol counts instead of the shared level.
  return ConstLegion::MIN_UNIT_LEVEL +
         (sync.IsUnlockReinforce() ? sync.level : GetBaseUserUnitMinLevel()) / 10;
}
int LegionStore::GetBaseUserUnitMinLevel() {
  // Idols that are not found are ignored. The optional keeps "none found", which gives 0, apart
  // from a real lowest level.
  std::optional<int> lowest;
  for (int64_t id : UserData::Inst().LEVEL_SYNC_BASE_USER_UNIT_ID_LIST)
    if (auto idol = UserData::Inst().GetUserUnitById(id))
      lowest = std::min(lowest.value_or(idol->level), idol->level);
  return lowest.value_or(0);
}
bool LegionStore::IsLegionUsableUnit(const UserUnit& userUnit) {
  using namespace AppConstData::Unit;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(userUnit.unit_id);
  return unit && Grade(unit->grade) == Grade::Grade3 && Rank(userUnit.ReferenceRank()) >= Rank::ELITE_PLUS;
}
std::vector<int64_t> LegionStore::GetCurrentSlotUserUnitIDs() const {
  std::vector<int64_t> ids;
  // A slot without an idol stays in the list with its id of 0, so positions match the slots.
  for (auto& slot : UserLegionSlotList) ids.push_back(slot.user_unit_id);
  return ids;
}
// Falls back to the nearest lower level: with 10 giving 5 and 20 giving 7, level 15 gives 5, level
// 25 gives 7, and level 5 gives 0.
int LegionStore::GetPlacementUnitRankByObjectLevel(int objectLevel) const {
  if (auto* rank = PlacementUnitRankByObjectLevel.Find(objectLevel)) return *rank;
  int nearest = 0;
  for (auto& [level, rank] : PlacementUnitRankByObjectLevel)
    if (level < objectLevel) nearest = std::max(nearest, level);
  return nearest > 0 ? PlacementUnitRankByObjectLevel.At(nearest) : 0;
}
