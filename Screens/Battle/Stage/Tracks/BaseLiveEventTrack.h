// A track of a song's timeline: it reaches the stage through the live event manager of the main actor.
#pragma once
#include "Libraries/Orrel/EventTimeline/TrackCommander.h"

class LiveEventManager;

class BaseLiveEventTrack : public TrackCommander {
 public:
  void Start(EventTimeline& timeline) override;
  void End(EventTimeline&) override {}
  void Reset() override {}

 protected:
  LiveEventManager& LiveEvent() const;  // fails when the main actor has none
  Engine::Ptr<LiveEventManager> _liveEvent;
};
