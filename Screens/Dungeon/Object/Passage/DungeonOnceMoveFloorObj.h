// A pillar that rises or sinks once, when its plate is pressed.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class TP_onceMoveFloor;

class DungeonOnceMoveFloorObj : public DungeonObjectBase {
 public:
  void OnClick() override;
  void ChangeFloor();
  void AlreadyChangeFloor();  // without the show

 protected:
  void OnInit() override;

 private:
  bool StartsStanding() const { return DropID() == 1; }
  bool IsStanding() const { return _cell->CellData.is_pass != 1; }

  Engine::Ptr<TP_onceMoveFloor> _tpFloor;
  bool _hasMoved = false;
};
