// The screen of a watched battle. The battle itself belongs to the launcher and outlives it.
#pragma once
#include "Engine/Engine.h"

class BattleScreen : public Engine::Component {
 public:
  static void Build(Engine::Ptr<BattleScreen>) {}  // the battle builds its display when it is there

 protected:
  void OnCreate() override;
  void OnDestroy() override;
};
