// A gate that breaks once stories have handed out enough orbs. Its cell's state counts them.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class TP_gate;

class DungeonGateObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;
  bool IsBrokenGate() const { return State() >= CoinMax(); }
  Engine::Task<> TakeOrb();  // counts it at once, tells of it, and opens with the last

 protected:
  void OnInit() override;

 private:
  int CoinMax() const { return DetailID(); }
  Engine::Task<> GateBreak();
  Engine::Task<> Rattle();

  Engine::Ptr<TP_gate> _tpGate;
};
