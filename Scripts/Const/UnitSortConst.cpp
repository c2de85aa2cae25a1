#include "Scripts/Const/UnitSortConst.h"

#include <algorithm>

namespace UnitSortConst {
std::string GetSortName(SortType type) { return SORT_NAME_DICT.GetOrDefault(type, ""); }

std::vector<std::string> GetSortNameToList(const std::vector<SortType>& types) {
  std::vector<std::string> names;
  for (auto& [type, name] : SORT_NAME_DICT)
    if (types.empty() || std::ranges::find(types, type) != types.end()) names.push_back(name);
  return names;
}
}  // namespace UnitSortConst
