// Where the cells of the tour's map lie in its world: x to the right, y up, odd rows half a cell further
// right.
#pragma once
#include "Engine/Data/Vector.h"
#include "Screens/Legion/LegionCellPos.h"

namespace LegionGrid {
Engine::Vector2 CellCenter(int x, int y);
LegionCellPos NearestCell(Engine::Vector2 place);
// A place as parts of the whole map's width and height, from its middle.
Engine::Vector2 ToFraction(Engine::Vector2 place);
LegionCellPos FromFraction(Engine::Vector2 fraction);
}  // namespace LegionGrid
