// While it lives, a draw is not disturbed: the back key is off and cleared missions wait with their toasts.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"

class GachaPresentationScope {
 public:
  GachaPresentationScope() { AllowMissionNotes(false); }
  ~GachaPresentationScope() { AllowMissionNotes(true); }
  GachaPresentationScope(const GachaPresentationScope&) = delete;

 private:
  static void AllowMissionNotes(bool on) {
    if (auto hub = Common::Inst()) hub->ClearMissionInfo.CanDisplay = on;
  }
  BackKeyOffScope _noBackKey;
};
