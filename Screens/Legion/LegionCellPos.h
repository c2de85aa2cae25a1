// Column and row of a cell of the tour's map.
#pragma once

struct LegionCellPos {
  int x = 0, y = 0;
  bool operator==(const LegionCellPos&) const = default;
};
