// Plays clips on animators by the timeline's time instead of the animators' own.
#pragma once
#include "Libraries/Orrel/EventTimeline/AnimationBlendBehaviour.h"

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
  void PlayAnimator(int id, int stateHash, int layer, float position, float weight, float transitionDuration);
  void Destroy() { _outputList.clear(); }

 private:
  struct Output {
    Engine::Ptr<Engine::Animator> animator;
    bool connected = true;
    std::unique_ptr<AnimationBlendBehaviour> behaviour;
  };
  std::vector<Output> _outputList;  // an output's id is its place, from 1
};
