// Waits until an animator has played the state that it shows now, or left it, or can no longer be seen.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Motion/Animator.h"

struct WaitForAnimation : Engine::FrameWait {
  explicit WaitForAnimation(Engine::Ptr<Engine::Animator> animator, int layerNo = 0, Engine::Token token = {})
      : FrameWait(Engine::Phase::UPDATE, std::move(token)), _animator(animator), _layerNo(layerNo) {
    if (animator) _lastStateHash = animator->Current(layerNo).path;
  }
  bool Ready() override {
    if (!_animator || !_animator->object()->activeInTree()) return true;
    auto now = _animator->Current(_layerNo);
    return now.path != _lastStateHash || now.normalized >= 1;
  }
  bool await_ready() { return cancelled || Ready(); }

 private:
  Engine::Ptr<Engine::Animator> _animator;
  int _lastStateHash = 0, _layerNo;
};
