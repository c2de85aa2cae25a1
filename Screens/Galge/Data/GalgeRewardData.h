// The rewards of one story's lives, by their step and in the order in which the server lists them.
#pragma once
#include "Screens/Galge/Data/MstGalge.h"

class GalgeRewardData {
 public:
  using Sets = std::vector<MstGalgeRewardSet>;
  struct GalgeReward {
    ::GiftData GiftData;
    bool IsReceived = false;
    static std::vector<GalgeReward> GetGiftReceivedList(const Sets& sets,
                                                        const std::vector<int>& receivedIds);
  };
  using Rewards = std::vector<GalgeReward>;

  GalgeRewardData() = default;
  GalgeRewardData(int galgeId, const APIResult& setsByStep);
  int GalgeId() const { return _galgeId; }
  Sets GetRewardList() const;  // of all steps
  Sets GetRewardList(int step) const;
  Sets GetPickUpRewardList() const;

 private:
  int _galgeId = 0;
  Engine::Map<int, Sets> _sets;
};
