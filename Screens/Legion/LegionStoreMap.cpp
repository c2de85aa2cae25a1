// The map as a graph: venues, territories, areas and bosses, and what the venues yield.
#include "Screens/Legion/LegionStore.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using namespace ConstLegion;

// Replaces the whole map. CurrentCell is reset first, because clearing the dictionary would leave
// it pointing at a removed cell. Grouping comes before the status pass, since UpdateAdjacent walks
// RootCell.
void LegionStore::SetMap(std::vector<LegionCell> cells) {
  CurrentCell = nullptr;
  LegionCellDict.clear();
  for (auto& read : cells) {
    LegionCell* cell = LegionCellDict.TryAdd(read.GetHashCode(), read);
    if (!cell) continue;
    auto* object = FindObject(*cell);
    cell->isBoss = object && object->IsBoss();
    cell->isFlat = object && object->IsFlat();
    cell->isStop = cell->e == 0 || (object && object->IsObstacle());
    cell->multipleCell = object ? object->multiple_cell_type : 0;
    // Each cell starts as its own root, so InitMultipleCellList has only the members of groups to
    // redirect. The pointer is taken while cells are still being added, so the dictionary must not
    // move its elements.
    cell->RootCell = cell;
  }
  InitMultipleCellList();
  UpdateMapStatusList();
}
void LegionStore::InitMultipleCellList() {
  for (auto& [rootKey, root] : LegionCellDict)
    if (root.IsMultiple())
      for (int key : root.GroupedCellList())
        if (auto* member = LegionCellDict.Find(key)) member->RootCell = &root;
}
// Status and access are refreshed for the whole map before UpdateAdjacent, because a territory can
// run through cells anywhere in it.
void LegionStore::UpdateMapStatusList() {
  for (auto& [key, cell] : LegionCellDict) {
    cell.legionMapStatus = UserLegionMapStatusList.GetCell(cell.x, cell.y);
    cell.canAccessCell = CanAccessArea(cell.a);
  }
  UpdateAdjacent();
}
// Only this cell's status is fetched anew; adjacency stays as the last UpdateAdjacent left it.
// Null clears the choice.
void LegionStore::SetCurrentCell(LegionCell* cell) {
  CurrentCell = cell;
  if (cell) cell->legionMapStatus = UserLegionMapStatusList.GetCell(cell->x, cell->y);
}
const LegionStore::Venues& LegionStore::GetOwnVenues() const {
  return UserLegionMapStatusList.GetUserCell(UserData::Inst().USER_STATUS->user_id);
}

// ---------------------------------------------------------------- territories
std::vector<LegionCell*> LegionStore::GetNeighborCellList(const LegionCell& cell) {
  // Gives the roots around the whole group, not the cells touched. A neighbour that borders
  // several members is listed once for each contact, and keys outside the map drop out. The group
  // itself is kept out by address, so pass the stored root and not a copy.
  std::vector<LegionCell*> neighbors;
  for (int memberKey : cell.GroupedCellList())
    if (auto* member = LegionCellDict.Find(memberKey))
      for (int key : member->GetNextCellList())
        if (auto* next = LegionCellDict.Find(key); next && next->RootCell != &cell)
          neighbors.push_back(next->RootCell);
  return neighbors;
}
bool LegionStore::IsNextToTerritory(const LegionCell& cell) {
  return std::ranges::any_of(GetNeighborCellList(cell), &LegionCell::isAdjacentToMyCell);
}
void LegionStore::UpdateAdjacent() {
  auto& tree = LegionCellUnionFindTree;
  tree.SetCellList(UserData::Inst().USER_STATUS->user_id, LegionCellDict);
  for (auto& [cellKey, cell] : LegionCellDict) {
    // Starting from roots is enough, as GetNeighborCellList already covers the members of a group.
    if (!cell.ShouldUniteCell() || !cell.IsRootCell()) continue;
    if (cell.IsMultiple())
      for (int key : cell.GroupedCellList()) tree.Unite(&cell, LegionCellDict.Find(key));
    for (auto* neighbor : GetNeighborCellList(cell))
      if (neighbor->ShouldUniteCell()) tree.Unite(&cell, neighbor);
  }
  // Runs once all unions are made: a late one can link a cell visited early to the player's
  // territory.
  for (auto& [key, cell] : LegionCellDict) cell.isAdjacentToMyCell = tree.Find(&cell)->isMyAdjacent();
}

