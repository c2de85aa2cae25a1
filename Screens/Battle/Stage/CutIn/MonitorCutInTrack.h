// Moves the cut-in on a screen of the stage.
#pragma once
#include "Screens/Battle/Stage/CutIn/BaseCutInTrack.h"

class MonitorCutInTrack : public BaseCutInTrack {
 public:
  void Start(EventTimeline& timeline) override;
  const Operations& GetOperations() const override;
  void SetAnimationTime(float seconds);
};
