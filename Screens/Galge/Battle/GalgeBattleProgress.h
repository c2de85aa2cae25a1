// The way of a memorial story's battle: from its map over the party screen and the scene before, to the
// result.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Galge/Data/GalgeBattleData.h"

struct UserUnit;

namespace GalgeBattleProgress {
// Lays the party screen over the map. Nothing that it is given depends on the map, which a watched live
// takes away.
Engine::Task<> ShowReadyBattle(GalgeBattleReadyData battleReadyData, Engine::Token token);
std::vector<std::shared_ptr<UserUnit>> GetActivePlayerUserUnitList(const APIResult& battleReadyResult);
int64_t CalcTotalPower(const UserUnit& unit, int stamina);  // tired idols have less
}  // namespace GalgeBattleProgress
