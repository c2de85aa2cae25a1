// Strikes the iron ball in front of it. The ball smashes boxes, and sets a ball that it meets rolling in
// turn.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class BaseCell;
class TP_Hammer;

class DungeonHammer : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;

 protected:
  void OnInit() override;

 private:
  struct Roll {
    Engine::Ptr<BaseCell> Stop;
    int Count = 0;                   // the cells that it looked at: one more than it passes
    Engine::Ptr<BaseCell> NextBall;  // where the one stands that it runs into
  };
  Engine::Task<> UseHammer(Engine::Ptr<BaseCell> nextCell);
  Roll Trace(Engine::Ptr<BaseCell> baseCell);
  Engine::Task<> ShootIronBall(Engine::Ptr<BaseCell> baseCell);
  Engine::Task<> Strike();

  Engine::Ptr<TP_Hammer> _tpHammer;
};
