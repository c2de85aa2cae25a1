// Starts the song and keeps the timeline with it.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseLiveEventTrack.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"

class LiveSongPlayTrack : public BaseLiveEventTrack {
 public:
  void Start(EventTimeline& timeline) override;
  const Operations& GetOperations() const override;
  void Play(LiveSongPlayParam playParam);

 private:
  // The song may go on after this track: an editor puts another timeline in its place.
  std::shared_ptr<double> _diffStartDspClock = std::make_shared<double>(0);
};
