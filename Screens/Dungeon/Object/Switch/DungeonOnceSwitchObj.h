// A plate that is pressed for good by stepping on it, and moves the pillars of its number.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonOnceMoveFloorObj;

class DungeonOnceSwitchObj : public DungeonObjectBase {
 public:
  bool IsStop() const override { return !IsUsed(); }
  void OnReached() override;
  void OnClick() override;
  void IsOn();  // moves the pillars again for a plate that was pressed before

 protected:
  void OnInit() override;

 private:
  Engine::Task<> SwitchGround();
  std::vector<Engine::Ptr<DungeonOnceMoveFloorObj>> LinkedFloors() const;
};
