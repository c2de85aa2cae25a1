// Asks before the easy area is taken.
#pragma once
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalConfirmWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PvpSurvivalPBMCoinView;

// Adds only the rate to the question; the buttons and the wait for the request come from
// PvpSurvivalConfirmWindow.
class PvpSurvivalEasyAreaStartWindow : public PvpSurvivalConfirmWindow {
 public:
  HAS_FIELDS
  void Init(Step onClickYes, const AreaInfo& easyArea, float vipBoostRatio);

 private:
  Engine::Ptr<PvpSurvivalPBMCoinView> _pbmCoinView;
};
