// Labels whose number rolls to its new value. While it rises it can swell, and a second label tells by how
// much.
#pragma once
#include "Engine/Engine.h"

class CountUpAnim : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float COUNT_UP_TIME = 1.5f, SCALE_ANIM = 1.15f, SCALE_ANIM_TIME = 0.2f;

  Engine::Ptr<Engine::Label> Text() const;
  void SetValue(int64_t val, bool isAnimation = false);
  void CountUpText(int64_t endValue);  // from what it shows
  void StopCountUpText();              // where it is
  void SetTextColor(Engine::Color color) { Text()->color = color; }

 protected:
  virtual void Write(int64_t value) = 0;
  virtual std::optional<int64_t> Shown()
      const = 0;  // before the first count; none: there is nothing to count from
  Engine::Ptr<Engine::Label> _text, _textPlus;

 private:
  void Init();
  void Swell(bool isOut);
  bool _useScaleAnim = false, _isInit = false, _isSwollen = false;
  int64_t _endValue = 0, _currentValue = 0;
  Engine::Vector2 _initScale;
  Engine::Tween _textAnimTween, _scaleTween;
};
