/*
 * Builds missions from master data and the player's record, and puts them in order for the lists.
 * Ordered and Recommended work on copies of the list, so the caller's own list is left as it was.
 */
#include "Screens/EventScenario/Mission/ChronicleMission.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

// Tag and gifts are not set here; the caller must fill them in, or the mission matches no kind in
// Recommended.
ChronicleMission::ChronicleMission(int eventId, MstEventScenarioMission master,
                                   const UserEventScenarioMission* record)
    : master(std::move(master)),
      eventId(record ? record->event_id : eventId),
      count(record ? record->clear_count : 0),
      status(record ? Status(record->status) : Status::DEFAULT) {}

std::vector<int> ChronicleMission::ReceivableIds(const List& missions) {
  std::vector<int> ids;
  for (auto& mission : missions)
    if (mission.JoinsReceiveAll()) ids.push_back(mission.master.mission_id);
  return ids;
}

ChronicleMission::List ChronicleMission::Ordered(List missions) {
  // The partition returns the part that is not cleared, so the cleared ones end where rest begins.
  // Reversing them turns 2, 5 into 5, 2; the second partition then moves the received ones to the
  // end.
  const auto rest = std::ranges::stable_partition(missions, &ChronicleMission::IsCleared);
  std::reverse(missions.begin(), rest.begin());
  std::ranges::stable_partition(rest, std::not_fn(&ChronicleMission::IsReceived));
  return missions;
}

ChronicleMission::List ChronicleMission::Recommended(List missions, DateTime eventOpen) {
  std::erase_if(missions, [&](const ChronicleMission& mission) {
    const DateTime from = eventOpen.AddDays(mission.master.recommendation_open_pass_day);
    return mission.master.recommendation_priority == 0 || mission.IsReceived() ||
           !ServerTimeKeeper::Inst().IsCheckOver(from);
  });
  SortBy(missions, [](auto& mission) { return mission.master.recommendation_priority; });

  List picked;
  // Three rounds are enough even if just one kind is present, since each round can take one
  // mission of a kind.
  for (size_t pass = 0; pass < DISPLAY_MISSION_COUNT; ++pass)
    for (Tag kind : {Tag::EVENT_DUNGEON, Tag::TAG_EVENT_STAGE, Tag::BOSS}) {
      // The list is sorted by priority, so the first match is the best one left; erasing it lets
      // the next round find the runner-up.
      const auto best = std::ranges::find(missions, kind, &ChronicleMission::tag);
      if (best == missions.end() || picked.size() == DISPLAY_MISSION_COUNT) continue;
      picked.push_back(std::move(*best));
      missions.erase(best);
    }
  return picked;
}
