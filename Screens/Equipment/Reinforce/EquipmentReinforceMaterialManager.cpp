/*
 * Holds what can be fed to one accessory and how much of each is chosen, and works out experience,
 * gold and level from that. Init must run first: it builds and sorts the list, and that order
 * decides what the bulk choices use up first. Changes to the use amounts are followed by
 * OnValueChanged, while the sums are computed afresh on each call.
 */
#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterialManager.h"

#include "Engine/Data/Find.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using Manager = EquipmentReinforceMaterialManager;

void Manager::Init(int64_t baseUserEquipmentId, bool addExpItem) {
  auto& accessories = UserData::Inst().USER_UNIT_EQUIPMENT_LIST;
  const auto base = accessories.Find(baseUserEquipmentId);
  _baseRank = base ? base->Rank() : 0;
  _baseExp = base ? base->exp : 0;

  _materials.clear();
  if (addExpItem)
    for (auto& item : MasterData::Inst().MASTER_EQUIPMENT_EXP_MATERIAL_LIST)
      if (Material material(item, int(_materials.size())); material.PossessAmount() >= 1)
        _materials.push_back(material);
  for (auto& accessory : accessories)
    if (accessory->equip_user_unit_id == 0 && accessory != base) AddEquipment(*accessory);
  // A groupId is the place at insertion, so after sorting it is no longer an index; look entries
  // up with Find.
  SortBy(_materials, &Material::SortKey);
}

void Manager::AddEquipment(const UserUnitEquipment& accessory) {
  auto group =
      std::ranges::find_if(_materials, [&](auto& material) { return material.IsSameGroup(accessory); });
  if (group != _materials.end())
    group->Add(accessory);
  else
    _materials.emplace_back(accessory, int(_materials.size()));
}

const Manager::Material* Manager::Find(int groupId) const {
  return FindBy(_materials, &Material::groupId, groupId);
}

// ---------------------------------------------------------------- sums
int64_t Manager::AddExpSum() const {
  int64_t sum = 0;
  for (auto& material : _materials) sum += material.UseAmount() * material.UnitExp();
  return sum;
}

int64_t Manager::NeedGoldSumAmount() const {
  return AddExpSum() * EquipmentConst::NEED_GOLD_FOR_REINFORCEMENT_PER_EXP;
}

int64_t Manager::GetAcquirableExperienceByUsingAllMaterials(bool canAutoSelectLegendaryEquipment) const {
  int64_t sum = 0;
  for (auto& material : _materials)
    if (canAutoSelectLegendaryEquipment || !material.IsLegendary())
      sum += material.PossessAmount() * material.UnitExp();
  return sum;
}

// A negative result means the choice overshoots the maximum. With 1000 needed in all, 300 in the
// base and 200 chosen, 500 remain.
int64_t Manager::ExpToMax() const {
  return MstEquipmentExp::GetCumulateNeedExpToReachSpecificLevel(_baseRank,
                                                                 MstEquipmentExp::GetMaxLevel(_baseRank)) -
         _baseExp - AddExpSum();
}

int Manager::ReachedLevel() const { return GetEquipmentLevelByExp(_baseRank, _baseExp + AddExpSum()); }

bool Manager::UsesLegendary() const {
  return std::ranges::any_of(
      _materials, [](auto& material) { return material.UseAmount() > 0 && material.IsLegendary(); });
}

UserEquipmentManager::Ids Manager::UsedEquipmentIds() const {
  UserEquipmentManager::Ids ids;
  for (auto& material : _materials)
    std::ranges::copy(material.GetUseUserEquipmentIdListByReinforcement(), std::back_inserter(ids));
  return ids;
}

UserEquipmentManager::ExpMaterialList Manager::UsedItems() const {
  UserEquipmentManager::ExpMaterialList items;
  for (auto& material : _materials)
    if (!material.IsEquipment()) items.push_back({material.itemId, material.UseAmount()});
  return items;
}

// ---------------------------------------------------------------- choosing
bool Manager::Step(int groupId, int by) {
  auto material = std::ranges::find(_materials, groupId, &Material::groupId);
  if (material == _materials.end()) return false;
  const int64_t before = material->UseAmount();
  material->SetUseAmount(before + by);
  // The clamp in SetUseAmount may swallow the step: 3 of 3 plus one stays 3, so OnValueChanged is
  // not called and the caller learns that nothing changed.
  if (material->UseAmount() == before) return false;
  OnValueChanged();
  return true;
}

