// Counts a time down in hours, minutes and seconds, and tells when it is over.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class LegionDiscardTime : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::TimeSpan diffTime, Engine::Action<> action);  // in place of a running one

 private:
  Engine::Routine CountDown(Engine::TimeSpan left, Engine::Action<> action);
  Engine::Ptr<Engine::Label> _txtTime;
};
