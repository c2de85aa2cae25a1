// The banners of the running dungeons, then those of revived ones; revived ones with nothing left to win
// close the list.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"

class DungeonEventBannerController;

class DungeonEventTopScroll : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> SetScroll(std::vector<MstDungeon> eventList, std::vector<MstDungeon> revivalList,
                           DungeonRewardLists rewards, Engine::Action<int> onClickScrollItem);
  int FirstBannerDungeonId() const;  // 0 without one
  void SetBannerSelected(int dungeonId);

 private:
  Engine::Ptr<DungeonEventBannerController> _scrollItem;
  Engine::PtrList<DungeonEventBannerController> _bannerList;
};
