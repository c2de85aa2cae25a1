// Shows the frame rate and the memory in use, where the device's log is switched on.
#pragma once
#include <limits>

#include "Engine/Engine.h"

class DebugSystemStats : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(StatsMode, NONE, SIMPLE, FULL)
  StatsMode Mode = StatsMode::SIMPLE;
  void OnButtonSwitch();  // to the next mode

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  struct Rates {  // since the last update
    float min = std::numeric_limits<float>::max(), max = 0, sum = 0;
    int frames = 0;
  };
  static std::string RateText(const Rates& rates);
  std::string MemoryText() const;

  Engine::Ptr<Engine::Label> _text;
  Engine::Ptr<Engine::Button> _switchButton;
  float _updateInterval = 0.5f, _timeLeft = 0;
  Rates _rates;
};
