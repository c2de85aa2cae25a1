// What the row and the window of a chronicle stage both know of it, and what this device remembers.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstEventScenario.h"

struct MstEnemyGroup;

namespace ChronicleStage {
std::vector<GiftData> RewardsOf(const MstEventScenarioStage& stage);
std::vector<const MstEnemyGroup*> EnemiesOf(const MstEventScenarioStage& stage, int battleIndex);

bool WasChallenged(const MstEventScenarioStage& stage);
void MarkChallenged(const MstEventScenarioStage& stage);
bool PlaysStory(const MstEventScenarioStage& stage);
void SetStorySkipped(const MstEventScenarioStage& stage, bool isSkipped);
}  // namespace ChronicleStage
