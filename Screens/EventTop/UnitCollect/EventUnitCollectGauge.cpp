/*
 * Draws the count, the reward items and the bar. Init pairs items with rewards by index and passes
 * an item's tap on through OnClickReceive.
 */
#include "Screens/EventTop/UnitCollect/EventUnitCollectGauge.h"

#include "Screens/EventTop/UnitCollect/EventUnitCollectGaugeItem.h"

using namespace Engine;

FIELDS_IN(EventUnitCollectGauge, Component, _gaugeItemList, _objBar, _textTotalUnitCount, _zeroPosition,
          _lowPosition, _mediumPosition, _highPosition)

void EventUnitCollectGauge::Init(const Rewards& rewardList, const UserEventUnitCollect& userUnitCollect) {
  _textTotalUnitCount->text = Format("{0}<size=24>人</size>", userUnitCollect.count);
  for (size_t i = 0; i < _gaugeItemList.size(); ++i) {
    _gaugeItemList[i]->object()->SetActive(i < rewardList.size());
    if (i < rewardList.size())
      _gaugeItemList[i]->Init(rewardList[i], userUnitCollect, int(i) + 1,
                              {this, [this](int number) { OnClickReceive(number); }});
  }
  _objBar->position.y = BarPosition(rewardList, userUnitCollect.count,
                                    {_zeroPosition, _lowPosition, _mediumPosition, _highPosition});
}
float EventUnitCollectGauge::BarPosition(const Rewards& rewardList, int count, const Stops& stops) {
  // Capped so that stops[i + 1] stays inside the array.
  const size_t steps = std::min<size_t>(rewardList.size(), REWARD_AMOUNT);
  int passed = 0;
  for (size_t i = 0; i < steps; ++i) {
    const int need = rewardList[i].need_unit_count;
    // With thresholds 5, 10 and 20, a count of 7 lies (7 - 5) / (10 - 5) = 0.4 of the way from
    // stops[1] to stops[2]. The divisor is above zero because need > count >= passed, given a
    // count that is not negative.
    if (count < need) return std::lerp(stops[i], stops[i + 1], float(count - passed) / float(need - passed));
    passed = need;
  }
  return stops[steps];
}
