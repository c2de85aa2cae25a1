// How lists of idols can be sorted, with the labels of the drop-downs.
#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

namespace UnitSortConst {
ENUM(OrderType, DESCENDING, ASCENDING)
ENUM(SortType, LV, RANK, TOTAL_POWER, GET_DATE, NAME, UNIT_BOOK, ALL = 99)

inline constexpr auto SORT_NAME_DICT = MakeMap<SortType, const char*>({{SortType::LV, "レベル"},
                                                                       {SortType::RANK, "ランク"},
                                                                       {SortType::TOTAL_POWER, "アイドル力"},
                                                                       {SortType::GET_DATE, "加入"},
                                                                       {SortType::NAME, "名前"},
                                                                       {SortType::UNIT_BOOK, "名鑑"}});
inline constexpr SortType DEFAULT_VALUE[] = {SortType::ALL};

std::string GetSortName(SortType type);
// The labels of the given types in the order of the table; all of them for an empty list.
std::vector<std::string> GetSortNameToList(const std::vector<SortType>& types);
}  // namespace UnitSortConst