// ---------------------------------------------------------------- areas
bool LegionStore::IsFreeStartPosition(const LegionCell& cell) const {
  return MstLegionMapStartPositionList.StartPositionSet.contains(cell.GetHashCode()) &&
         cell.StateTileID() == LEGION_GROUND_CELL_STATE::NONE;
}
int LegionStore::GetClassIDByAreaRelease(int areaID) const {
  auto* area = MstLegionMapAreaDict.Find(areaID);
  return area ? area->class_id : 0;
}
// A missing status counts as class 0 and an unknown area asks for class 0, so the two together
// still pass. Class 1 is refused where class_id is 2.
bool LegionStore::CanAccessArea(int areaID) const {
  return (UserLegionStatus ? UserLegionStatus->class_id : 0) >= GetClassIDByAreaRelease(areaID);
}
bool LegionStore::CanSelectStartArea(int startPoint) const {
  return (LegionData ? LegionData->GetCurrentAreaCount(startPoint) : 0) <
         MstLegionMapStartPositionList.GetAreaCountMax(startPoint);
}

// ---------------------------------------------------------------- enemies
// The final boss is shared by all start areas.
const MstLegionBossCell* LegionStore::FindBossCell(ObjectType type) const {
  if (!UserLegionStatus) return nullptr;
  if (type == ObjectType::FINAL_BOSS)
    return MstLegionBossCellList.Find(&MstLegionBossCell::object_type, int(type));
  // start_area_id counts one higher than the start point: point 1 looks for bosses of area 2.
  const int startArea = MstLegionMapStartPositionList.GetStartPointByOrderID(UserLegionStatus->order_id) + 1;
  return MstLegionBossCellList.Find(&MstLegionBossCell::object_type, int(type),
                                    &MstLegionBossCell::start_area_id, startArea);
}
// Takes the first type in list order whose cell is not known as defeated; types without a cell for
// this start are passed over. Once all are beaten the final boss remains the answer.
ObjectType LegionStore::GetNextBossObjectType() const {
  for (auto type : BOSS_OBJECT_TYPE_LIST)
    if (auto* boss = FindBossCell(type))
      if (auto status = UserLegionMapStatusList.GetCell(boss->x, boss->y);
          !status || !status->IsBossDefeated())
        return type;
  return ObjectType::FINAL_BOSS;
}
const MstLegionBossCell* LegionStore::GetNextBossCell() const {
  return FindBossCell(GetNextBossObjectType());
}

// Pairs compare by level first and by sets on a tie, so cores at (2, 2) and (1, 3) give (2, 2).
// With too few sets, objects of level 1 are then EASY, level 2 NORMAL and level 3 HARD; with
// enough sets the reach grows to 3 and level 3 turns NORMAL. Without cores the level is -1.
CellDifficulty LegionStore::CalculateEnemyDifficulty(const MstLegionObject& object) const {
  std::pair best(-1, 0);
  for (auto& [job, core] : UserLegionWeaponCoreDict) best = std::max(best, {core.level, core.SetCount()});
  const auto [level, sets] = best;
  if (object.weapon_core_level < level) return CellDifficulty::EASY;
  const int reach = level + (sets >= CELL_DIFFICULTY_NORMAL_WEAPON_CORE_SET_COUNT);
  return object.weapon_core_level <= reach ? CellDifficulty::NORMAL : CellDifficulty::HARD;
}

// ---------------------------------------------------------------- energy
int64_t LegionStore::GetTotalCollectEnergyAmount() const {
  // Fractions are kept until the end: three venues at 0.4 make 1.2 and yield 1, where cutting each
  // would yield 0.
  double total = 0;
  for (auto& venue : GetOwnVenues()) total += venue->GetTotalEnergyAmount();
  return TowardZero<int64_t>(total);
}
int LegionStore::GetEnergyAmountPerMinute() const {
  double total = 0;
  for (auto& venue : GetOwnVenues()) total += venue->GetBaseEnergyAmountPerMinute();
  return TowardZero(total);
}
