// Work on all cores.
#pragma once
#include <atomic>
#include <functional>

namespace Engine {
struct Threads {
  static std::atomic<int> count;  // how many may work at once
  // From now on `Parallel` shares nothing out on this thread: it is in the background.
  static void WorkAlone();
};
// Runs job(0) to job(jobs - 1) and returns when every one is done. Results must not depend on their order.
void Parallel(int jobs, const std::function<void(int)>& job);
}  // namespace Engine
