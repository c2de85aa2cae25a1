// A torch that lights the cells around it for good. A map with torches is dark wherever the unit is not.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonTorchObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;
  void LoadTorchON();

 protected:
  void OnInit() override;

 private:
  Engine::Task<> TorchON();
  void ShowFlame();
};
