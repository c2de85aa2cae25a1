// What an idol of the player is worth: her base stats at the reference rank and level, and eleven shares on
// them.
#pragma once
#include <string>
#include <vector>

#include "Engine/Data/Map.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/Status.h"

struct UserHotelInterior;
struct UserUnit;

class UnitStatusCalcUtil {
 public:
  static int64_t GetTotalPower(const UserUnit& userUnit);
  static Status GetTotalStatus(const UserUnit& userUnit);
  // As it will be at another rank, level and potential: what a preview promises is what comes.
  static Status GetTotalStatusByLevel(const UserUnit& userUnit, int rank, int level, int potentialLevel);
  // The parts of the total, by their names on the screen.
  static Engine::Map<std::string, Status> GetTotalStatusByLevelDict(const UserUnit& userUnit);

  static Status GetReferenceBaseStatus(const UserUnit& userUnit);
  static Status GetEquipStatus(const UserUnit& userUnit);
  static Status GetExclusiveEquipStatus(const UserUnit& userUnit);
  static Status GetArtifactStatus(const UserUnit& userUnit);
  static Status GetInteriorStatus(const UserUnit& userUnit);
  static Status GetInteriorStatusDict(int unit_id, const Status& baseStatus,
                                      const RecordList<UserHotelInterior>& interiorList);
  static Status GetJobBuffStatus(const UserUnit& userUnit);
  static Status GetUnitDiaryStatus(const UserUnit& userUnit);
  static Status& CalcMuseumBonusStatus(const UserUnit& userUnit, Status& status);
  static Status GetPotentialStatus(const UserUnit& userUnit);
  static Status GetTrustStatus(const UserUnit& userUnit);
  static Status GetMemorySeriesStatus(const UserUnit& userUnit);
  static Status GetMemoryStatus(const UserUnit& userUnit);
  static Status GetPvpGloryBuffStatus(const UserUnit& userUnit);

 private:
  struct Shares;
};
