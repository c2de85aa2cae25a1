// A gate that the chronicle event opens.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class TP_CastleGate;

class DungeonCastleGate : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;
  void LoadCastleGate(bool isOpen);
  Engine::Task<> Inactivate();  // opens it before the player's eyes

 protected:
  void OnInit() override;

 private:
  Engine::Ptr<TP_CastleGate> _tpGate;
};
