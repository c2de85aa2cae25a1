// Base of the points that restore the party once, and then go.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonRecoveryPoint : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;

 protected:
  static constexpr float EFFECT_TIME = 2;
  virtual const char* ActionText() const = 0;
  virtual Engine::Task<> Use() = 0;
  void OnInit() override;
  Engine::Task<> Inactivate();
};
