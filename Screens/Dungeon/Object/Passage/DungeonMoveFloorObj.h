// A lift between the two floors, which its lever moves with whoever stands on it.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Const/DungeonConst.h"

class DungeonMoveFloorObj : public DungeonObjectBase {
 public:
  bool IsJustObstacle() const {
    return DungeonConst::JudgeIsVisuallyFirstFloorGimmick(MstDungeonObj);
  }  // bars or lets pass, but stays where it is
  float OffsetPosBackward() const override;
  void ChangeSwitch();

 protected:
  void OnInit() override;
  void OnEnable() override { ShowFloor(); }
  void OnStart() override { ShowFloor(); }

 private:
  bool IsUp() const { return _cell->CellData.floor == DungeonCell::UPPER_FLOOR; }
  void FlipFloor() { _cell->CellData.floor = _cell->CellData.floor % 2 + 1; }
  void ShowFloor();
  Engine::Task<> Move();

  Engine::Ptr<Engine::Animator> _animator;
};
