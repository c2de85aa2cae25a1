/*
 * Holds the chosen idols and works out from them, at each call, which conditions of the job they
 * meet; no result is stored, so a change of the team needs no further step.
 */
#include "Screens/DispatchMission/DispatchMissionTeam.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

void DispatchMissionTeam::Add(UnitRef unit) {
  if (int(_units.size()) >= Size() || HasCopyOf(*unit)) {
    // With a Size() of 0 the team is full while still empty, and nobody is added.
    if (_units.empty()) return;
    _units.erase(_units.begin());
  }
  _units.push_back(std::move(unit));
}
void DispatchMissionTeam::Remove(int64_t userUnitId) {
  std::erase_if(_units, [&](auto& unit) { return unit->user_unit_id == userUnitId; });
}
bool DispatchMissionTeam::Has(int64_t userUnitId) const {
  return std::ranges::count(_units, userUnitId, &UserUnit::user_unit_id) > 0;
}
bool DispatchMissionTeam::HasCopyOf(const UserUnit& unit) const {
  return std::ranges::count(_units, unit.unit_id, &UserUnit::unit_id) > 0;
}

std::array<bool, 3> DispatchMissionTeam::CampsMet() const {
  const auto camps = Camps();
  std::array<bool, 3> met{};
  for (size_t i = 0; i < camps.size(); ++i) {
    // The second place of one camp needs a second idol: camps 1, 1, 0 with one idol of camp 1 give
    // true, false, true.
    const auto wanted = std::count(camps.begin(), camps.begin() + i + 1, camps[i]);
    met[i] = camps[i] <= 0 ||
             std::ranges::count(_units, AppConstData::Unit::Camp(camps[i]), &UserUnit::CampId) >= wanted;
  }
  return met;
}
int DispatchMissionTeam::RankedCount() const {
  return int(std::ranges::count_if(_units, [this](auto& unit) { return unit->rank >= _job.unit_rank; }));
}
bool DispatchMissionTeam::IsReady() const {
  return int(_units.size()) >= Size() && IsRankMet() && std::ranges::count(CampsMet(), false) == 0;
}
