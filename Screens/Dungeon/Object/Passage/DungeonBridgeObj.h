// A piece of a bridge that a story raises. The camera goes to the lead piece of its group.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Const/DungeonConst.h"

class DungeonBridgeObj : public DungeonObjectBase {
 public:
  float OffsetPosBackward() const override { return DungeonConst::ObjectBackwardDiff::CARPET_OBJECT; }
  bool IsLead() const { return DropID() == 1; }
  bool IsFollower() const { return DropID() == 0; }
  Engine::Task<> BridgeOn();
  Engine::Task<> BridgeOnCamera();

 protected:
  void OnInit() override;

 private:
  void SetBuilt();
  Engine::Task<> ScaleUp();
};
