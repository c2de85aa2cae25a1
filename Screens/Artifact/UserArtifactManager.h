// Asks the server to change who wears a charm, or to raise it. Each call ends once the reply is merged.
#pragma once
#include "Engine/Engine.h"

struct MstArtifact;
struct UserUnit;

class UserArtifactManager {
 public:
  static Engine::Task<> EquipArtifact(int artifactId, int64_t userUnitId);  // in place of what she wears
  static Engine::Task<> SendTakeOffArtifactRequest(int64_t userUnitId);
  static Engine::Task<> ExchangeArtifact(int64_t giverUserUnitId, int64_t receiverUserUnitId);
  static Engine::Task<> SendLevelUpArtifactRequest(int artifactId);

  static int LevelOf(int artifactId);  // 0 for one that is not owned
  static std::vector<int64_t> WearersOf(int artifactId);
  static int WornBy(int64_t userUnitId);  // 0: none
  static bool CanWear(const MstArtifact& artifact, const UserUnit& unit);
};
