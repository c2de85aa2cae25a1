// The boxes of dungeons, what is in them, and which of them the player has opened.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstDungeon.h"
#include "Scripts/Common/UserData/UserDungeon.h"

struct DungeonRewardLists {
  struct Progress {
    int Total = 0, Received = 0;
    bool operator==(const Progress&) const = default;
  };
  struct Gift {
    GiftData Data;
    bool IsRare = false, IsPickUp = false, IsReceived = false;
  };
  std::vector<UserDungeonReward> UserDungeonRewardList;
  std::vector<MstDungeonReward> MstDungeonRewardList;
  std::vector<MstDungeonRewardSet> MstDungeonRewardSetList;

  void ReadRewards(const APIResult& reply);
  bool IsReceived(int dungeonId, int number) const;
  bool HasLeftRewards(int dungeonId) const;
  Progress GetProgress(int dungeonId, bool isRare) const;
  std::vector<Gift> GetGifts(int dungeonId) const;  // box by box
  std::vector<GiftData> GetGiftsOfBox(int dungeonId, int number) const;
};
