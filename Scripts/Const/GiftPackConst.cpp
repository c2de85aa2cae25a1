/*
 * Turns a slash-separated link into the shop into a pair of tab and sub-tab numbers. The path is
 * cut into parts, the first part must name the shop, and the next two are looked up in fixed
 * tables. What is absent or unknown falls back to the caller's defaults.
 */
#include "Scripts/Const/GiftPackConst.h"

#include <string_view>
#include <vector>

namespace GiftPackConst {
std::pair<int, int> ConvertShopScenePathToIndex(const std::string& scenePath, int defaultMenuIndex,
                                                int defaultSubIndex) {
  // These numbers must agree with MenuEnum in the header. Both spellings of the licence tab lead
  // to 9, and no name leads to 8.
  static constexpr auto menus = MakeMap<std::string_view, int>({{"TimeSale", 0},
                                                                {"Beginner", 1},
                                                                {"PickUp", 2},
                                                                {"Gacha", 3},
                                                                {"Event", 4},
                                                                {"Normal", 5},
                                                                {"Memory", 6},
                                                                {"Lesson", 7},
                                                                {"License", 9},
                                                                {"Liecense", 9},
                                                                {"Reward", 10},
                                                                {"Special", 11}});
  // The numbers follow NormalMenuEnum, and two names may share one, as Daily and DailyCenter do.
  static constexpr auto subMenus = MakeMap<std::string_view, int>({{"DailyPremium", 0},
                                                                   {"DailyLeft", 1},
                                                                   {"Daily", 2},
                                                                   {"DailyCenter", 2},
                                                                   {"Weekly", 3},
                                                                   {"Monthly", 4},
                                                                   {"Pascue", 5},
                                                                   {"Guest", 5},
                                                                   {"Gem", 6}});
  // The parts are views into scenePath, so nothing is copied and they must not outlive it.
  std::vector<std::string_view> parts;
  for (std::string_view rest = scenePath;;) {
    auto cut = rest.find('/');
    // Without another slash, cut is npos and substr takes all that is left, so the last part is
    // stored before the loop ends.
    parts.push_back(rest.substr(0, cut));
    if (cut == rest.npos) break;
    rest.remove_prefix(cut + 1);
  }
  // An empty path still yields one empty part, so it ends here with both defaults.
  if (parts.size() < 2 || parts[0] != "GiftPack") return {defaultMenuIndex, defaultSubIndex};
  // "GiftPack/Normal/Weekly" gives {5, 3}, and "GiftPack/Normal" gives 5 with the default sub-tab.
  // The sub-tab is looked up in the same table whichever tab was named.
  return {menus.GetOrDefault(parts[1], defaultMenuIndex),
          parts.size() > 2 ? subMenus.GetOrDefault(parts[2], defaultSubIndex) : defaultSubIndex};
}
}  // namespace GiftPackConst
