#include "Scripts/Common/MasterData/MstLegionMap.h"

#include "Scripts/Common/MasterData/LegionTables.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserLegionMap.h"
#include "Scripts/Common/UserData/UserStatus.h"

template <size_t N>
static std::vector<int> KeysAround(const LegionCell& cell, const std::array<LegionCell::Offset, N>& offsets) {
  std::vector<int> keys;
  for (auto [dx, dy] : offsets) keys.push_back(LegionCell::GetHashCode(cell.x + dx, cell.y + dy));
  return keys;
}
std::array<int, 6> LegionCell::GetNextCellList() const {
  auto& offsets = y & 1 ? ODD_NEXT_GRID_LIST : EVEN_NEXT_GRID_LIST;
  std::array<int, 6> keys;
  for (int i = 0; i < 6; ++i) keys[i] = GetHashCode(x + offsets[i].first, y + offsets[i].second);
  return keys;
}
const std::vector<int>& LegionCell::GroupedCellList() const {
  if (_grouped.empty())
    _grouped = multipleCell == 6   ? KeysAround(*this, y & 1 ? ODD_SIX_GRID_LIST : EVEN_SIX_GRID_LIST)
               : multipleCell == 3 ? KeysAround(*this, y & 1 ? ODD_THREE_GRID_LIST : EVEN_THREE_GRID_LIST)
                                   : std::vector<int>{GetHashCode()};
  return _grouped;
}
bool LegionCell::isEmptyObject() const {
  auto* object = LegionTables::Inst().Objects.Find(o);
  return object && object->IsFlat() && object->object_id == a;
}
int64_t LegionCell::userID() const { return legionMapStatus ? legionMapStatus->user_id : 0; }
bool LegionCell::isCamp() const { return legionMapStatus && legionMapStatus->is_camp > 0; }
bool LegionCell::isLocked() const {
  return isBattle() && userID() && userID() != UserData::Inst().USER_STATUS->user_id;
}
bool LegionCell::HasState(ConstLegion::UserCellState state) const {
  return legionMapStatus && legionMapStatus->state == state;
}
// A venue of several cells is drawn as its root.
ConstLegion::LEGION_GROUND_CELL_STATE LegionCell::StateTileID() const {
  using enum ConstLegion::LEGION_GROUND_CELL_STATE;
  auto status = RootCell ? RootCell->legionMapStatus : legionMapStatus;
  if (!status) return NONE;
  switch (status->state) {
    case ConstLegion::UserCellState::OCCUPIED:
      if (status->user_id == UserData::Inst().USER_STATUS->user_id) return OCCUPANCY;
      return isAdjacentToMyCell ? OTHER_OCCUPANCY_ADJACENCY : OTHER_OCCUPANCY_NONADJACENCY;
    case ConstLegion::UserCellState::BOSS_DEFEAT:
      return BOSSDEFEAT;
    case ConstLegion::UserCellState::DISCARD:
      return isAdjacentToMyCell ? OTHER_OCCUPANCY_ADJACENCY : isEmptyObject() ? DISCARD : NONE;
    default:
      return NONE;
  }
}

void MstLegionMapStartPositionList::Init(const std::vector<MstLegionMapStartPosition>& positions) {
  StartPositionSet.clear();
  AreaCount.clear();
  StartPointByOrderID.clear();
  for (auto& position : positions) {
    StartPositionSet.insert(LegionCell::GetHashCode(position.x, position.y));
    StartPointByOrderID.Add(position.order_id, position.start_point);
    ++AreaCount[position.start_point];
  }
}
