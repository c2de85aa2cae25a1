// Who may be stationed on a venue of the tour, and the icon and words that say so.
#pragma once
#include "Engine/Engine.h"

class LegionCell;
class UnitListIcon;
struct MstLegionObject;
struct UserUnit;

namespace LegionPlacement {
bool Qualifies(const UserUnit& idol, const LegionCell& cell, int lowerRank);
std::string ConditionText(const LegionCell& cell, int lowerRank);  // two lines
void ShowCondition(UnitListIcon& icon, const LegionCell& cell, int lowerRank);
void ShowYieldLevel(Engine::Ptr<Engine::Image> image, const MstLegionObject& object);
}  // namespace LegionPlacement
