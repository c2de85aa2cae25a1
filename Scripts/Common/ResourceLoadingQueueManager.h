// Runs many small loading jobs, a few at a time, on a component. Its owner steps it every frame.
#pragma once
#include <deque>

#include "Engine/Engine.h"

class ResourceLoadingQueueManager : public Engine::Object {
 public:
  ResourceLoadingQueueManager(Engine::Ptr<Engine::Component> executor, int maxRunners)
      : _executor(std::move(executor)), _maxRunners(maxRunners) {}
  bool IsDone() const { return _isDone; }
  int MaxRunners() const { return _maxRunners; }
  void SetMaxRunners(int maxRunners) { _maxRunners = maxRunners; }
  void Enqueue(Engine::Routine proc);
  void OnUpdate();
  void Abort();  // stops what runs, forgets the rest

 private:
  bool _isDone = true;
  std::deque<Engine::Routine> _reservedQueue;
  std::vector<Engine::Running> _activeList;
  Engine::Ptr<Engine::Component> _executor;
  int _maxRunners;
};
