/*
 * Builds a team for each job that is still to be sent out, one job after another. The constructor
 * gathers the idols who are on no job and a second list sorted by rank; Staff fills a job's places
 * in turn through Pick, and teams accepted so far stay in _taken. A job's outcome thus depends on
 * the jobs before it. A team that clashes with an earlier one is still reported, but it takes
 * nobody.
 */
#include "Screens/DispatchMission/DispatchMissionAutoController.h"

#include "Screens/DispatchMission/DispatchMissionLineup.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using Units = DispatchMissionAutoController::Units;

DispatchMissionAutoController::DispatchMissionAutoController(const DispatchMissionLineup& lineup)
    : _candidates(UserData::Inst().USER_UNIT_LIST.Records()) {
  // This has to come before the sort, since _lowestFirst is made from what is left.
  std::erase_if(_candidates, [&](auto& unit) { return lineup.IsOnAJob(unit->user_unit_id); });
  _lowestFirst = SortedBy(_candidates, &UserUnit::rank);
}

DispatchMissionAutoController::Results DispatchMissionAutoController::GetDispatchMissionAutoData(
    std::vector<MstDispatchMission> jobs, const DispatchMissionLineup& lineup, bool enableAutoOnly) {
  DispatchMissionAutoController controller(lineup);
  SortBy(jobs, Descending{&MstDispatchMission::rank}, &MstDispatchMission::dispatch_mission_id);
  Results results;
  for (auto& job : jobs) {
    auto* slot = lineup.SlotOf(job);
    if ((enableAutoOnly && !job.enable_auto) || (slot && slot->dispatched)) continue;
    const Units team = controller.Staff(job);
    // An empty team passes as free too, so the flag alone does not tell that a job can be filled.
    const bool isFree = std::ranges::none_of(team, [&](auto& unit) { return controller.IsTaken(unit); });
    if (isFree) controller._taken.insert(controller._taken.end(), team.begin(), team.end());
    results.push_back({job.dispatch_index, team, isFree});
  }
  return results;
}

Units DispatchMissionAutoController::Staff(const MstDispatchMission& job) const {
  std::vector camps{job.camp_id_1, job.camp_id_2, job.camp_id_3};
  std::erase_if(camps, [](int camp) { return camp <= 0; });
  // Places without a camp become 0: camps 2, 0, 0 with unit_num 2 give {2, 0}.
  camps.resize(size_t(std::max(job.unit_num, 0)));
  int allowance = job.unit_num - job.unit_rank_num;  // of idols who may miss the rank
  Units team;
  for (int camp : camps) {
    const bool needsRank = std::ranges::count_if(team, [&](auto& unit) {
                             return unit->rank >= job.unit_rank;
                           }) < job.unit_rank_num;
    auto unit = needsRank ? Pick(_candidates, camp, job.unit_rank, team) : Pick(_lowestFirst, camp, 0, team);
    // With unit_num 2 and unit_rank_num 1 the allowance is 1. If nobody of the first camp has the
    // rank, that place takes a lower idol, and the second place must then bring the rank.
    if (!unit && allowance-- > 0) unit = Pick(_candidates, camp, 0, team);
    if (!unit) return {};
    team.push_back(unit);
  }
  return team;
}
std::shared_ptr<UserUnit> DispatchMissionAutoController::Pick(const Units& order, int camp, int leastRank,
                                                              const Units& team) const {
  std::shared_ptr<UserUnit> taken;
  for (auto& unit : order) {
    if ((camp > 0 && int(unit->CampId()) != camp) || unit->rank < leastRank ||
        std::ranges::count(team, unit->unit_id, &UserUnit::unit_id) > 0)
      continue;
    if (!IsTaken(unit)) return unit;
    // Kept as a fallback, so that a clash can be told from a job whom nobody fits.
    if (!taken) taken = unit;
  }
  return taken;
}
