/*
 * Sends a battle's faults to the engine log as errors, prefixed with "battle: ".
 */
#include "Screens/Battle/Simulation/BattleLog.h"

#include "Engine/Core/Errors.h"

void BattleLog::Error(const std::string& text) {
  Engine::Log::Write(Engine::LogType::ERROR, "battle: " + text);
}
