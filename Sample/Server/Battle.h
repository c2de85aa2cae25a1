// How the sample server describes battles: units, stages and whole start replies.
#pragma once
#include "Sample/Server/Content.h"
#include "Scripts/Const/UnitConst.h"

namespace Sample {
// An idol or an enemy in a slot (1 to 5) of a team. Its figures grow by a twentieth with each level.
Content::Map MakeBattleUnit(int unitId, UnitConst::TeamType team, int slot, int level);
// The reply to the start of a battle on a stage of the main story; `idols` are ids and levels by slot, 0 for
// nobody.
Content::Map BattleStart(int area, int stage, const std::vector<std::pair<int, int>>& idols, int seed);
std::vector<int> AllBattleIdols();
}  // namespace Sample
