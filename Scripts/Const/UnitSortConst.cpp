#include "Scripts/Const/UnitSortConst.h"

#include <algorithm>

#include "Engine/Core/Errors.h"

namespace UnitSortConst {
std::string GetSortName(SortType type) {
  if (auto* name = SORT_NAME_DICT.Find(type)) return *name;
  Engine::Log::Write(Engine::LogType::ERROR, "ソート名が定義されていません");
  return "";
}

std::vector<std::string> GetSortNameToList(const std::vector<SortType>& types) {
  std::vector<std::string> names;
  for (auto& [type, name] : SORT_NAME_DICT)
    if (types.empty() || std::ranges::find(types, type) != types.end()) names.push_back(name);
  return names;
}
}  // namespace UnitSortConst
