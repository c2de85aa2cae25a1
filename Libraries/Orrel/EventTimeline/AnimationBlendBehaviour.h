// Fades between two clips, can mix in the states of the animator, and lays an additive clip on top.
#pragma once
#include "Engine/Engine.h"

class AnimationBlendBehaviour {
 public:
  using ClipRef = std::shared_ptr<Engine::AnimationClip>;
  explicit AnimationBlendBehaviour(Engine::Ptr<Engine::Animator> animator) : _animator(animator) {}
  // Until this is called, PlayAnimator does nothing and Evaluate neither steps the animator nor
  // counts its weight.
  void SetAnimatorController() { _animCtrl = true; }
  void PlayClip(ClipRef clip, float position, float weight);
  void SetClipWeight(float weight);
  void PlayAnimator(const std::string& state, int layer, float position, float weight,
                    float transitionDuration);
  void PlayAnimator(int stateHash, int layer, float position, float weight, float transitionDuration);
  void SetAnimatorWeight(float weight);
  void SetAnimatorLayerWeight(int layerID, float weight) { _animator->SetLayerWeight(layerID, weight); }
  void PlayAdditiveClip(ClipRef clip, float position, float weight);
  void Evaluate(float dt);

  struct Slot {
    ClipRef clip;
    float time = 0, weight = 0;
  };
  const Slot& ClipSlot(int i) const { return _clips[i]; }
  int CurrentClipIndex() const { return _currentClipIndex; }

 private:
  Engine::Ptr<Engine::Animator> _animator;
  Engine::ClipPose _pose;
  // Of the two, the one at _currentClipIndex is playing and the other is the clip before it. The
  // additive clip is kept apart because its weight does not count in their mix.
  Slot _clips[2], _additive;
  // -1 until the first PlayClip, which then takes slot 0.
  int _currentClipIndex = -1;
  std::string _lastPlayState;
  bool _animCtrl = false;
  // The states' share in the mix, and the position of the last PlayAnimator call, kept to notice a
  // rewind.
  float _animatorWeight = 0, _prevAnimatorPosition = 0;
};
