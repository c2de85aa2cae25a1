// A ball that hammers roll about. Wherever it comes to rest, its top belongs to the upper floor. Its own cell
// stays the one where it began.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class BaseCell;
class TP_IronBall;

class DungeonIronBall : public DungeonObjectBase {
 public:
  static constexpr float START_DELAY = 0.35f, TIME_PER_CELL = 0.1f;
  static float TimeToStop(int cellCount) { return START_DELAY + TIME_PER_CELL * float(cellCount); }

  bool IsStopFront() const override { return true; }
  Engine::Task<> Move(Engine::Ptr<BaseCell> stopCell, int direction, int cellCount);
  // When the map is built: first the one for all balls, then the other.
  void LeaveHomeIfMoved();
  void LoadIronBallState();

 protected:
  void OnInit() override;

 private:
  Engine::Ptr<BaseCell> MovedTo() const;  // none while it is at home
  void RecordMove(BaseCell& from, BaseCell& to);

  Engine::Ptr<TP_IronBall> _ironBallObj;
};
