// Small parts that choose or show one number.
#pragma once
#include "Engine/Engine.h"

class ContentLongPressValueListener;

// A whole number between two others, with plus and minus; both repeat while they are held.
class RichTextWithUpDownButton : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  void Init(int min, int current, int max);
  void UpdateView();
  int GetValue() const { return _currentValue; }
  Engine::Event<int> changed;  // by the buttons
  void Build(const std::string&) override;

 private:
  void Step(int by);
  Engine::Ptr<Engine::Label> _text;
  Engine::Ptr<Engine::Button> _btnAdd, _btnMinus;
  Engine::Ptr<Engine::Image> _maskBtnAdd, _maskBtnMinus;
  Engine::Ptr<ContentLongPressValueListener> _btnLongPressAdd, _btnLongPressMinus;
  int _minValue = 0, _currentValue = 0, _maxValue = 1;
};

// Buttons that move a slider by a step, or by ten.
class SliderViewAndButtonFallRise : public Engine::Component {
 public:
  FIELDS(Slider, ButtonUp, ButtonDown, ButtonBulkUp, ButtonBulkDown, DiffValue, _diffMultipleValue)
  Engine::Ptr<Engine::Slider> Slider;
  Engine::Ptr<Engine::Button> ButtonUp, ButtonDown, ButtonBulkUp, ButtonBulkDown;
  float DiffValue = 0.1f;
  void AddButtonListeners();

 private:
  int _diffMultipleValue = 10;
};
class SliderPanel : public Engine::Component {
 public:
  FIELDS(_slider, _buttonUp, _buttonDown, _diffValue)

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::Slider> _slider;
  Engine::Ptr<Engine::Button> _buttonUp, _buttonDown;
  float _diffValue = 0.1f;
};

// An icon and a value on a plate.
class PanelValueView : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  void SetStatus(int64_t value);
  void SetText(int value) { SetText(std::to_string(value)); }
  void SetText(std::string text) { _text->text = std::move(text); }
  void SetTextAlignment(Engine::Align alignment) { _text->align = alignment; }
  void SetTextColor(Engine::Color color) { _text->color = color; }
  void SetBgColor(Engine::Color color) { _imgBg->color = color; }
  void SetIcon(Engine::Picture picture) { _icon->sprite = std::move(picture); }
  void SetShowIcon(bool isShow) { _icon->SetEnabled(isShow); }
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Label> _text;
  Engine::Ptr<Engine::Image> _icon, _imgBg;
};

// Writes what a slider says into the label of its object.
class TextValueReceiver : public Engine::Component {
 public:
  FIELDS(_format)
  void SetText(std::string text) { Get<Engine::Label>()->text = std::move(text); }
  void OnValueChanged(int value) { SetText(Engine::Format(_format, value)); }
  void OnValueChanged(float value) { SetText(Engine::Format(_format, value)); }

 private:
  std::string _format = "{0}";
};

// Moves its object from one point to another along a curve, each time it is shown.
class SimpleMoveUI : public Engine::Component {
 public:
  FIELDS(From, To, IsReverse)
  Engine::Vector2 From, To;
  bool IsReverse = false;
  Engine::Curve Curve = Engine::Curve::Straight();
  Engine::Event<> OnFinish;  // once

 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  void Place();
  float _time = 0;
  bool _isSentEvent = false;
};
