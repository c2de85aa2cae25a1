// An idol who waits on the map and has a story to tell.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonUnitModelController;

class DungeonUnitObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;
  Engine::Task<> Load();  // her figure
  void LightLoad();
  Engine::Task<> EventLight();  // she lights the whole map for good

 protected:
  void OnInit() override;

 private:
  void LightOn();
  Engine::Task<> PlayAnimationAndAdv();

  Engine::Ptr<DungeonUnitModelController> _unitController;
};
