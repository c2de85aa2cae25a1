// Chooses a count from 1 to a highest one, by a slider or in steps of one and ten.
#pragma once
#include "Engine/Engine.h"

class SliderViewAndButtonFallRise;

class ItemCountSlider : public Engine::Component {
 public:
  HAS_FIELDS
  using Rounding = int64_t (*)(double);  // of a place between two counts
  // With a highest count of 0 the count is 0, too. `onChanged` is told the first count at once.
  void Init(int64_t count, int64_t maxCount, Rounding round, Engine::Action<int64_t> onChanged);
  int64_t Count() const { return _count; }
  static int64_t CountAt(float sliderValue, int64_t maxCount, Rounding round);

 private:
  void SetCount(int64_t count);

  Engine::Ptr<SliderViewAndButtonFallRise> _panel;
  Engine::Ptr<Engine::Label> _textCount;

  int64_t _count = 0, _maxCount = 0;
  Engine::Action<int64_t> _onChanged;
};
