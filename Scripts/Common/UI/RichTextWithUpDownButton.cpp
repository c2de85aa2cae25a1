#include "Scripts/Common/UI/RichTextWithUpDownButton.h"

#include "Scripts/Common/UI/ContentLongPressValueListener.h"

using namespace Engine;

COMPONENT(RichTextWithUpDownButton)
FIELDS_IN(RichTextWithUpDownButton, Component, _text, _btnAdd, _btnMinus, _maskBtnAdd, _maskBtnMinus,
          _btnLongPressAdd, _btnLongPressMinus)

void RichTextWithUpDownButton::Init(int min, int current, int max) {
  _minValue = min;
  _maxValue = max;
  _currentValue = current < min ? min : current > max ? max : current;
  auto connect = [&](Ptr<Button> button, Ptr<ContentLongPressValueListener> held, int by) {
    button->OnlyOnClick(this, [this, by] { Step(by); });
    held->LongPressAction = [button] { button->Press(); };
  };
  connect(_btnAdd, _btnLongPressAdd, 1);
  connect(_btnMinus, _btnLongPressMinus, -1);
  UpdateView();
}

void RichTextWithUpDownButton::Step(int by) {
  int value = by > 0 ? std::min(_currentValue + by, _maxValue) : std::max(_currentValue + by, _minValue);
  if (value == _currentValue) return;
  _currentValue = value;
  UpdateView();
  changed(value);
}

void RichTextWithUpDownButton::UpdateView() {
  _text->text = std::to_string(_currentValue);
  _maskBtnAdd->object()->SetActive(_currentValue >= _maxValue);
  _maskBtnMinus->object()->SetActive(_currentValue <= _minValue);
}
