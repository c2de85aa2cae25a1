/*
 * Sends changes to the server and answers questions about levels and wearers from the user data.
 * The requests hand back the server's task and touch no list themselves, so LevelOf, WearersOf and
 * WornBy may give the old state until that task has been awaited. An idol is tied to her charm by
 * a row in USER_ARTIFACT_EQUIP_LIST, which is looked up by unit id.
 */
#include "Screens/Artifact/UserArtifactManager.h"

#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

Task<> UserArtifactManager::EquipArtifact(int artifactId, int64_t userUnitId) {
  return Server::Change("Artifact", "equipArtifact",
                        {{"artifact_id", artifactId}, {"user_unit_id", userUnitId}});
}
Task<> UserArtifactManager::SendTakeOffArtifactRequest(int64_t userUnitId) {
  return Server::Change("Artifact", "takeOffArtifact", {{"user_unit_id", userUnitId}});
}
// No charm id is sent, only the two idols, so the order of the arguments alone says who gives.
Task<> UserArtifactManager::ExchangeArtifact(int64_t giverUserUnitId, int64_t receiverUserUnitId) {
  return Server::Change("Artifact", "exchangeArtifact",
                        {{"user_unit_id_1", giverUserUnitId}, {"user_unit_id_2", receiverUserUnitId}});
}
Task<> UserArtifactManager::SendLevelUpArtifactRequest(int artifactId) {
  return Server::Change("Artifact", "levelUpArtifact", {{"artifact_id", artifactId}});
}

int UserArtifactManager::LevelOf(int artifactId) {
  auto owned = UserData::Inst().USER_ARTIFACT_LIST.Find(artifactId);
  return owned ? owned->level : 0;
}

std::vector<int64_t> UserArtifactManager::WearersOf(int artifactId) {
  std::vector<int64_t> wearers;
  for (auto& worn :
       UserData::Inst().USER_ARTIFACT_EQUIP_LIST.All(&UserArtifactEquip::artifact_id, artifactId))
    wearers.push_back(worn.user_unit_id);
  return wearers;
}

int UserArtifactManager::WornBy(int64_t userUnitId) {
  auto worn = UserData::Inst().USER_ARTIFACT_EQUIP_LIST.Find(userUnitId);
  return worn ? worn->artifact_id : 0;
}

// Category 0 fits everyone; any other must equal the idol's job id, so category 3 needs job 3.
bool UserArtifactManager::CanWear(const MstArtifact& artifact, const UserUnit& unit) {
  return artifact.category == 0 || artifact.category == int(unit.JobId());
}
