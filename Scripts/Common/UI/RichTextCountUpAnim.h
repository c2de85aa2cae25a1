// A rolling number in the short form of stats: 1234.5k.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/CountUpAnim.h"

class RichTextCountUpAnim : public CountUpAnim {
 public:
  void SetOverrideOutputAction(std::function<void(int64_t)> outputAction) {
    _overrideOutputAction = std::move(outputAction);
  }
  Engine::Event<int> OnDigitChanged;  // how many digits it has now
  void OutputToText(const std::string& format, int64_t value);

 protected:
  void Write(int64_t value) override { OutputToText("{0}", value); }
  std::optional<int64_t> Shown() const override { return _currentTextValue; }

 private:
  std::optional<int64_t> _currentTextValue;
  std::function<void(int64_t)> _overrideOutputAction;  // in place of the label
  int _lastValueDigit = 0;
};
