/*
 * Turns a door through its poses and rewrites the pass flags of the neighbouring cells to match.
 * The door's own cell stays closed.
 */
#include "Screens/Dungeon/Object/Switch/DungeonRotationDoorObj.h"

#include "Screens/Dungeon/Gimmick/TP_RotationDoor.h"
#include "Screens/Dungeon/Map/DungeonMap.h"

using namespace Engine;

void DungeonRotationDoorObj::OnInit() {
  Map().ObjRotationList.Add(this);
  _tpRotationDoorObj = CreateLookWith<TP_RotationDoor>();
  SetPass(false);
}
void DungeonRotationDoorObj::LoadRotationState() {
  _tpRotationDoorObj->Init(Pose());
  ChangePass();
}
void DungeonRotationDoorObj::ChangeDoor() {
  const int pose = Pose() + 1 >= TP_RotationDoor::POSES ? 0 : Pose() + 1;
  // Stored one higher because state 0 means not yet turned and makes Pose fall back to DetailID;
  // pose 0 is saved as 1.
  State() = pose + 1;
  ChangePass();
  _tpRotationDoorObj->ChangeAnimation(pose);
}
void DungeonRotationDoorObj::ChangePass() {
  constexpr int POSE_EVEN_OPEN = 0, POSE_ODD_OPEN = 2;
  // Pose 0 opens the even directions, pose 2 the odd ones, and other poses close them all.
  for (int direction = 0; direction < DungeonMap::DIRECTIONS; ++direction)
    if (auto next = Map().GetNextCell(*_cell, direction))
      next->CellData.is_pass = Pose() == (direction % 2 == 0 ? POSE_EVEN_OPEN : POSE_ODD_OPEN);
}
