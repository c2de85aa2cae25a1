#include "Screens/Battle/Stage/Tracks/BaseLiveEventTrack.h"

#include "Libraries/Orrel/EventTimeline/EventTimeline.h"
#include "Screens/Battle/Stage/LiveEventManager.h"

using namespace Engine;

void BaseLiveEventTrack::Start(EventTimeline& timeline) {
  auto actor = timeline.MainActor();
  _liveEvent = actor ? actor->GetInChildren<LiveEventManager>() : Ptr<LiveEventManager>();
}
LiveEventManager& BaseLiveEventTrack::LiveEvent() const {
  if (!_liveEvent) throw std::runtime_error("the timeline's main actor has no live event manager");
  return *_liveEvent;
}
