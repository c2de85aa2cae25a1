// The main figures of an idol: level, power, HP, attack and defence, and the button that leads to all others.
#pragma once
#include "Engine/Engine.h"

class UnitStateView;
struct MstUnitStatusBase;
struct Status;

class UnitStatusView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const Status& status, bool isCountUp);
  void Show(const MstUnitStatusBase& base, int64_t totalPower);
  void ShowLevel(int level);
  // Any idol of that rank and level, with nothing added; the button then opens the same in full.
  void ShowBaseStatus(int unitId, int rank, int level);
  Engine::Ptr<Engine::Button> OpenStatusDetailButton() const { return _openStatusDetailButton; }

 private:
  void Show(const Status& status, int64_t totalPower, bool isCountUp);
  Engine::Ptr<UnitStateView> _hpView, _atkView, _defView, _totalPowerView;
  std::vector<Engine::Ptr<UnitStateView>> _levelViews;
  Engine::Ptr<Engine::Button> _openStatusDetailButton;
};
