// Who can bloom, and what each step of it costs.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Scripts/Common/MasterData/Table.h"

struct MstUnitPotential;

class UnitPotentialUtil {
 public:
  struct Cost {
    int itemId = 0;
    int64_t amount = 0;
  };
  static bool IsAvailable(int grade, int rank);
  // The same, and tells the player why not.
  static bool CheckGrade(int grade);
  static bool CheckAvailable(int grade, int rank);

  static Table<MstUnitPotential> StepsOf(int job);  // in the order of their levels
  static const MstUnitPotential* FindStep(int job, int potentialLevel);
  static std::string GetDescription(int unitId, const MstUnitPotential& step);
  // A cost may name the first of all crystals of a rank: the idol then pays with her own.
  static std::vector<Cost> GetCosts(const MstUnitPotential& step, int unitId);
  static bool CanPay(const MstUnitPotential& step, int unitId);
};
