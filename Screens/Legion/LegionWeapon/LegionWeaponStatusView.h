// The main stats of a core, and the power of all of its stats.
#pragma once
#include "Engine/Engine.h"

class StatusParamView;
struct Status;

class LegionWeaponStatusView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const Status& status);

 private:
  Engine::Ptr<Engine::Label> _textTotalPower;
  Engine::Ptr<StatusParamView> _statusParamView;
};
