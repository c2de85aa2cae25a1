// Leads from a won live to its result: streaks of colour sweep over the stage.
#pragma once
#include "Engine/Engine.h"

class TransitionLinearEffectPlayer;

class WinTransitionView : public Engine::Component, public Engine::AnimationCalls {
 public:
  HAS_FIELDS
  void Init();
  void Play();

 private:
  void OnAnimationCall(std::string_view name, const Engine::Value& argument) override;  // it is over
  std::vector<Engine::Ptr<TransitionLinearEffectPlayer>> _transitionLineEffectSpawners;
};
