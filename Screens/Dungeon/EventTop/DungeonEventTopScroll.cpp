#include "Screens/Dungeon/EventTop/DungeonEventTopScroll.h"

#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/EventTop/DungeonEventBannerController.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"

using namespace Engine;

FIELDS_IN(DungeonEventTopScroll, Component, _scrollItem)

Task<> DungeonEventTopScroll::SetScroll(std::vector<MstDungeon> eventList,
                                        std::vector<MstDungeon> revivalList, DungeonRewardLists rewards,
                                        Action<int> onClickScrollItem) {
  for (auto& banner : _bannerList) banner->object()->Destroy();
  std::ranges::stable_partition(revivalList,
                                [&](auto& dungeon) { return rewards.HasLeftRewards(dungeon.dungeon_id); });
  eventList.insert(eventList.end(), revivalList.begin(), revivalList.end());
  for (auto& dungeon : eventList) {
    const auto banner =
        _scrollItem->object()->Clone(_scrollItem->object()->parent())->Get<DungeonEventBannerController>();
    banner->object()->name = Format("Banner{0}", dungeon.dungeon_id);
    banner->object()->SetActive(true);
    _bannerList.Add(banner);
    co_await banner->Set(dungeon, rewards.HasLeftRewards(dungeon.dungeon_id), onClickScrollItem);
  }
}
int DungeonEventTopScroll::FirstBannerDungeonId() const {
  return _bannerList.empty() ? 0 : _bannerList[0]->DungeonId();
}
void DungeonEventTopScroll::SetBannerSelected(int dungeonId) {
  for (auto& banner : _bannerList) banner->SetSelectButton(banner->DungeonId() == dungeonId);
}
