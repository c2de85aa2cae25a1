// A repeating timer for countdowns. It ends with the object it was made for.
#pragma once
#include "Engine/Engine.h"

class IntervalEvent : public Engine::Object {
 public:
  // With `isContainZero` the first tick comes at once, else after one interval.
  IntervalEvent(float intervalTime, Engine::Ptr<Engine::SceneObject> obj, bool isContainZero,
                Engine::Clock scheduler = Engine::Clock::FIXED);
  void StartInterval();   // the clock runs from here on, whoever listens
  void StartSubscribe();  // one subscription: a second call replaces the first
  void DisposeSubscribe();
  std::function<void()> OnIntervalAction;

 private:
  Engine::Task<> Tick(Engine::Token token);
  float _interval;
  bool _isContainZero, _isStarted = false;
  Engine::Ptr<Engine::SceneObject> _objCanDestory;
  Engine::Clock _scheduler;
  Engine::Event<int64_t> _intervalObservable;
  Engine::EventBase::Id _disposableInterval;
};
