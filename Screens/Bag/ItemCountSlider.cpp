/*
 * Keeps a count, a slider, four step buttons and a label in agreement. Input from the slider or a
 * button ends in SetCount, which limits the count, redraws the controls and then tells the
 * listener. Init has to run first, since it supplies the limit and the listener that SetCount
 * uses.
 */
#include "Screens/Bag/ItemCountSlider.h"

#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/SliderViewAndButtonFallRise.h"

using namespace Engine;

COMPONENT(ItemCountSlider)
FIELDS_IN(ItemCountSlider, Component, _panel, _textCount)

static constexpr int BULK_STEP = 10;

// Maps 0..1 onto the maxCount - 1 steps between the counts, then shifts by one so that the left
// end is 1. Double keeps large stocks exact where float could not.
int64_t ItemCountSlider::CountAt(float sliderValue, int64_t maxCount, Rounding round) {
  return round(double(sliderValue) * double(maxCount - 1)) + 1;
}

void ItemCountSlider::Init(int64_t count, int64_t maxCount, Rounding round, Action<int64_t> onChanged) {
  _maxCount = maxCount;
  _onChanged = std::move(onChanged);
  auto stepOn = [this](const Ptr<Button>& button, int step) {
    button->OnlyOnClick(this, [this, step] { SetCount(_count + step); });
  };
  stepOn(_panel->ButtonUp, 1);
  stepOn(_panel->ButtonDown, -1);
  stepOn(_panel->ButtonBulkUp, BULK_STEP);
  stepOn(_panel->ButtonBulkDown, -BULK_STEP);
  _panel->Slider->interactable = maxCount > 1;
  // The rounding is captured here because it matters only for slider input; the buttons add whole
  // steps.
  _panel->Slider->changed.Add(this,
                              [this, round](float value) { SetCount(CountAt(value, _maxCount, round)); });
  if (maxCount < 1) _textCount->color = ConstUIColor::STRING_ATTENTION;
  SetCount(count);
}

void ItemCountSlider::SetCount(int64_t count) {
  // The upper limit is applied last so that it wins over the minimum of 1 when nothing is owned. A
  // bulk step past the end stops there: 1 + 10 with a limit of 8 becomes 8.
  _count = std::min(std::max<int64_t>(count, 1), _maxCount);
  // Moving the slider must not raise its change event, or this method would be entered again. The
  // handle also snaps to the count's exact place, and the test for more than one avoids dividing
  // by zero.
  _panel->Slider->SetSilently(_maxCount > 1 ? float(double(_count - 1) / double(_maxCount - 1)) : 1);
  _panel->ButtonUp->interactable = _panel->ButtonBulkUp->interactable = _count < _maxCount;
  _panel->ButtonDown->interactable = _panel->ButtonBulkDown->interactable = _count > 1;
  _textCount->text = Format("{0}<color=#6e647dbf>/{1}", _count, _maxCount);
  _onChanged(_count);
}
