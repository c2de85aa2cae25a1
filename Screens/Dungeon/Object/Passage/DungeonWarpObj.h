// Sends whoever steps on it to the warp end of its number. A bus is a warp, too.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonWarpEndObj;

class DungeonWarpObj : public DungeonObjectBase {
 public:
  bool IsBus() const { return MstDungeonObj.object_id >= 13120 && MstDungeonObj.object_id <= 13129; }
  float OffsetPosBackward() const override;
  bool IsStop() const override { return true; }
  void OnReached() override;

 protected:
  void OnInit() override { CreateLook(); }

 private:
  Engine::Task<> Warp(Engine::Ptr<DungeonWarpEndObj> target);
};
