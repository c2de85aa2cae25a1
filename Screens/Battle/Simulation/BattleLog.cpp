#include "Screens/Battle/Simulation/BattleLog.h"

#include <cstdio>

void BattleLog::Error(const std::string& text) { std::fprintf(stderr, "battle: %s\n", text.c_str()); }
