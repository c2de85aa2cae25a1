// The player's sales jobs as the last reply tells them: one to a slot, with who is out on it.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"
#include "Scripts/Common/UserData/UserDispatchMission.h"

class APIResult;
class ItemIcon;

struct DispatchMissionLineup {
  enum class State { NON_DISPATCH, DISPATCH, CLEAR };
  static constexpr auto TICKET = AppConstData::Item::ItemId::DISPATCH_MISSION_ITEM_ID,
                        GEM = AppConstData::Item::ItemId::FREE_GEM;
  static constexpr int UpdateAlertRank = 5, PLAIN_RATE = 100;

  std::vector<MstDispatchMission> jobs;
  std::vector<UserDispatchMission> slots;
  std::optional<UserDispatchMissionStatus> status;
  bool isRewardUp = false;

  static DispatchMissionLineup Of(const APIResult& reply);
  static int64_t AffordableJobCount();

  const UserDispatchMission* SlotOf(const MstDispatchMission& job) const;
  State StateOf(const MstDispatchMission& job) const;
  int RateOf(const MstDispatchMission& job) const;
  int64_t RewardAmount(const MstDispatchMission& job) const {
    return job.item_num * RateOf(job) / PLAIN_RATE;
  }
  void ShowReward(const MstDispatchMission& job, ItemIcon& icon) const;

  // At most so many as a list shows: finished, waiting, running, each by priority.
  std::vector<MstDispatchMission> ShownJobs() const;
  bool IsOnAJob(int64_t userUnitId) const;
  bool HasCollectable() const;
  bool HasWaitingHighRank() const;
  bool HasWaitingAutoJob() const;
};
