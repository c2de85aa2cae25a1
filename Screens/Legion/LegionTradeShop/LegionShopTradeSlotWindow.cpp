/*
 * Plays the draw of a number that is already known. Init waits for the start button, rolls the
 * reels in one sequence, then tells whether the score leads and offers the close button.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeSlotWindow.h"

#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(LegionShopTradeSlotWindow)
FIELDS_IN(LegionShopTradeSlotWindow, VantorWindow, _reels, _rollingStartTimes, _rollingTimes,
          _canSkipStartTime, _buttonStart, _buttonSkip, _buttonClose, _objLeading, _textStanding)

Task<> LegionShopTradeSlotWindow::Init(int score, int topScore) {
  // Must be worked out before the loop below divides score down. topScore includes this entry, so
  // equality means leading.
  const bool isLeading = score >= topScore;
  co_await _buttonStart->clicked.Once(token());
  _buttonStart->object()->SetActive(false);

  Sequence show(this);
  for (size_t reel = 0; reel < _reels.size(); ++reel) {
    // Takes digits from the right: 407 gives 7, 0 and 4. Both time lists need an item for each
    // reel.
    show.Insert(_rollingStartTimes[reel], RollReel(reel, score % INDEX_MAX));
    score /= INDEX_MAX;
  }
  show.InsertCallback(_canSkipStartTime, [this] { _buttonSkip->object()->SetActive(true); });
  // With the default times this is second 4 of about 5.8, so a skip still shows the reels
  // stopping. The test below keeps a late tap from winding back.
  _buttonSkip->OnlyOnClick(this, [this, show, lastSecond = _rollingTimes.front() - 1]() mutable {
    if (show.elapsed() < lastSecond) show.Goto(lastSecond);
    _buttonSkip->object()->SetActive(false);
  });
  co_await show.With(token());

  SoundManager::Inst()->PlaySE("se_sys_exclusive_equip_evolution");
  _buttonSkip->object()->SetActive(false);
  _objLeading->SetActive(isLeading);
  _textStanding->text = isLeading
                            ? "現在のトップです！"
                            : Format("残念！ 現在のトップは{0}です\nコインは終了後に返却されます", topScore);
  _buttonClose->object()->SetActive(true);
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
}

// Eight turns down to a little beyond the digit, and back onto it.
Tween LegionShopTradeSlotWindow::RollReel(size_t reel, int digit) {
  constexpr float TURN = ICON_SPAN * INDEX_MAX, START = 8 * TURN, OVERSHOOT = 10, SETTLE_TIME = .1f;
  auto place = [strip = _reels[reel]](float y) {
    // Wraps y into one turn from REEL_POS_MIN up: 15040 becomes 0. fmod keeps the sign, so y must
    // not fall below REEL_POS_MIN; the lowest used is -10, for digit 0.
    strip->position.y = std::fmod(y - REEL_POS_MIN, TURN) + REEL_POS_MIN;
  };
  const float target = float(digit) * ICON_SPAN;
  return Sequence(this)
      .Append(Animate(this, START, target - OVERSHOOT, _rollingTimes[reel], place))
      .Append(Animate(this, target - OVERSHOOT, target, SETTLE_TIME, place));
}
