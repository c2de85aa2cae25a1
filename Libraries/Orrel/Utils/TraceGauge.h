// A bar with traces that follow a rise or a fall, a preview of a cost, and a number.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Graphic.h"

class ScoreCoinText;

class TraceGauge : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(TextFormatType, MANUAL, LIFE, PERCENT)
  int64_t Max = 0;
  float DownDelay = 2, TraceDownDelay = 1.6f;  // the fall in all, and the part of it in which the trace moves
  float UpDelay = 0.5f, TraceUpDelay = 0.5f;

  void Init(int64_t max, int64_t value, Engine::Action<> onEmpty = {},
            TextFormatType format = TextFormatType::MANUAL);
  int64_t Value() const { return _value; }
  void SetValue(int64_t value);
  void Delta(int64_t by);
  void Up(int by) { Delta(by); }
  void Down(int by) { Delta(-int64_t(by)); }
  bool IsMax() const { return _value == Max; }
  bool IsMin() const { return _value == 0; }

  int TrialValue() const { return _trialValue; }  // a cost that the player considers
  void SetTrialValue(int value);
  bool IsTrialOver() const { return _value < _trialValue; }
  std::string TextFormat() const;
  void SetTextFormat(std::string format);

 protected:
  void OnUpdate() override;

 private:
  using Image = Engine::Ptr<Engine::Image>;
  struct Trace {
    float time = 0, speed = 0;
  };
  float Part(int64_t value) const {
    return Max > 0 ? float(std::clamp(double(value) / double(Max), 0., 1.)) : 0;
  }
  void Follow(Image& trace, Trace& state, float moving, float direction);
  int64_t _value = 100;
  int _trialValue = 0;
  Image _imgValue, _imgUpTrace, _imgDownTrace, _imgTrialValue, _imgTrialCover, _imgTrialOver;
  Engine::Ptr<ScoreCoinText> _txtValue;
  Trace _up, _down;
  Engine::Action<> _onEmpty;
};
