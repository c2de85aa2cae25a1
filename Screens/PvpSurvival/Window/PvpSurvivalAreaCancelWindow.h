// Asks before the player's occupation is ended early, and shows what that pays.
#pragma once
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalConfirmWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PvpSurvivalAreaCancelWindow : public PvpSurvivalConfirmWindow {
 public:
  HAS_FIELDS
  void Init(const AreaInfo& area, int expectedCoinAmount, Step onClickYes,
            bool shouldShowSpecialDisplayForEasyArea);

 private:
  Engine::Task<> CountDown(AreaInfo area);

  Engine::Ptr<Engine::SceneObject> _rootGiftIcon, _normalAreaText, _easyAreaText;
  Engine::Ptr<Engine::Label> _title, _textRemainTime;
  float _iconScale = 1;
};
