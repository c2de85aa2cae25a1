// The four gachas of the labels. One is open for free each day; the others can be opened for a price.
#pragma once
#include <memory>
#include <string>
#include <vector>

struct UserGachaCamp;

namespace GachaCamp {
inline constexpr int CAMP_NUM = 4;
constexpr int PageID(int campIndex) { return 211 + 10 * campIndex; }
constexpr int CampId(int pageID) { return pageID / 10 % 10; }  // one more than its index

std::string Name(int campIndex);
std::vector<int> OpenPageIDs();
std::shared_ptr<UserGachaCamp> FindOpen(int pageID);  // none while it is closed
int TodayPageID();                                    // 0 without one
}  // namespace GachaCamp
