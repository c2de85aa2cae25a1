#include "Screens/Dungeon/DungeonScenarioAPI.h"

using namespace Engine;

static const OnNewPlayer forget([] { DungeonScenarioAPI::Inst() = {}; });

DungeonScenarioAPI& DungeonScenarioAPI::Inst() {
  static DungeonScenarioAPI store;
  return store;
}
void DungeonScenarioAPI::GetResult(const Value& reply) {
  auto& block = reply["DungeonScenario"];
  EventID = block["EventID"].Or(EventID);
  IsOpenGate = block["IsOpenGate"].Or(IsOpenGate);
  if (auto& camp = block["MstDungeonScenarioCamp"]; !camp.IsNil()) Fill(MST_DUNGEON_SCENARIO_CAMP, camp);
}
int DungeonScenarioAPI::GetCampId(int dungeonId) const {
  return MST_DUNGEON_SCENARIO_CAMP.dungeon_id == dungeonId ? MST_DUNGEON_SCENARIO_CAMP.camp_id : 0;
}
