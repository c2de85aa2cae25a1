/*
 * Drains a queue of routines with a limited number of workers. Each worker runs a job on the
 * executor, waits for it and takes the next; the last one to find the queue empty sets _isDone.
 * The queue is held by reference, so it must outlive the workers.
 */
#include "Libraries/Orrel/Framework/WaitForQueueRoutine.h"

using namespace Engine;

WaitForQueueRoutine::WaitForQueueRoutine(Ptr<Component> executor, std::deque<Routine>& queue, int maxRunners)
    : _executor(executor), _queue(queue), _isDone(queue.empty()) {
  // At least one worker, but no more than there are jobs: a limit of 5 with 3 jobs gives 3, and a
  // limit of 0 gives 1.
  int count = std::min(std::max(maxRunners, 1), int(queue.size()));
  _workers = count;
  while (count--) _executor->Run(WorkerProc());
}
Routine WaitForQueueRoutine::WorkerProc() {
  while (!_queue.empty()) {
    auto job = std::move(_queue.front());
    _queue.pop_front();
    auto running = _executor->Run(std::move(job));
    _runList.push_back(running);
    co_await running;
    std::erase_if(_runList, [](const Running& r) { return r.done(); });
  }
  if (--_workers == 0) _isDone = true;
}
void WaitForQueueRoutine::Abort() {
  _queue.clear();
  for (auto& running : std::exchange(_runList, {})) running.Stop();
  _isDone = true;
}
