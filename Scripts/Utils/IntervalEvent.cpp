#include "Scripts/Utils/IntervalEvent.h"

using namespace Engine;

IntervalEvent::IntervalEvent(float intervalTime, Ptr<SceneObject> obj, bool isContainZero, Clock scheduler)
    : _interval(intervalTime), _isContainZero(isContainZero), _objCanDestory(obj), _scheduler(scheduler) {}

void IntervalEvent::StartInterval() {
  if (!std::exchange(_isStarted, true) && _objCanDestory) Tick(_objCanDestory->token()).Forget();
}
Task<> IntervalEvent::Tick(Token token) {
  double due = World::current->now[int(_scheduler)];
  if (_isContainZero)  // at once means in the next step, not inside the call
    co_await FrameWait(_scheduler == Clock::FIXED ? Phase::FIXED : Phase::UPDATE, token);
  else
    due += _interval;
  for (int64_t number = 0;; ++number, due += _interval) {
    co_await Seconds(due - World::current->now[int(_scheduler)], _scheduler, token);
    _intervalObservable(number);
  }
}
void IntervalEvent::StartSubscribe() {
  DisposeSubscribe();
  _disposableInterval = _intervalObservable.Add(_objCanDestory, [this](int64_t) {
    if (OnIntervalAction) OnIntervalAction();
  });
}
void IntervalEvent::DisposeSubscribe() { _intervalObservable.Remove(_disposableInterval); }
