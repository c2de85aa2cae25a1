// Against a boss: one of three score panels, by what the stage counts, and the fever.
#pragma once
#include "Engine/Engine.h"

class BattleBossBerserk;
class BattleBossFeverUI;
class BattleBossScore;
class BattleManager;
class BattleMaxScoreBossBerserk;
class BattleUnit;

class BattleBossUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<BattleManager> battle, const BattleUnit* bossBattleUnit);  // the boss may be none
  void SetFever(bool isOn);

 private:
  Engine::Ptr<BattleBossScore> BossScore;
  Engine::Ptr<BattleBossBerserk> BossBerserk;
  Engine::Ptr<BattleMaxScoreBossBerserk> MaxScoreBossBerserk;
  Engine::Ptr<BattleBossFeverUI> FeverUI;
};
