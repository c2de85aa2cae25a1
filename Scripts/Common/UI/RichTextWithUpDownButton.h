// A whole number between two others, with plus and minus; both repeat while they are held.
#pragma once
#include "Engine/Engine.h"

class ContentLongPressValueListener;

class RichTextWithUpDownButton : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int min, int current, int max);
  void UpdateView();
  int GetValue() const { return _currentValue; }
  Engine::Event<int> changed;  // by the buttons

 private:
  void Step(int by);
  Engine::Ptr<Engine::Label> _text;
  Engine::Ptr<Engine::Button> _btnAdd, _btnMinus;
  Engine::Ptr<Engine::Image> _maskBtnAdd, _maskBtnMinus;
  Engine::Ptr<ContentLongPressValueListener> _btnLongPressAdd, _btnLongPressMinus;
  int _minValue = 0, _currentValue = 0, _maxValue = 1;
};
