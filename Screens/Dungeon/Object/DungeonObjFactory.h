// Makes the object that a cell's description names.
#pragma once
#include "Engine/Engine.h"

class BaseCell;
class DungeonObjectBase;

class DungeonObjFactory {
 public:
  static Engine::Ptr<DungeonObjectBase> Create(
      Engine::Ptr<BaseCell> baseCell);  // none for a record that is missing or of no kind
};
