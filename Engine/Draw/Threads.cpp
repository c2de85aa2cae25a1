#include "Engine/Draw/Threads.h"

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <thread>
#include <vector>

#include "Engine/Draw/Simd.h"

namespace Engine {
int Threads::count = int(std::max(1u, std::thread::hardware_concurrency()));

namespace {
thread_local bool working = false;

// A frame has a dozen short rounds: hands look for the next one for a moment before they sleep, and nobody
// waits for a hand without a job.
struct Crew {
  std::mutex lock;
  std::condition_variable wake;
  const std::function<void(int)>* job = nullptr;
  std::atomic<int> left{0}, done{0}, asleep{0};
  std::vector<std::thread> hands;

  void Work() {
    working = true;
    while (left > 0)
      if (int i = --left; i >= 0) {
        (*job)(i);
        ++done;
      }
    working = false;
  }
  void Hand(int id) {
    auto called = [&] { return left > 0 && id + 1 < Threads::count; };
    for (;;) {
      for (int i = 0; i < 3000 && !called(); ++i) _mm_pause();
      if (!called()) {
        std::unique_lock l(lock);
        ++asleep;
        wake.wait(l, called);
        --asleep;
      }
      Work();
    }
  }
  void Hire(int n) {
    while (int(hands.size()) < n) hands.emplace_back([this, id = int(hands.size())] { Hand(id); });
  }
};
}  // namespace

void Threads::WorkAlone() { working = true; }
void Parallel(int jobs, const std::function<void(int)>& job) {
  static Crew& crew = *new Crew;  // its threads end with the program
  if (Threads::count < 2 || jobs < 2 || working) {
    for (int i = 0; i < jobs; ++i) job(i);
    return;
  }
  crew.Hire(Threads::count - 1);
  crew.job = &job;
  crew.done = 0;
  crew.left = jobs;
  if (crew.asleep > 0) {
    std::lock_guard l(crew.lock);
    crew.wake.notify_all();
  }
  crew.Work();
  while (crew.done < jobs) _mm_pause();
}
}  // namespace Engine
