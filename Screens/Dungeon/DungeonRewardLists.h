// The boxes of dungeons, what is in them, and which of them the player has opened.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/MasterData/MstDungeon.h"
#include "Scripts/Common/UserData/UserDungeon.h"

struct DungeonRewardLists {
  std::vector<UserDungeonReward> UserDungeonRewardList;
  std::vector<MstDungeonReward> MstDungeonRewardList;
  std::vector<MstDungeonRewardSet> MstDungeonRewardSetList;
};
