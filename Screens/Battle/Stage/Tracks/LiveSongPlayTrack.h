// Starts the song and keeps the timeline with it.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseLiveEventTrack.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"

class LiveSongPlayTrack : public BaseLiveEventTrack {
 public:
  void Start(EventTimeline& timeline) override;
  const Operations& GetOperations() const override;
  void Play(LiveSongPlayParam playParam);
};
