// The pictures that stand for a combatant in the battle's views.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UnitConst.h"

class BattleUnit;

namespace BattleUnitPictures {
std::string Icon(const BattleUnit& unit);                                    // an address
std::string SkillIcon(const BattleUnit& unit, UnitConst::SkillIndex index);  // empty for a slot without one
Engine::Picture CampIcon(const BattleUnit& unit);                            // none outside of the game
}  // namespace BattleUnitPictures
