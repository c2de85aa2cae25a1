// Plays clips on animators by the timeline's time instead of the animators' own.
#pragma once
#include "Engine/Engine.h"

// Fades between two clips, can mix in the states of the animator, and lays an additive clip on top.
class AnimationBlendBehaviour {
 public:
  using ClipRef = std::shared_ptr<Engine::AnimationClip>;
  explicit AnimationBlendBehaviour(Engine::Ptr<Engine::Animator> animator) : _animator(animator) {}
  void SetAnimatorController() { _animCtrl = true; }
  void PlayClip(ClipRef clip, float position, float weight);
  void SetClipWeight(float weight);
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
  Slot _clips[2], _additive;
  int _currentClipIndex = -1, _lastPlayState = 0;
  bool _animCtrl = false;
  float _animatorWeight = 0, _prevAnimatorPosition = 0;
};

class AnimationGraph {
 public:
  explicit AnimationGraph(std::string name) : Name(std::move(name)) {}
  const std::string Name;
  int ConnectOutput(Engine::Ptr<Engine::Animator> animator);  // 0 without one
  void DisconnectOutput(Engine::Ptr<Engine::Animator> animator);
  bool IsConnectOutput(Engine::Ptr<Engine::Animator> animator) const;
  AnimationBlendBehaviour* GetBehaviour(int id);
  void Evaluate(float dt);
  void PlayClip(int id, AnimationBlendBehaviour::ClipRef clip, float position, float weight);
  void PlayAnimator(int id, const std::string& state, int layer, float position, float weight,
                    float transitionDuration);

 private:
  struct Output {
    Engine::Ptr<Engine::Animator> animator;
    bool connected = true;
    std::unique_ptr<AnimationBlendBehaviour> behaviour;
  };
  std::vector<Output> _outputList;  // an output's id is its place, from 1
};
