// Turns every revolving door of the map by one step.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonRotationDoorSwitchObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override { OpenPrompt({.OnArrived = {this, &DungeonRotationDoorSwitchObj::SwitchOn}}); }

 protected:
  void OnInit() override;

 private:
  Engine::Task<> SwitchOn();
};
