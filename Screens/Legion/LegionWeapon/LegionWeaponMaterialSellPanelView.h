// Picks a count with a slider and four buttons.
#pragma once
#include "Engine/Engine.h"

class LegionWeaponMaterialSellPanelView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int64_t minCount, int64_t maxCount, int64_t diffCountBySingleButton);
  bool CanCountUp() const { return CurrentCount.value() < _maxCount; }
  bool CanCountDown() const { return CurrentCount.value() > _minCount; }

  Engine::Reactive<int64_t> CurrentCount;

 private:
  void SetCount(int64_t count);

  Engine::Ptr<Engine::Button> _buttonFall, _buttonRise, _buttonBulkFall, _buttonBulkRise;
  Engine::Ptr<Engine::Slider> _slider;
  int64_t _minCount = 0, _maxCount = 0;
};
