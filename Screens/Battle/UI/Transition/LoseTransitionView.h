// Leads from a lost live to its result: the curtain falls.
#pragma once
#include "Engine/Engine.h"

class LoseTransitionView : public Engine::Component, public Engine::AnimationCalls {
 public:
  void Init() { object()->SetActive(false); }
  void Play() { object()->SetActive(true); }  // which starts its animation

 private:
  void OnAnimationCall(std::string_view name, const Engine::Value& argument) override;  // it is over
};
