/*
 * Converts between cell numbers, world places and fractions of the whole map, and keeps no state.
 * CellCenter and NearestCell both rest on Shift, so the stagger of the rows is set there alone.
 */
#include "Screens/Legion/LegionMap/LegionGrid.h"

#include "Engine/Data/Number.h"
#include "Scripts/Const/ConstLegion.h"

using namespace Engine;
using namespace ConstLegion;

namespace LegionGrid {
static float Shift(int row) { return row & 1 ? .5f : 0; }

Vector2 CellCenter(int x, int y) { return {(float(x) + Shift(y)) * CELL_SIZE_X, float(y) * CELL_SIZE_Y}; }
LegionCellPos NearestCell(Vector2 place) {
  auto inRow = [place](int y) { return LegionCellPos{HalfToEven(place.x / CELL_SIZE_X - Shift(y)), y}; };
  auto distance = [place](LegionCellPos cell) { return Length(CellCenter(cell.x, cell.y) - place); };
  // The nearest centre may lie in the row under the place or the one over it; each offers its
  // closest cell, and a tie goes to the lower.
  const LegionCellPos below = inRow(Down(place.y / CELL_SIZE_Y)), above = inRow(below.y + 1);
  return distance(above) < distance(below) ? above : below;
}
Vector2 ToFraction(Vector2 place) {
  const Vector2 extent = CellCenter(MAX_X_SIZE, MAX_Y_SIZE) - CellCenter(MIN_X_SIZE, MIN_Y_SIZE);
  return {place.x / extent.x, place.y / extent.y};
}
LegionCellPos FromFraction(Vector2 fraction) {
  return {Down(fraction.x * (MAX_X_SIZE - MIN_X_SIZE + 1)), Down(fraction.y * (MAX_Y_SIZE - MIN_Y_SIZE + 1))};
}
}  // namespace LegionGrid
