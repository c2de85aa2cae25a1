// Rules of an idol's potential, and the interior skill that it grants.
#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"

struct MstUnitPotential;

namespace UnitPotentialConst {
inline constexpr int LevelEnableUnitPotential = 12, MaxLevel = 30;
inline constexpr int ItemIDReset = 8273010;
inline constexpr int JobEnableUnitPotential[] = {1, 2, 3, 4, 5};

ENUM(StarType, Blue, Gold)
constexpr StarType GetStandType(int potentialLevel) {
  return potentialLevel == 1 || potentialLevel % 5 == 0 ? StarType::Gold : StarType::Blue;
}

struct InteriorSkillInfo {
  std::string name;
  int level = 0;
};
// The interior skill that a step of potential grants to the idol.
InteriorSkillInfo GetInteriorSkillInfo(int unitId, const MstUnitPotential& mstUnitPotential);
int GetInterirorSkillLevel(int unitId, int potentialLevel);
std::vector<int> GetUnlockInteriorSkillPotentialLevelList(int unitId);
}  // namespace UnitPotentialConst
