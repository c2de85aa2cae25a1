// Looks through short lists; `Table` and `RecordList` search theirs faster.
#pragma once
#include <algorithm>
#include <ranges>

namespace Engine {
// The first that passes the test; none without one.
template <class Rows, class Test>
auto FindIf(Rows& rows, Test test) {
  auto found = std::ranges::find_if(rows, test);
  return found == std::ranges::end(rows) ? nullptr : std::addressof(*found);
}
// The first whose field has this value: FindBy(stages, &Stage::id, 7)
template <class Rows, class Field, class Value>
auto FindBy(Rows& rows, Field field, const Value& value) {
  auto found = std::ranges::find(rows, value, field);
  return found == std::ranges::end(rows) ? nullptr : std::addressof(*found);
}
}  // namespace Engine
