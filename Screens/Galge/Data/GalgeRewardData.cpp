/*
 * Sorts the reward sets of a reply by step and hands out copies of them, for one step, for all
 * steps, or only the featured ones.
 */
#include "Screens/Galge/Data/GalgeRewardData.h"

using namespace Engine;

GalgeRewardData::GalgeRewardData(int galgeId, const APIResult& setsByStep) : _galgeId(galgeId) {
  for (auto& [step, sets] : setsByStep.Entries())
    _sets.Set(Value(step).Or(0), sets.Rows<MstGalgeRewardSet>());
}
GalgeRewardData::Sets GalgeRewardData::GetRewardList() const {
  Sets all;
  for (auto& [step, sets] : _sets) all.insert(all.end(), sets.begin(), sets.end());
  return all;
}
GalgeRewardData::Sets GalgeRewardData::GetRewardList(int step) const {
  // A step without rewards gives an empty list, not an error.
  auto* sets = _sets.Find(step);
  return sets ? *sets : Sets{};
}
GalgeRewardData::Sets GalgeRewardData::GetPickUpRewardList() const {
  Sets sets = GetRewardList();
  std::erase_if(sets, std::not_fn(&MstGalgeRewardSet::IsPickUp));
  return sets;
}

// Keeps the order and length of sets: for reward ids 4, 5 and 6 with 5 received, only the second
// entry is marked.
GalgeRewardData::Rewards GalgeRewardData::GalgeReward::GetGiftReceivedList(
    const Sets& sets, const std::vector<int>& receivedIds) {
  Rewards rewards;
  for (auto& set : sets)
    rewards.push_back({set.GetGiftData(), std::ranges::count(receivedIds, set.reward_id) > 0});
  return rewards;
}
