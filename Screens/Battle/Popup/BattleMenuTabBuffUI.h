// The effects on a unit's panel once more, with their names and what they do.
#pragma once
#include "Engine/Engine.h"

class BattleBuffUI;
class BattleUnitUI;

class BattleMenuTabBuffUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();
  void Set(const BattleUnitUI& unitUi);

 private:
  Engine::Ptr<BattleBuffUI> _buffUI;
};
