/*
 * Works out from the master tables and the player's items whether a rank-up of an idol or of a
 * crystal can be paid for. The caller takes a snapshot with GetOwnedCrystals and hands it to the
 * checks, so one snapshot can serve many of them. The public checks all end in the private
 * IsEnableRankUp, which finds the recipe by label and rank and then counts the crystals that fit
 * it. Nothing here spends a crystal or changes the player's data.
 */
#include "Scripts/Common/Unit/UtilRankUp.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using AppConstData::Unit::Camp;
using AppConstData::Unit::Rank;

static constexpr int CRYSTAL = int(AppConstData::Item::ItemType::RANK_UP_ITEM);

static const MstItem* Item(int itemId) { return MasterData::Inst().MASTER_ITEM_LIST.Find(itemId); }
// The idols of two labels use nothing but their own crystals, which are of no use once she is at her best.
static bool HasOutgrownHerCrystals(const MstUnit& unit) {
  // Idols of other labels never count as outgrown, whatever their rank.
  if (Camp(unit.camp_id) != Camp::OMBRIC && Camp(unit.camp_id) != Camp::KELDRA) return false;
  auto owned = UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, unit.unit_id);
  return owned && owned->IsMaxRank();
}

UtilRankUp::Crystals UtilRankUp::GetOwnedCrystals() {
  Crystals owned;
  for (auto& item : MasterData::Inst().MASTER_ITEM_LIST.All(&MstItem::type, CRYSTAL))
    if (const int64_t amount = UserItemManager::GetAmount(item.item_id, true); amount > 0)
      owned.emplace_back(item.item_id, amount);
  return owned;
}
UtilRankUp::Recipe UtilRankUp::GetRecipe(int campId, int baseRank) {
  using Row = MstUnitRankUpMaterial;
  auto rows = MasterData::Inst().MASTER_UNIT_RANK_UP_MATERIAL_LIST.All(&Row::camp_id, campId, &Row::base_rank,
                                                                       baseRank);
  if (rows.empty()) return {};
  // Each row stands for one crystal, so three rows mean a count of 3. The other two values come
  // from the first row alone, so the rows of one recipe have to agree in them.
  return {int(std::ranges::distance(rows.begin(), rows.end())), rows.begin()->material_rank,
          rows.begin()->is_same != 0};
}

int UtilRankUp::GetRankUpItemId(int unitId, int rank) {
  // A crystal keeps its idol's unit id in gift_id. Items of another type can match the same id and
  // rank, hence the test of the type.
  for (auto& item : MasterData::Inst().MASTER_ITEM_LIST.All(&MstItem::gift_id, unitId, &MstItem::rank, rank))
    if (item.type == CRYSTAL) return item.item_id;
  return 0;
}
int UtilRankUp::ItemUnitId(int itemId) {
  auto* item = Item(itemId);
  return item ? item->gift_id : 0;
}
int UtilRankUp::ItemUnitRank(int itemId) {
  auto* item = Item(itemId);
  return item ? item->rank : int(Rank::COARSE);
}
// Goes from the item to its idol and from her to the label; 0 when no idol is found.
int UtilRankUp::ItemCamp(int itemId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(ItemUnitId(itemId));
  return unit ? unit->camp_id : 0;
}
bool UtilRankUp::IsUnitRankUpItem(int itemId) {
  auto* item = Item(itemId);
  return item && item->type == CRYSTAL;
}
bool UtilRankUp::IsMaxRankItem(int rank) { return rank > int(Rank::EPIC); }
bool UtilRankUp::IsTopRankOfGrade(int grade, int rank) {
  return rank >= int(AppConstData::Unit::MaxRank_Grade.GetOrDefault(grade, Rank::NONE));
}
std::string UtilRankUp::ToMaterialText(const std::vector<int>& itemIds) {
  std::string text;
  // The comma goes before every id but the first: 3 and 5 give "3,5", and an empty list gives "".
  for (int itemId : itemIds) text += (text.empty() ? "" : ",") + std::to_string(itemId);
  return text;
}

bool UtilRankUp::IsEnableRankUp(const Crystals& owned, const UserUnit& idol) {
  return !idol.IsMaxRank() && IsEnableRankUp(owned, idol.unit_id, idol.rank, false);
}
bool UtilRankUp::IsEnableRankUp(const Crystals& owned, int itemId) {
  const int rank = ItemUnitRank(itemId);
  return !IsMaxRankItem(rank) && IsEnableRankUp(owned, ItemUnitId(itemId), rank, true);
}
bool UtilRankUp::IsEnableRankUp(const Crystals& owned, int unitID, int rank, bool isItemRankUp) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitID);
  if (!unit) return false;
  const Recipe recipe = GetRecipe(unit->camp_id, rank);
  if (recipe.count == 0 || HasOutgrownHerCrystals(*unit)) return false;

  // The crystal that is raised is not one of its own materials.
  const int target = isItemRankUp ? GetRankUpItemId(unitID, rank) : 0;
  // Holds back one piece of the crystal being raised: of 3 owned, 2 can pay, so a recipe that
  // takes 3 of that very crystal needs 4. The floor of 0 keeps a missing crystal from counting as
  // -1.
  auto usable = [target](int itemId, int64_t amount) {
    return std::max<int64_t>(amount - (itemId == target), 0);
  };
  if (recipe.isSame) {
    // This amount is read from the player's items at the time of the call, not from the snapshot.
    const int material = GetRankUpItemId(unitID, recipe.materialRank);
    return usable(material, UserItemManager::GetAmount(material, true)) >= recipe.count;
  }
  int64_t count = 0;
  // Crystals of different idols add up here: 2 of one and 1 of another pay for a count of 3 if
  // label and rank fit.
  for (auto [itemId, amount] : owned)
    if (ItemUnitRank(itemId) == recipe.materialRank && ItemCamp(itemId) == unit->camp_id)
      count += usable(itemId, amount);
  return count >= recipe.count;
}
bool UtilRankUp::IsExistCanRankUpUnit(const Crystals& owned) {
  return std::ranges::any_of(UserData::Inst().USER_UNIT_LIST,
                             [&](auto& idol) { return IsEnableRankUp(owned, *idol); });
}
bool UtilRankUp::IsExistCanRankUpItem(const Crystals& owned) {
  return std::ranges::any_of(owned, [&](auto& crystal) { return IsEnableRankUp(owned, crystal.first); });
}
