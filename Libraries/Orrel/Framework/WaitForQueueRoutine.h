// Runs a queue of loading jobs, a bounded number at a time: `co_await WaitForQueueRoutine(this, jobs, 5);`
#pragma once
#include <deque>

#include "Engine/Engine.h"

class WaitForQueueRoutine : public Engine::Object {
 public:
  // The jobs are taken out of the caller's queue and stop with `executor`.
  WaitForQueueRoutine(Engine::Ptr<Engine::Component> executor, std::deque<Engine::Routine>& queue,
                      int maxRunners);
  bool IsDone() const { return _isDone; }
  void Abort();  // stops what runs, forgets the rest, and ends the wait
  auto operator co_await() {
    return Engine::Until([this] { return _isDone; });
  }

 private:
  Engine::Routine WorkerProc();
  std::vector<Engine::Running> _runList;
  Engine::Ptr<Engine::Component> _executor;
  std::deque<Engine::Routine>& _queue;
  bool _isDone = false;
  int _workers = 0;
};
