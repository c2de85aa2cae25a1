// Gives the battle its cue.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseLiveEventTrack.h"

class LiveControlTrack : public BaseLiveEventTrack {
 public:
  void Start(EventTimeline& timeline) override;
  const Operations& GetOperations() const override;
  void CallBattleStart();
  void PlayExSkillEffect(int) {}  // recorded in timelines, without effect here
  void RecordMovie(std::string, float, bool, bool) {}

 private:
  bool _isCalledBattleStart = false;
};
