// What the replies have told of the chronicle event, as far as its dungeon needs it.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"

class DungeonScenarioAPI {
 public:
  int EventID = 0;
  bool IsOpenGate = false;  // the castle gate is to open before the player's eyes
  ::MstDungeon MstDungeon;
  ::MstDungeonScenarioCamp MST_DUNGEON_SCENARIO_CAMP;
  Engine::Ptr<Engine::SceneObject> MissionAttention, BossChallengeAttention, RewardAttention;

  static DungeonScenarioAPI& Inst();
  void GetResult(const Engine::Value& reply);
  int GetCampId(int dungeonId) const;  // the only label that may enter; 0 for all
};
