/*
 * Takes a unit's speed from its status unless fixed speeds are active, whose mean replaces it.
 * Adding or removing one only prepares that mean, so Refresh has to follow.
 */
#include "Screens/Battle/Unit/BattleUnitSpeed.h"

#include <algorithm>

#include "Screens/Battle/Unit/BattleUnitStatus.h"

void BattleUnitSpeed::Init(const BattleUnitStatus& status) {
  _status = &status;
  Refresh();
}
void BattleUnitSpeed::Refresh() {
  _currentSpeed = _forceFixedSpeed > 0 ? _forceFixedSpeed : _status->Speed.GetCurrent();
  if (OnRefresh) OnRefresh(_currentSpeed);
}
void BattleUnitSpeed::AddFixedSpeed(float fixedSpeed) {
  // Only positive entries get in, so the mean is above 0, which Refresh takes as the sign of a
  // fixed speed.
  if (!(fixedSpeed > 0)) return;
  _fixedSpeedList.push_back(fixedSpeed);
  UpdateFixedSpeed();
}
void BattleUnitSpeed::RemoveFixedSpeed(float fixedSpeed) {
  if (!(fixedSpeed > 0)) return;
  // Equal speeds may be listed several times; one call removes one entry.
  auto found = std::ranges::find(_fixedSpeedList, fixedSpeed);
  if (found != _fixedSpeedList.end()) _fixedSpeedList.erase(found);
  UpdateFixedSpeed();
}
void BattleUnitSpeed::UpdateFixedSpeed() {
  double sum = 0;
  for (float speed : _fixedSpeedList) sum += speed;
  _forceFixedSpeed = _fixedSpeedList.empty() ? 0 : float(sum / double(_fixedSpeedList.size()));
}
