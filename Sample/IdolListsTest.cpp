// The windows in which the player chooses an idol from a list.
#include "Sample/TestAtHome.h"
#include "Screens/DispatchMission/DispatchMissionUnitSelectWindow.h"
#include "Screens/Home/Setting/HomeUnitSettingWindow.h"
#include "Screens/LevelSync/LevelSyncSelectUnitWindow.h"
#include "Screens/Unit/RankUp/GrowthSyncSelectPartnerWindow.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;

struct IdolLists : TestAtHome {
  // Gives the window that lies on top once it has opened, or null if that doesn't happen within
  // the time of Wait(). The top is asked for anew in every step, because it may change while the
  // wait goes on.
  Ptr<AbstractWindow> Opened() {
    auto top = [] { return Common::Inst()->WindowManager->GetTopWindow(LayerName::MAIN); };
    return Wait([&] { return top() && top()->IsOpened(); }) ? top() : nullptr;
  }
};

TEST_F(IdolLists, BeginWithEverybodyWhateverWasChosenLast) {
  // The player must own at least one idol of this camp, as the result of the search is
  // dereferenced without a look at the end of the list.
  auto guest = [] {
    auto& all = UserData::Inst().USER_UNIT_LIST;
    return *std::ranges::find_if(all, [](auto& unit) { return unit->CampId() == UnitFilter::Camp::PASCUE; });
  };
  const std::pair<const char*, std::function<void()>> lists[] = {
      {HomeUnitSettingWindow::FILTER_KEY,
       [] { ShowWindow<HomeUnitSettingWindow>(0, std::vector<int>(), [](int) {}); }},
      {GrowthSyncSelectPartnerWindow::FILTER_KEY,
       [&] { ShowWindow<GrowthSyncSelectPartnerWindow>(guest(), nullptr, {}); }},
      {DispatchMissionUnitSelectWindow::FILTER_KEY, [] {
         ShowWindow<DispatchMissionUnitSelectWindow>({}, MstDispatchMission(), DispatchMissionLineup());
       }}};
  for (auto& [key, open] : lists) {
    auto filter = GlobalUnitFilterCache::Inst().GetFilter(key, true);
    // Leaves a choice behind as if from an earlier visit. The filter is fetched under the window's
    // own key, so opening the window has to clear this very object.
    filter->CurrentFilterJob = AppConstData::Unit::Job::SUPPORT;
    open();
    auto window = Opened();
    ASSERT_TRUE(window) << key;
    EXPECT_FALSE(filter->UseFilter()) << key;
    window->Close();
    // The pointer turns null when the window is gone. Without this wait the next Opened() could
    // find the old window still on top.
    ASSERT_TRUE(Wait([&] { return !window; }));
  }
}

TEST_F(IdolLists, SortedByPowerAndThenByRankEqualRanksStayInOrderOfPower) {
  ShowWindow<LevelSyncSelectUnitWindow>({}, 1);
  auto window = Opened();
  ASSERT_TRUE(window);
  auto sort = window->object()->GetInChildren<DropDownUI>();
  // Pairs compare by rank first and by power only where ranks are equal, so one check covers both:
  // (5, 900), (5, 700), (4, 950) is in order, (5, 700), (5, 900) is not.
  auto order = [&] {
    std::vector<std::pair<int, int64_t>> found;
    for (auto& icon : window->object()->GetAll<UnitListIcon>())
      if (auto unit = icon->UserUnit())
        found.emplace_back(unit->rank, UnitStatusCalcUtil::GetTotalPower(*unit));
    return found;
  };
  sort->SetItemSelected(1);
  sort->SetItemSelected(0);
  Steps(60);
  // An empty list or one with a single idol would count as sorted too.
  EXPECT_GT(order().size(), 5u);
  EXPECT_TRUE(std::ranges::is_sorted(order(), std::greater()));
}
