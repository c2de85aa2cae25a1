// The idols chosen by hand for one sales job, and which of its conditions they meet.
#pragma once
#include "Scripts/Common/MasterData/MstDispatchMission.h"

struct UserUnit;

class DispatchMissionTeam {
 public:
  using UnitRef = std::shared_ptr<UserUnit>;
  explicit DispatchMissionTeam(MstDispatchMission job = {}) : _job(std::move(job)) {}

  const MstDispatchMission& Job() const { return _job; }
  const std::vector<UnitRef>& Units() const { return _units; }  // in the order in which they were chosen
  int Size() const { return std::max(_job.unit_num - _job.other_unit_num, 0); }
  void Add(UnitRef unit);  // a full team lets the first one go
  void Remove(int64_t userUnitId);
  void Clear() { _units.clear(); }
  bool Has(int64_t userUnitId) const;
  bool HasCopyOf(const UserUnit& unit) const;

  std::array<int, 3> Camps() const { return {_job.camp_id_1, _job.camp_id_2, _job.camp_id_3}; }
  std::array<bool, 3> CampsMet() const;  // each idol meets one at most
  int RankedCount() const;
  bool IsRankMet() const { return RankedCount() >= _job.unit_rank_num; }
  bool IsReady() const;

 private:
  MstDispatchMission _job;
  std::vector<UnitRef> _units;
};
