// The time that is left of the battle.
#pragma once
#include "Engine/Engine.h"

class BattleManager;

class BattleTimeUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<BattleManager> battle) { _battle = battle; }
  static std::string TimeText(float timeLeft);  // a second that has begun counts

 protected:
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::Label> _txtTime;
  Engine::Ptr<BattleManager> _battle;
  int _shownSeconds = -1;
};
