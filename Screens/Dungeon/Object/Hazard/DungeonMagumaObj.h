// A vent that covers a straight line of plain ground with the look of lava.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonMagumaObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void CreateLava();

 protected:
  void OnInit() override;
};
