#pragma once
#include <array>
#include <memory>
#include <string>
#include <unordered_set>
#include <utility>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Map.h"
#include "Engine/Data/Vector.h"
#include "Scripts/Const/ConstLegion.h"

struct UserLegionMapStatus;

// What stands on a cell: a venue or an obstacle.
struct MstLegionObject {
  int object_id = 0;
  std::string name;
  ConstLegion::ObjectType object_type{};  // FLAT, GATE_BOSS1, GATE_BOSS2, GATE_BOSS3 or FINAL_BOSS
  int object_level = 0;  // level of the venue; selects the area highlight rank together with area and type
  int obstacle = 0;      // 1 for an obstacle, which makes every cell it stands on a stop cell
  bool can_place_unit = false;  // an idol may be stationed on the venue once occupied
  int battle_count = 0, rank = 0, level = 0, weapon_core_level = 0, yield_item_level = 0, yield_item_time = 0;
  int energy = 0;  // energy that the venue yields per hour
  int enemy_heal_time = 0;
  int use_stamina = 0;  // idol energy that a normal or guard battle at the venue costs
  int multiple_cell_type = 0;
  int battle_energy = 0;  // energy bonus shown for beating a guard of the boss venue
  int boss_battle_energy = 0;
  int boss_use_stamina = 0;  // idol energy that a boss battle at the venue costs
  FIELDS(object_id, name, object_type, object_level, obstacle, can_place_unit, battle_count, rank, level,
         weapon_core_level, yield_item_level, yield_item_time, energy, enemy_heal_time, use_stamina,
         multiple_cell_type, battle_energy, boss_battle_energy, boss_use_stamina)
  static constexpr auto KEY = &MstLegionObject::object_id;

  bool IsObstacle() const { return obstacle == 1; }
  bool IsFlat() const { return object_type == ConstLegion::ObjectType::FLAT; }
  bool IsGateBoss() const {
    return object_type >= ConstLegion::ObjectType::GATE_BOSS1 &&
           object_type <= ConstLegion::ObjectType::GATE_BOSS3;
  }
  bool IsFinalBoss() const { return object_type == ConstLegion::ObjectType::FINAL_BOSS; }
  bool IsBoss() const { return IsGateBoss() || IsFinalBoss(); }
  bool IsRevivable() const { return enemy_heal_time > 0; }
  float GetFiveMinuteEnergy() const { return float(energy) / 12; }
  float GetEarnEnergy(int minute) const { return float(energy) / 60 * float(minute); }
  int GetUseStamina(ConstLegion::BattleType type) const {
    return ConstLegion::IsBossType(type) ? boss_use_stamina : use_stamina;
  }
};

// One area of a map.
struct MstLegionMapArea {
  int map_id = 0;
  int area_id = 0;   // key; the value of the cells' "a"
  int class_id = 0;  // tour class that opens the area
  std::string name;  // area name shown on the cell menu
  FIELDS(map_id, area_id, class_id, name)
  static constexpr auto KEY = &MstLegionMapArea::area_id;
};

// One player start position.
struct MstLegionMapStartPosition {
  int order_id = 0, start_point = 0;
  int x = 0;  // column of the start cell
  int y = 0;
  FIELDS(order_id, start_point, x, y)
};

struct MstLegionAreaEnemyHighlightRank {
  int area_id = 0;
  ConstLegion::ObjectType object_type{};
  int object_level = 0;
  // Id of the highlight tile drawn over the cells of venues of this area, type and level.
  int enemy_highlight_rank = 0;
  FIELDS(area_id, object_type, object_level, enemy_highlight_rank)
};

// A curse that can lie on cells.
struct MstLegionCurse {
  int legion_curse_id = 0;  // key; the value of the cells' "di"
  std::string name, description;
  int skill_id = 0;  // skill that the curse applies in battles on the cell
  FIELDS(legion_curse_id, name, description, skill_id)
  static constexpr auto KEY = &MstLegionCurse::legion_curse_id;
};

// A hexagonal cell of the tour's map. Odd rows lie half a cell to the right of even ones.
class LegionCell {
 public:
  int g = 0;                // the tile under it
  int o = 0;                // the object on it
  int e = 0;                // 0 marks a stop cell
  int di = 0;               // the curse on it
  int ic = 0, iu = 0;       // the group or the only unit that may be stationed here
  int x = 0, y = 0, a = 0;  // column, row, area
  FIELDS(g, o, e, di, ic, iu, x, y, a)

