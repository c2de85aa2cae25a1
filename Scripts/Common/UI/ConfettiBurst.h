// Throws its children outwards in a ring when it is shown; they tumble, fall and fade, and it goes with them.
#pragma once
#include "Engine/Engine.h"

class ConfettiBurst : public Engine::Component {
 public:
  HAS_FIELDS

 protected:
  void OnStart() override;

 private:
  Engine::Task<> Burst();

  Engine::Ptr<Engine::CanvasGroup> _group;
  float _duration = 1.4f, _nearest = 420, _farthest = 860, _fall = 420;
};
