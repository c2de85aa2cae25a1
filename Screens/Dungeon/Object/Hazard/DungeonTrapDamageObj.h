// A trap that hurts the idols of one label, once. A story can disarm all of a label; the camera goes to the
// lead trap.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonTrapDamageObj : public DungeonObjectBase {
 public:
  bool IsStop() const override { return !IsUsed(); }
  void OnReached() override;
  void OnClick() override;
  bool IsLead() const { return DropID() == 1; }
  bool IsFollower() const { return DropID() == 0; }
  Engine::Task<> TrapBreakCamera();
  Engine::Task<> TrapBreak();
  static Engine::Value::Map DescribeVictims(int camp);  // as the request lists them

 protected:
  void OnInit() override;

 private:
  std::string LabelName() const;
  Engine::Task<> TrapOn();
  void Disarm();
};
