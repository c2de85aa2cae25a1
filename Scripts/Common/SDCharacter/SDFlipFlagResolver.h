// A figure looks the other way when either the motion or the game asks for it, not when both do.
#pragma once
#include "Engine/Engine.h"

class SDFlipFlagResolver {
 public:
  bool IsFlip() const { return _isFlipOnAnimationEvent.value() != _isFlipOnProcess.value(); }
  void SetFlipFromAnimationEvent(bool on) { _isFlipOnAnimationEvent.Set(on); }
  void SetFlipFromProcess(bool on) { _isFlipOnProcess.Set(on); }
  template <class O, class F>
  void OnFlipChanged(O* owner, F f) {
    for (auto* flag : {&_isFlipOnAnimationEvent, &_isFlipOnProcess})
      flag->Watch(owner, [this, f](bool) { f(IsFlip()); });
  }

 private:
  Engine::Reactive<bool> _isFlipOnAnimationEvent, _isFlipOnProcess;
};
