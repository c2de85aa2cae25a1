// Writes the milestones of a battle to the log, in colour.
#pragma once
#include "Screens/Battle/BattleManager.h"

class UnitList;

namespace BattleDebugLog {
using PlayMode = BattleManager::BattlePlayMode;

// Units go unnamed in logs.
inline std::string UnitName(const BattleUnit&) { return {}; }
inline std::string UnitNames(const UnitList&, std::string_view /*separator*/) { return {}; }
const char* FieldBgBattleName(int fieldBgBattleId);

void Notice(const std::string& log);
void Alert(const std::string& log);
void Error(const std::string& log);
void TraceInvoke(const std::string& log);

void Launch(const BattleStartParams& startParams, PlayMode playMode, bool isExistAlart);
void LaunchResponse(const BattleStartParams& startParams, PlayMode playMode);
void LaunchBgLiveAlert();
void LaunchDestoryBattleManager();
void Start(const BattleSimulation& battle);
void Finish(const BattleSimulation& battle);
}  // namespace BattleDebugLog