  // Set when a map has been read and after every change of the community's map.
  int multipleCell = 0;  // 3 or 6: the venue rooted here covers more cells
  bool isBoss = false, isStop = false, isFlat = false;
  LegionCell* RootCell = nullptr;
  std::shared_ptr<UserLegionMapStatus> legionMapStatus;
  bool canAccessCell = false, isAdjacentToMyCell = false;
  Engine::Vector3 worldPosition;

  using Offset = std::pair<int, int>;
  static constexpr std::array<Offset, 6> EVEN_NEXT_GRID_LIST = {
      {{0, 1}, {1, 0}, {0, -1}, {-1, -1}, {-1, 0}, {-1, 1}}};
  static constexpr std::array<Offset, 6> ODD_NEXT_GRID_LIST = {
      {{1, 1}, {1, 0}, {1, -1}, {0, -1}, {-1, 0}, {0, 1}}};
  static constexpr std::array<Offset, 7> EVEN_SIX_GRID_LIST = {
      {{0, 0}, {0, 1}, {1, 0}, {0, -1}, {-1, -1}, {-1, 0}, {-1, 1}}};
  static constexpr std::array<Offset, 7> ODD_SIX_GRID_LIST = {
      {{0, 0}, {1, 1}, {1, 0}, {1, -1}, {0, -1}, {-1, 0}, {0, 1}}};
  static constexpr std::array<Offset, 3> EVEN_THREE_GRID_LIST = {{{0, 0}, {0, -1}, {-1, -1}}};
  static constexpr std::array<Offset, 3> ODD_THREE_GRID_LIST = {{{0, 0}, {1, -1}, {0, -1}}};

  // The key under which every table of cells is kept: column and row side by side.
  static constexpr int GetHashCode(int x, int y) { return int(uint32_t(x) << 16 | (uint32_t(y) & 0xffff)); }
  int GetHashCode() const { return GetHashCode(x, y); }
  static std::string GetHashKey(int x, int y) { return std::to_string(x) + "_" + std::to_string(y); }
  bool operator==(const LegionCell& other) const { return GetHashCode() == other.GetHashCode(); }
  std::array<int, 6> GetNextCellList() const;       // the neighbours' keys
  const std::vector<int>& GroupedCellList() const;  // the keys of the cells that the venue covers

  bool IsMultiple() const { return multipleCell != 0; }
  bool IsRootCell() const { return RootCell == this; }
  bool isEmptyObject() const;
  int64_t userID() const;
  bool isBattle() const { return HasState(ConstLegion::UserCellState::BATTLE); }
  bool isOccupied() const { return HasState(ConstLegion::UserCellState::OCCUPIED); }
  bool isBossDefeat() const { return HasState(ConstLegion::UserCellState::BOSS_DEFEAT); }
  bool isDiscard() const { return HasState(ConstLegion::UserCellState::DISCARD); }
  bool isCamp() const;
  bool isLocked() const;  // somebody else is fighting for it
  bool ShouldUniteCell() const { return isOccupied() || isBossDefeat() || isDiscard(); }
  ConstLegion::LEGION_GROUND_CELL_STATE StateTileID() const;

 private:
  bool HasState(ConstLegion::UserCellState state) const;
  mutable std::vector<int> _grouped;
};
struct LegionMapDetail {
  std::vector<LegionCell> mapList;
  FIELDS(mapList)
};
struct MstLegionMap {
  int map_id = 0, map_index = 0;
  LegionMapDetail detail;
};

// The start positions, ready for look-ups.
struct MstLegionMapStartPositionList {
  std::unordered_set<int> StartPositionSet;  // keys of cells
  Engine::Map<int, int> AreaCount;           // positions of each start point
  Engine::Map<int, int> StartPointByOrderID;

  void Init(const std::vector<MstLegionMapStartPosition>& positions);  // a repeated order is an error
  int GetAreaNumber() const { return int(AreaCount.size()); }
  int GetAreaCountMax(int startPoint) const { return AreaCount.Get(startPoint); }
  int GetStartPointByOrderID(int orderID) const { return StartPointByOrderID.Get(orderID); }
};
