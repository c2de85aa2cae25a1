// Chooses idols for sales jobs by itself: the highest jobs first, and no better idols than a job asks for.
#pragma once
#include "Scripts/Common/MasterData/MstDispatchMission.h"

struct DispatchMissionLineup;
struct UserUnit;

class DispatchMissionAutoController {
 public:
  using Units = std::vector<std::shared_ptr<UserUnit>>;
  struct DispatchMissionAutoData {
    int dispatchIndex = 0;
    Units SelectedUserUnitList;     // empty when the job cannot be filled
    bool IsDispatchMission = true;  // false when it needs an idol whom an earlier job has taken
  };
  using Results = std::vector<DispatchMissionAutoData>;

  static Results GetDispatchMissionAutoData(std::vector<MstDispatchMission> jobs,
                                            const DispatchMissionLineup& lineup, bool enableAutoOnly);

 private:
  explicit DispatchMissionAutoController(const DispatchMissionLineup& lineup);
  Units Staff(const MstDispatchMission& job) const;
  // The first who fits and is not on the team; one whom no job has taken, if there is such a one. Camp 0 is
  // any.
  std::shared_ptr<UserUnit> Pick(const Units& order, int camp, int leastRank, const Units& team) const;
  bool IsTaken(const std::shared_ptr<UserUnit>& unit) const { return std::ranges::count(_taken, unit) > 0; }

  Units _candidates, _lowestFirst, _taken;
};
