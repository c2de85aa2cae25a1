#include "Screens/EventTop/Cheering/EventCheeringMission.h"

using namespace Engine;

std::vector<EventCheeringMission> EventCheeringMission::Ordered(std::vector<EventCheeringMission> missions,
                                                                const std::vector<int>& justReceived) {
  SortBy(missions, Descending{&EventCheeringMission::priority});
  auto done =
      std::ranges::stable_partition(missions, [](auto& mission) { return !mission.IsAllCleared(); }).begin();
  std::reverse(missions.begin(), done);
  std::stable_partition(missions.begin(), done, [&](auto& mission) {
    return mission.EnableReceiveReward() ||
           (!mission.IsPointMission() && std::ranges::count(justReceived, mission.mission_id - 1));
  });
  return missions;
}
