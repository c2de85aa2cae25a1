#include "Screens/Unit/RankUp/GrowthSyncRules.h"

#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using namespace AppConstData::Unit;
using Idol = std::shared_ptr<UserUnit>;

UnitFilter::List GrowthSyncRules::GetCandidates(UnitFilter::List units) {
  std::erase_if(units, [](const Idol& unit) {
    return unit->CampId() == Camp::PASCUE || unit->rank < int(Rank::ELITE);
  });
  SortBy(units, Descending{[](const Idol& unit) { return unit->rank; }},
         Descending{[](const Idol& unit) { return UnitStatusCalcUtil::GetTotalPower(*unit); }},
         Descending{[](const Idol& unit) { return int(unit->CampId()); }},
         [](const Idol& unit) { return unit->user_unit_id; });
  return units;
}
bool GrowthSyncRules::IsBonded(const UserUnit& candidate) {
  return std::ranges::any_of(UserData::Inst().GetUserUnitContainOnlyArcanaSampleList(),
                             [&](const Idol& guest) {
                               auto partner = guest->GetGrowthSyncUserUnit();
                               return partner && partner->user_unit_id == candidate.user_unit_id;
                             });
}
bool GrowthSyncRules::CanChoose(const UserUnit& guest, const UserUnit& candidate) {
  return !guest.IsGrowthSyncBase() && !IsBonded(candidate) && candidate.rank >= guest.rank;
}
