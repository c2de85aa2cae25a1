// A crate that only a rolling ball can clear away.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class TP_BreakBox;

class DungeonBreakBox : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  bool IsBroken() const { return IsUsed(); }
  // It counts as broken at once, and is saved with the ball; it is seen to break after the delay.
  Engine::Task<> Break(float delay);

 protected:
  void OnInit() override;

 private:
  Engine::Ptr<TP_BreakBox> _tpBreakBox;
};
