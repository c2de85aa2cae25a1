// A bar that is a picture behind a mask, which cuts off what is missing.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Graphic.h"

class UiClipRectGauge : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(DirectionType, LEFT, RIGHT, TOP, BOTTOM)  // the side that is cut
  float FillAmount() const { return _fillAmount; }
  void SetFillAmount(float amount) {
    _fillAmount = std::clamp(amount, 0.f, 1.f);
    if (!_imageGauge || !_mask) return;
    auto size = _imageGauge->element()->RectSize() * (1 - _fillAmount);
    auto& cut = _mask->padding;
    switch (_direction) {
      case DirectionType::LEFT:
        cut.left = size.x;
        break;
      case DirectionType::RIGHT:
        cut.right = size.x;
        break;
      case DirectionType::TOP:
        cut.top = size.y;
        break;
      case DirectionType::BOTTOM:
        cut.bottom = size.y;
    }
  }

 private:
  Engine::Ptr<Engine::RectMask> _mask;
  Engine::Ptr<Engine::Image> _imageGauge;
  DirectionType _direction = DirectionType::RIGHT;
  float _fillAmount = 0;
};
