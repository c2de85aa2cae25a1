// One visit of a dungeon: its master records, and how far the player has come in it.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"

class DungeonModel : public DungeonRewardLists {
 public:
  int DungeonID = 0;
  ::MstDungeon MstDungeon;
  MstDungeonMap MstMap;
  std::vector<MstDungeonObj> MstDungeonObjList;
  std::vector<MstDungeonAdv> MstDungeonAdvList;
  std::vector<MstDungeonAdvSub> MstDungeonAdvSubList;
  ::UserDungeon UserDungeon;
  std::vector<UserDungeonEnemyTmp> UserDungeonEnemyTmpList;
  ::UserDungeonCellStateList UserDungeonCellStateList;
  ::UserDungeonCellReleaseList UserDungeonCellReleaseList;
  ::UserDungeonAdvLogList UserDungeonAdvLogList;
  ::UserDungeonCellRootList UserDungeonCellRootList;
  UserDungeonUserUnit UserDungeonReviveUnit;
  Engine::Event<bool> OnReceivedReward;  // whether it is rare

  void SetDungeonId(int dungeonId) { DungeonID = dungeonId; }
  void SetData(const APIResult& reply);
  void UpdateMapData(MstDungeonMap map) { MstMap = std::move(map); }
  void UpdateReviveData(const UserDungeonUserUnit& unit) { UserDungeonReviveUnit = unit; }
  void AddRewardData(const UserDungeonReward& reward);
  Progress GetRewardProgressCount() const { return GetProgress(DungeonID, false); }
  Progress GetRewardProgressRareCount() const { return GetProgress(DungeonID, true); }

  const MstDungeonObj* FindObj(int objectId) const;
  bool IsReleased(UserDungeonPoint cell) const;
  void AddRelease(UserDungeonPoint cell);
  std::string GetScript(int category, int id) const;  // empty when there is no such story
  bool HasAdvLog(int category, int id) const;
  bool AddAdvLog(int category, int id);  // false when it was there
  // Stores the idols that are on offer; they wear what the player's strongest wear.
  void SetHelperUnits(const APIResult& reply) const;
};
