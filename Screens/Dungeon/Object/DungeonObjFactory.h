// Makes the object that a cell's description names.
#pragma once
#include "Engine/Engine.h"

class BaseCell;
class DungeonObjectBase;

class DungeonObjFactory {
 public:
  // None for a record that is missing or of no kind.
  static Engine::Ptr<DungeonObjectBase> Create(Engine::Ptr<BaseCell> baseCell);
};
