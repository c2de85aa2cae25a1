// Who can share a bond with a guest idol. While it lasts, the guest counts with her partner's rank and level.
#pragma once
#include "Scripts/Common/Unit/UnitFilter.h"

class GrowthSyncRules {
 public:
  static constexpr int NEED_GEM_AMOUNT_TO_UNSET_GROWTH_SYNC = 100;
  static UnitFilter::List GetCandidates(UnitFilter::List ownedUnits);  // the strongest first
  static bool IsBonded(const UserUnit& candidate);                     // with any guest, a lent one too
  static bool CanChoose(const UserUnit& guest, const UserUnit& candidate);
};
