// Tables of stats list only some levels; those between lie on the line from one row to the next.
#pragma once
#include <initializer_list>

#include "Engine/Data/Number.h"

// The rows next to a level. Below the first and beyond the last, both are that row.
template <class Row>
struct LevelRows {
  const Row *lower = nullptr, *upper = nullptr;
  float ratio = 0;  // of the way from the one to the other

  template <class Rows>
  LevelRows(const Rows& rows, int level) {
    for (const Row& row : rows) {
      if (row.level <= level && (!lower || row.level > lower->level)) lower = &row;
      if (row.level > level && (!upper || row.level < upper->level)) upper = &row;
    }
    if (!lower) lower = upper;
    if (!upper || lower->level == level) upper = lower;
    if (lower != upper) ratio = float(level - lower->level) / float(upper->level - lower->level);
  }

  // The lower row with these fields moved to the level, in single precision. Without rows all is 0.
  Row Between(std::initializer_list<int Row::*> fields) const {
    if (!lower) return {};
    Row row = *lower;
    if (lower == upper) return row;
    for (auto field : fields) {
      float from = float(lower->*field), to = float(upper->*field);
      row.*field = Engine::TowardZero(from + ratio * (to - from));
    }
    return row;
  }
};
