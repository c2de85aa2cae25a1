#include "Sample/Server/TourLand.h"

#include "Engine/Data/Number.h"

using namespace Engine;
using ConstLegion::ObjectType;

namespace Sample::Tour {
namespace {
constexpr float RIDGES[] = {42, 28, 14}, RING_ROAD = 49, COAST = 57;  // from the middle, in cells
constexpr float START_SPACING = TURN / 72;
constexpr int FREE_STARTS[] = {2, 2, 0}, RIVAL_STARTS[] = {14, 14, 12};

// From 0 to 1, always the same for the same numbers.
float Chance(int x, int y, int purpose) {
  uint32_t h = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u + uint32_t(purpose) * 2246822519u;
  h = (h ^ h >> 13) * 1274126177u;
  return float((h ^ h >> 16) & 0xffff) / 65536;
}
// The same, but alike for places that are near each other.
float Drift(Vector2 place, float size, int purpose) {
  const int x = Down(place.x / size), y = Down(place.y / size);
  auto along = [&](int row) {
    return std::lerp(Chance(x, row, purpose), Chance(x + 1, row, purpose), place.x / size - float(x));
  };
  return std::lerp(along(y), along(y + 1), place.y / size - float(y));
}

Vector2 PlaceOf(const LegionCell& cell) { return {float(cell.x) + (cell.y & 1 ? .5f : 0), float(cell.y)}; }
float AxisOf(int startPoint) { return -TURN / 4 + TURN / Land::START_AREAS * float(startPoint); }
Vector2 Polar(float radius, float angle) { return {radius * std::cos(angle), radius * std::sin(angle)}; }
int RingOf(Vector2 place) {  // 0 outside of all ridges
  return int(std::ranges::count_if(RIDGES, [place](float ridge) { return Length(place) < ridge - 1.5f; }));
}
int AreaOf(Vector2 place) {
  if (int ring = RingOf(place)) return Land::START_AREAS + ring;
  const float angle = std::atan2(place.y, place.x) - AxisOf(0) + TURN;
  return HalfToEven(angle / TURN * Land::START_AREAS) % Land::START_AREAS + 1;
}

class Builder {
 public:
  Land Build() {
    for (int y = -Land::RADIUS; y <= Land::RADIUS; ++y)
      for (int x = -Land::RADIUS; x <= Land::RADIUS; ++x) AddCell(x, y);
    for (int startPoint = 0; startPoint < Land::START_AREAS; ++startPoint) Settle(startPoint);
    AddBoss({}, ObjectType::FINAL_BOSS, 0);
    for (auto& [key, cell] : _land.cells) AddVenue(cell);
    return std::move(_land);
  }

 private:
  LegionCell& At(Vector2 place) {
    const int y = HalfToEven(place.y);
    return _land.cells.At(LegionCell::GetHashCode(Down(place.x + (y & 1 ? 0 : .5f)), y));
  }
  void AddCell(int x, int y) {
    LegionCell cell;
    cell.x = x;
    cell.y = y;
    const Vector2 place = PlaceOf(cell);
    const float radius = Length(place), offshore = radius - COAST + 5 * (Drift(place, 6, 1) - .6f);
    if (offshore > 3.5f || radius > Land::RADIUS) return;
    cell.a = AreaOf(place);
    cell.g = offshore > 2.2f  ? SEA
             : offshore > .8f ? SHALLOWS
             : offshore > -.6f
                 ? BEACH
                 : cell.a * 10 + std::min(int(2.4f * Drift(place, 3, 2) + 1.6f * Chance(x, y, 3)), 3);
    if (cell.g < BEACH) {
      cell.e = 1;
      const bool isRidge =
          std::ranges::any_of(RIDGES, [radius](float ridge) { return std::abs(radius - ridge) < 1.1f; });
      const bool isWood = Drift(place, 2.6f, 4) > .72f || Chance(x, y, 5) < .05f;
      cell.o = (isRidge ? MOUNTAIN : isWood ? WOOD : 0) + cell.a;
    }
    LegionCell& added = _land.cells.Add(cell.GetHashCode(), cell);
    added.RootCell = &added;
  }
  // An empty lot on which nothing will be built.
  LegionCell& Clear(Vector2 place) {
    LegionCell& cell = At(place);
    if (cell.IsRootCell() && !cell.IsMultiple()) cell.o = cell.a;
    _reserved.insert(cell.GetHashCode());
    return cell;
  }
  void AddRoad(Vector2 from, Vector2 to, std::optional<Land::Claim> claim) {
    const int steps = Up(Length(to - from) * 5);
    for (int step = 0; step <= steps; ++step) {
      const LegionCell& cell = Clear(from + (to - from) * (float(step) / float(steps)));
      if (claim && cell.o == cell.a) _land.claims.TryAdd(cell.GetHashCode(), *claim);
    }
  }
  void Cover(LegionCell& root, int object, int size) {
    root.multipleCell = size;
    for (int key : root.GroupedCellList()) {
      LegionCell& member = _land.cells.At(key);
      member.o = 0;
      member.a = root.a;
      member.RootCell = &root;
      _reserved.insert(key);
      _land.claims.Remove(key);
    }
    root.o = object;
  }
  void AddBoss(Vector2 place, ObjectType type, int startArea) {
    LegionCell& root = At(place);
    Cover(root, BOSS + int(type), ConstLegion::MULTIPLE_CELL_SIX);
    _land.bosses.push_back({.id = int(_land.bosses.size()) + 1,
                            .map_id = Land::MAP_ID,
                            .x = root.x,
                            .y = root.y,
                            .start_area_id = startArea,
                            .object_type = int(type)});
  }

