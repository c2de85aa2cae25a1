// The factor by which a unit's own time runs. It changes only when Refresh is called.
#pragma once
#include <functional>
#include <vector>

class BattleUnitStatus;

class BattleUnitSpeed {
 public:
  void Init(const BattleUnitStatus& status);
  void Refresh();
  // While fixed speeds are active, the unit runs at their mean.
  void AddFixedSpeed(float fixedSpeed);
  void RemoveFixedSpeed(float fixedSpeed);
  float CurrentSpeed() const { return _currentSpeed; }
  float DeltaTime(float step) const { return step * _currentSpeed; }

  std::function<void(float speed)> OnRefresh;  // for what is shown; it must not change the battle

 private:
  void UpdateFixedSpeed();
  const BattleUnitStatus* _status = nullptr;
  float _currentSpeed = 1, _forceFixedSpeed = 0;
  std::vector<float> _fixedSpeedList;
};
