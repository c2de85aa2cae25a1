// While it lives, a draw is not disturbed: the back key is off and cleared missions wait with their toasts.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"

class GachaPresentationScope {
 public:
  GachaPresentationScope() { Allow(false); }
  ~GachaPresentationScope() { Allow(true); }
  GachaPresentationScope(const GachaPresentationScope&) = delete;

 private:
  static void Allow(bool on) {
    BackKeyAcceptor::SetEnabled(on);
    if (auto hub = Common::Inst()) hub->ClearMissionInfo.CanDisplay = on;
  }
};
