// Stages the number that the server has drawn for an entry: three reels spin and stop on its digits.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionShopTradeSlotWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr float ICON_SPAN = 188, REEL_POS_MIN = -94;
  static constexpr int INDEX_MAX = 10;
  Engine::Task<> Init(int score, int topScore);  // the highest, this one included

 private:
  Engine::Tween RollReel(size_t reel, int digit);

  std::vector<Engine::Ptr<Engine::Element>> _reels;  // units, tens, hundreds
  std::vector<float> _rollingStartTimes{0, .1f, .2f}, _rollingTimes{5, 5.25f, 5.5f};
  float _canSkipStartTime = 1;
  Engine::Ptr<Engine::Button> _buttonStart, _buttonSkip, _buttonClose;
  Engine::Ptr<Engine::SceneObject> _objLeading;
  Engine::Ptr<Engine::Label> _textStanding;
};