  // The starts stand on either side of a ring road, the free ones nearest to the way to the gate.
  void Settle(int startPoint) {
    const float axis = AxisOf(startPoint);
    const int firstRival = _rivals;
    for (int slot = 0; slot < FREE_STARTS[startPoint] + RIVAL_STARTS[startPoint]; ++slot) {
      const float side = slot % 2 ? -1 : 1, angle = axis + side * START_SPACING * (float(slot / 2) + .5f);
      const Vector2 home = Polar(RING_ROAD + (slot % 4 < 2 ? 3.3f : -3.3f), angle),
                    junction = Polar(RING_ROAD, angle);
      const LegionCell& start = Clear(home);
      _land.starts.push_back({int(_land.starts.size()), startPoint, start.x, start.y});
      const bool isFree = slot < FREE_STARTS[startPoint];
      const Land::Claim claim{isFree ? firstRival + slot : _rivals++, startPoint, 0};
      if (!isFree) _land.claims.Set(start.GetHashCode(), {claim.rival, startPoint, 0, true});
      AddRoad(home, junction, isFree ? std::nullopt : std::optional(claim));
      AddRoad(junction, Polar(RING_ROAD, angle - side * START_SPACING), claim);
    }
    float from = RING_ROAD;
    for (int gates = 0; gates <= std::ssize(RIDGES); ++gates) {
      const float to = gates < std::ssize(RIDGES) ? RIDGES[gates] : 0;
      AddRoad(Polar(from, axis), Polar(to, axis), Land::Claim{firstRival + gates, startPoint, gates});
      from = to;
    }
    LegionCell& fight = Clear(Polar(RING_ROAD - 1, axis + 3 / RING_ROAD));
    fight.o = OPEN_STAGE + 1;
    _land.claims.TryAdd(fight.GetHashCode(), {firstRival + 1, startPoint, 0, false, true});
    for (int gate = 0; gate < std::ssize(RIDGES); ++gate)
      AddBoss(Polar(RIDGES[gate], axis), ObjectType(int(ObjectType::GATE_BOSS1) + gate), startPoint + 1);
  }

  bool IsVacantLot(int key) const {
    auto* cell = _land.cells.Find(key);
    return cell && cell->o == cell->a && !_reserved.contains(key);
  }
  bool HasRoom(const LegionCell& root, int size) const {
    LegionCell trial;
    trial.x = root.x;
    trial.y = root.y;
    trial.multipleCell = size;
    return std::ranges::all_of(trial.GroupedCellList(), [this](int key) { return IsVacantLot(key); });
  }
  void AddVenue(LegionCell& cell) {
    using namespace ConstLegion;
    if (!IsVacantLot(cell.GetHashCode())) return;
    const float luck = Chance(cell.x, cell.y, 6), whim = Chance(cell.x, cell.y, 7);
    const int lowLevel = 2 * RingOf(PlaceOf(cell)) + 1;
    if (luck < .022f && HasRoom(cell, MULTIPLE_CELL_SIX))
      Cover(cell, DOME + lowLevel + 1, MULTIPLE_CELL_SIX);
    else if (luck < .06f && HasRoom(cell, MULTIPLE_CELL_THREE))
      Cover(cell, HALL + lowLevel + 1, MULTIPLE_CELL_THREE);
    else if (luck < .24f)
      cell.o = (whim < .55f ? LIVE_HOUSE : OPEN_STAGE) + lowLevel + (luck < .12f);
    else
      return;
    if (cell.IsMultiple()) cell.di = 1 + int(whim * 3);
    if (cell.multipleCell == MULTIPLE_CELL_SIX) cell.ic = 1 + int(whim * 4);
  }

  Land _land;
  std::unordered_set<int> _reserved;
  int _rivals = 0;
};
}  // namespace

const Land& Land::Get() {
  static const Land land = Builder().Build();
  return land;
}
}  // namespace Sample::Tour
