// How long a lent idol stays, counting down.
#pragma once
#include "Engine/Engine.h"

class SampleUnitInfoView : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct();
  void Show(int64_t eventUnitId);

 private:
  Engine::Ptr<Engine::Button> _openInfoWindowButton;
  Engine::Ptr<Engine::Label> _limitTimeText;
};
