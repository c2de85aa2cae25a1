/*
 * Starts waiting jobs in the order they came, up to the limit, and frees their places as they end.
 * IsDone turns true only in an OnUpdate that finds both lists empty, so one step after the last
 * job at the earliest.
 */
#include "Scripts/Common/ResourceLoadingQueueManager.h"

using namespace Engine;

void ResourceLoadingQueueManager::Enqueue(Routine proc) {
  _reservedQueue.push_back(std::move(proc));
  _isDone = false;
}
void ResourceLoadingQueueManager::OnUpdate() {
  if (_isDone) return;
  std::erase_if(_activeList, [](const Running& r) { return r.done(); });
  if (_reservedQueue.empty() && _activeList.empty()) _isDone = true;
  while (!_reservedQueue.empty() && int(_activeList.size()) < _maxRunners) {
    auto job = std::move(_reservedQueue.front());
    _reservedQueue.pop_front();
    // A job that ends at once takes no place, so one step can get through more jobs than the
    // limit.
    if (auto running = _executor->Run(std::move(job)); !running.done())
      _activeList.push_back(std::move(running));
  }
}
void ResourceLoadingQueueManager::Abort() {
  _reservedQueue.clear();
  // The list is emptied before the first Stop, so anything a stop sets off finds it empty.
  for (auto& running : std::exchange(_activeList, {})) running.Stop();
  _isDone = true;
}