// Chooses more of them, in their order, until they give that much more.
void Manager::Cover(const std::vector<Material*>& materials, int64_t exp) {
  for (auto* material : materials) {
    const int64_t each = material->UnitExp(), before = material->UseAmount();
    // Skips the rest once enough is chosen, and keeps the division below from meeting a zero.
    if (exp < 1 || each < 1) continue;
    // Rounds up, then counts only what the clamp let through. For 250 missing at 100 each with 1
    // of 3 chosen, it asks for 1 + 3 = 4, gets 3, and passes 250 - 200 = 50 on to the next.
    material->SetUseAmount(before + (exp + each - 1) / each);
    exp -= (material->UseAmount() - before) * each;
  }
}

// Both ends are included, and experience items are left out. The pointers lead into _materials and
// keep its order, lowest rank first.
std::vector<Manager::Material*> Manager::Band(int minRank, int maxRank) {
  std::vector<Material*> band;
  for (auto& material : _materials)
    if (material.IsEquipment() && material.rank >= minRank && material.rank <= maxRank)
      band.push_back(&material);
  return band;
}

void Manager::BulkSelect(int64_t needExp, bool canAutoSelectLegendaryEquipment) {
  // needExp is the total to be chosen, so what is already chosen is kept and only the gap is
  // filled.
  const int64_t missing = needExp - AddExpSum();
  if (missing < 1) return;
  std::vector<Material*> usable;
  for (auto& material : _materials)
    if (canAutoSelectLegendaryEquipment || !material.IsLegendary()) usable.push_back(&material);
  Cover(usable, missing);
  OnValueChanged();
}

void Manager::BulkSelectToNextLevel() {
  // ReachedLevel counts the current choice, so the target is one level above what is already
  // chosen, up to the maximum. If the target takes 300 and the base has 120, needExp is 180.
  const int target = std::min(ReachedLevel() + 1, MstEquipmentExp::GetMaxLevel(_baseRank));
  const int64_t needExp =
      MstEquipmentExp::GetCumulateNeedExpToReachSpecificLevel(_baseRank, target) - _baseExp;
  const int64_t gold = UserItemManager::GetAmount(AppConstData::Item::ItemId::GOLD, true);
  if (AddExpSum() < GetAcquirableExperienceByUsingAllMaterials(true) &&
      gold >= needExp * EquipmentConst::NEED_GOLD_FOR_REINFORCEMENT_PER_EXP)
    BulkSelect(needExp, true);
}

void Manager::BulkSelectEquipmentByRank(int minRank, int maxRank) {
  for (auto* material : Band(minRank, maxRank)) material->SetUseAmount(material->PossessAmount());
  OnValueChanged();
}

void Manager::BulkSelectEquipmentByRankWithLimit(int minRank, int maxRank) {
  const auto band = Band(minRank, maxRank);
  // Cleared first, because ExpToMax subtracts the current choice: with 400 of the band still
  // chosen it would give 600 instead of 1000.
  for (auto* material : band) material->SetUseAmount(0);
  Cover(band, ExpToMax());
  OnValueChanged();
}

void Manager::BulkUnselectEquipmentByRank(int minRank, int maxRank) {
  for (auto* material : Band(minRank, maxRank)) material->SetUseAmount(0);
  OnValueChanged();
}

void Manager::ResetUseAmount() {
  for (auto& material : _materials) material.SetUseAmount(0);
  OnValueChanged();
}

// ---------------------------------------------------------------- experience
int Manager::GetEquipmentLevelByExp(int rank, int64_t exp) {
  // Pays for each level in turn: with steps of 100, 200 and 300, 350 leaves 250, then 50, which
  // cannot pay 300, so the level is 2. A missing row ends the climb.
  int level = 0;
  for (; exp > 0; ++level) {
    const MstEquipmentExp* step = MasterData::Inst().GetMstEquipmentExp(rank, level);
    if (!step || exp < step->exp) break;
    exp -= step->exp;
  }
  return level;
}

// Takes the most valuable items first: with worths of 1000, 100 and 10, 2345 gives 2, 3 and 4 of
// them, and the last 5 is dropped. The result is then put in order of id.
std::vector<GiftData> Manager::GetMaterialFromExp(int64_t exp) {
  auto& table = MasterData::Inst().MASTER_EQUIPMENT_EXP_MATERIAL_LIST;
  std::vector<GiftData> items;
  for (auto& item :
       SortedBy(std::vector(table.begin(), table.end()), Descending{&MstEquipmentExpMaterial::exp})) {
    if (item.exp < 1 || exp < item.exp) continue;
    items.emplace_back(GiftData::GiftType::ITEM, item.item_id, exp / item.exp);
    exp %= item.exp;
  }
  return SortedBy(std::move(items), &GiftData::ID);
}
