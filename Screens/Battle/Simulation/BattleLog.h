// Faults in a battle's content or records: logged, never thrown through a tick.
#pragma once
#include <string>

namespace BattleLog {
void Error(const std::string& text);
}
