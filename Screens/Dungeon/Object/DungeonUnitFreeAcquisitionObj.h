// Offers idols of whom one joins the party for this run.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonUnitFreeAcquisitionObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;

 protected:
  void OnInit() override;

 private:
  Engine::Task<> ApplyHelperUnit();
  Engine::Task<> Borrow(int unitPositionId);  // counted from 1
};
