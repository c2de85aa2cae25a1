// A revolving door. Its pose decides which of its neighbours can be entered: every other one, or none.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class TP_RotationDoor;

class DungeonRotationDoorObj : public DungeonObjectBase {
 public:
  void LoadRotationState();
  void ChangeDoor();  // one step on

 protected:
  void OnInit() override;

 private:
  int Pose() const { return State() > 0 ? State() - 1 : DetailID(); }
  void ChangePass();

  Engine::Ptr<TP_RotationDoor> _tpRotationDoorObj;
};
