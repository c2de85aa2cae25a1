/*
 * Builds the end of an error message for an unknown name, by finding the known name at the
 * smallest edit distance. MustBeOneOf compares exactly, while the search ignores the case of Latin
 * letters.
 */
#include "Engine/Data/Suggest.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

#include "Engine/Data/Text.h"

namespace Engine {
// How many letters have to be added, left out or changed.
static size_t Distance(std::string_view a, std::string_view b) {
  // One row of the edit distance table is enough: row[j] is the distance from the part of `a` read
  // so far to the first j bytes of `b`. "rot" against "ROOT" ends at 1.
  std::vector<size_t> row(b.size() + 1);
  std::iota(row.begin(), row.end(), 0);
  for (size_t i = 0; i < a.size(); ++i) {
    // The old value up and to the left, which the write to the row would otherwise lose.
    size_t corner = std::exchange(row[0], i + 1);
    for (size_t j = 0; j < b.size(); ++j)
      corner = std::exchange(row[j + 1], std::min({row[j] + 1, row[j + 1] + 1,
                                                   corner + (std::tolower(a[i]) != std::tolower(b[j]))}));
  }
  return row.back();
}
std::string Suggest(std::string_view name, const std::vector<std::string>& names) {
  const auto nearest =
      std::ranges::min_element(names, {}, [name](const std::string& known) { return Distance(name, known); });
  // A third of the length may differ, rounded down: one letter in "rot", none in a name of two. A
  // known name that ends with the written one counts as well, however long its beginning.
  if (nearest != names.end() && (Distance(name, *nearest) <= name.size() / 3 || nearest->ends_with(name)))
    return "; did you mean " + *nearest + "?";
  return "; there are " + Join(", ", names);
}
void MustBeOneOf(const std::string& what, const std::string& value, const std::vector<std::string>& names) {
  if (std::ranges::find(names, value) == names.end())
    throw std::invalid_argument(what + " cannot be " + value + Suggest(value, names));
}
}  // namespace Engine
