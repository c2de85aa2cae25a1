// Where a warp puts the unit down.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Const/DungeonConst.h"

class DungeonWarpEndObj : public DungeonObjectBase {
 public:
  float OffsetPosBackward() const override { return DungeonConst::ObjectBackwardDiff::CARPET_OBJECT; }
  Engine::Task<> WarpEnd();

 protected:
  void OnInit() override;
};
