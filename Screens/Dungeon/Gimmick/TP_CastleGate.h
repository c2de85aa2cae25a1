// The look of a castle gate.
#pragma once
#include "Engine/Engine.h"

// Holds the two gate pictures; Init sets either end state at once, while the animation blends
// towards open through the same ShowOpen.
class TP_CastleGate : public Engine::Component {
 public:
  FIELDS(_spOpenGate, _spCloseGate)
  void Init(bool isOpen) { ShowOpen(isOpen ? 1 : 0); }
  Engine::Task<> CastleGateOpenAnimation();

 private:
  void ShowOpen(float part);

  Engine::Ptr<Engine::CanvasGroup> _spOpenGate, _spCloseGate;
};
