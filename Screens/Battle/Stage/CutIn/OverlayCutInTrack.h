// Moves the cut-in that covers the screen, and leaves its camera as it found it.
#pragma once
#include "Screens/Battle/Stage/CutIn/BaseCutInTrack.h"

class OverlayCutInTrack : public BaseCutInTrack {
 public:
  void Start(EventTimeline& timeline) override;
  void End(EventTimeline&) override { SetCameraOrthographicSize(_prevOrtho); }

 private:
  float _prevOrtho = 0;
};
