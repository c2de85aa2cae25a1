#include "Scripts/Common/UI/CountUpAnim.h"

#include <charconv>

using namespace Engine;
FIELDS_IN(CountUpAnim, Component, _text, _textPlus, _useScaleAnim)

Ptr<Label> CountUpAnim::Text() const { return _text ? _text : Get<Label>(); }

void CountUpAnim::Init() {
  if (std::exchange(_isInit, true)) return;
  _initScale = Text()->element()->scale;
}

void CountUpAnim::SetValue(int64_t val, bool isAnimation) {
  if (isAnimation) return CountUpText(val);
  Init();
  StopCountUpText();
  _endValue = _currentValue = val;
  Write(val);
}

void CountUpAnim::CountUpText(int64_t endValue) {
  if (!_isInit) {
    Init();
    _currentValue = _endValue = Shown().value_or(endValue);
  }
  if (_textPlus && endValue > _endValue) {
    _textPlus->text = Format("+{0} ↑", endValue - _endValue);
    _textPlus->object()->SetActive(true);
  }
  _endValue = endValue;
  _textAnimTween.Kill();
  _textAnimTween = AnimatePart(this, COUNT_UP_TIME, [this, from = _currentValue, endValue](float t) {
    // In whole numbers: large ones keep all their digits.
    _currentValue = t >= 1 ? endValue : from + int64_t(double(endValue - from) * double(t));
    Write(_currentValue);
  });
  _textAnimTween.SetEase(Ease::OUT_QUINT).OnComplete([this] { StopCountUpText(); });
  if (_useScaleAnim && !_isSwollen) Swell(true);
}

void CountUpAnim::StopCountUpText() {
  _textAnimTween.Kill();
  if (_isSwollen) Swell(false);
  if (_textPlus) _textPlus->object()->SetActive(false);
}

void CountUpAnim::Swell(bool isOut) {
  _isSwollen = isOut;
  auto rect = Text()->element();
  _scaleTween.Kill();
  _scaleTween =
      Animate(this, rect->scale, _initScale * (isOut ? SCALE_ANIM : 1), SCALE_ANIM_TIME, [rect](Vector2 s) {
        if (rect) rect->scale = s;
      });
}
