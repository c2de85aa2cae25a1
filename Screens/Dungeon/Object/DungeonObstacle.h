// A picture that stands in the way.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonObstacle : public DungeonObjectBase {
 protected:
  void OnInit() override;
};
