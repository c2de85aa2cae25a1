#include "Screens/Unit/LessonRoom/BulkRankUpPicker.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using AppConstData::Unit::Camp;
using AppConstData::Unit::Rank;
using Crystals = UtilRankUp::Crystals;

static constexpr int GRADE_SR = 2;

// Takes what the rank-up needs out of `free`. Nothing is taken when that is not all there.
static std::optional<std::vector<int>> TakeMaterials(Crystals& free, int unitId, int camp, int rank) {
  const auto recipe = UtilRankUp::GetRecipe(camp, rank);
  const int own = UtilRankUp::GetRankUpItemId(unitId, recipe.materialRank);
  auto fits = [&](int item) {
    return recipe.isSame
               ? item == own
               : UtilRankUp::ItemUnitRank(item) == recipe.materialRank && UtilRankUp::ItemCamp(item) == camp;
  };
  Crystals rest = free;
  std::vector<int> materials;
  for (auto& [item, amount] : rest)
    for (; amount > 0 && int(materials.size()) < recipe.count && fits(item); --amount)
      materials.push_back(item);
  if (recipe.count == 0 || int(materials.size()) < recipe.count) return {};
  free = std::move(rest);
  return materials;
}

BulkRankUpPicker::List BulkRankUpPicker::PickupBulkRankUpUnits(Crystals free, bool includeGradeSR) {
  List picked;
  for (auto& unit : UserData::Inst().USER_UNIT_LIST) {
    if (picked.size() == BULK_RANK_UP_MAX_CANDIDATE_COUNT) break;
    if (Rank(unit->rank) < Rank::RARE || Rank(unit->rank) > Rank::ELITE || unit->CampId() == Camp::PASCUE)
      continue;
    if (unit->Grade() <= GRADE_SR && !includeGradeSR) continue;
    if (auto materials = TakeMaterials(free, unit->unit_id, int(unit->CampId()), unit->rank))
      picked.push_back({unit->user_unit_id, *materials});
  }
  return picked;
}
BulkRankUpPicker::List BulkRankUpPicker::PickupBulkRankUpItems(Crystals free) {
  List picked;
  for (size_t i = 0; i < free.size() && picked.size() < BULK_RANK_UP_MAX_CANDIDATE_COUNT; ++i) {
    const auto [item, amount] = free[i];
    const int rank = UtilRankUp::ItemUnitRank(item);
    if (amount < 1 || Rank(rank) > Rank::ELITE || IsHeldBackByOwner(item)) continue;
    --free[i].second;  // the target is never its own material
    if (auto materials = TakeMaterials(free, UtilRankUp::ItemUnitId(item), UtilRankUp::ItemCamp(item), rank))
      picked.push_back({item, *materials});
    else
      ++free[i].second;
  }
  return picked;
}
bool BulkRankUpPicker::IsHeldBackByOwner(int itemId) {
  const auto camp = Camp(UtilRankUp::ItemCamp(itemId));
  if (camp != Camp::OMBRIC && camp != Camp::KELDRA) return false;
  auto owner = UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, UtilRankUp::ItemUnitId(itemId));
  return owner && owner->IsMaxRank();
}
