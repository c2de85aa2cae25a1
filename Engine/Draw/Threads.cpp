#include "Engine/Draw/Threads.h"

#include <sched.h>

#include <algorithm>
#include <atomic>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

#include "Engine/Draw/Simd.h"

namespace Engine {
// Only the cores that this program may use: hands beyond them would keep the others from working.
static int Cores() {
  cpu_set_t own;
  if (sched_getaffinity(0, sizeof own, &own) == 0) return std::max(1, CPU_COUNT(&own));
  return int(std::max(1u, std::thread::hardware_concurrency()));
}
std::atomic<int> Threads::count = Cores();

namespace {
constexpr int LOOKS_BEFORE_REST = 3000;
constexpr int DEEPEST = 2;  // a job may share out its own work, the jobs of that may not
thread_local int depth = 0;
thread_local int seat = 1;  // the round in which this thread shares out; the first is the outer one

struct alignas(64) Round {
  const std::function<void(int)>* job = nullptr;
  std::atomic<int> left{0}, done{0};

  void Work(int jobDepth) {
    const int before = std::exchange(depth, jobDepth);
    while (left > 0)
      if (int i = --left; i >= 0) {
        (*job)(i);
        ++done;
      }
    depth = before;
  }
};

// A frame has a dozen short rounds: hands look for the next one for a moment before they sleep, and nobody
// waits for a hand without a job. Waking one takes as long as a small job, so who is woken wakes the others.
struct Crew {
  struct alignas(64) Bed {
    std::atomic<int> taken{0};  // the system waits for this size without a detour
  };
  const int size = std::max(Threads::count.load(), Cores());
  std::vector<Round> rounds = std::vector<Round>(size_t(size) + 1);
  std::vector<Bed> beds = std::vector<Bed>(size_t(size));
  std::vector<std::thread> hands;

  Crew() {
    for (int id = 1; id < size; ++id) hands.emplace_back([this, id] { Hand(id); });
  }
  void Help() {
    for (auto& round : rounds) round.Work(&round == &rounds.front() ? 1 : DEEPEST);
  }
  void WakeOne() {
    for (int id = 1; id < std::min(size, Threads::count.load()); ++id)
      if (auto& taken = beds[size_t(id)].taken; taken && taken.exchange(0)) return taken.notify_one();
  }
  void Hand(int id) {
    seat = id + 1;
    auto called = [&] {
      return id < Threads::count && std::ranges::any_of(rounds, [](auto& round) { return round.left > 0; });
    };
    auto& bed = beds[size_t(id)].taken;
    for (;;) {
      for (int i = 0; i < LOOKS_BEFORE_REST && !called(); ++i) _mm_pause();
      if (!called()) {
        bed = 1;
        if (!called()) bed.wait(1);
        bed = 0;
        if (called()) WakeOne(), WakeOne();
      }
      Help();
    }
  }
  void Run(int jobs, const std::function<void(int)>& job) {
    const bool isOuter = depth == 0;
    Round& round = rounds[isOuter ? 0 : size_t(seat)];
    round.job = &job;
    round.done = 0;
    round.left = jobs;
    WakeOne();
    round.Work(depth + 1);
    for (int looks = 0; round.done < jobs; ++looks) {
      if (isOuter) Help();
      looks < LOOKS_BEFORE_REST ? _mm_pause() : std::this_thread::yield();  // the hand may wait for this core
    }
  }
};
}  // namespace

void Threads::WorkAlone() { depth = DEEPEST; }
void Parallel(int jobs, const std::function<void(int)>& job) {
  static std::mutex leader;  // the crew follows one thread at a time: another one does its jobs itself
  std::unique_lock lead(leader, std::defer_lock);
  if (Threads::count < 2 || jobs < 2 || depth == DEEPEST || (depth == 0 && !lead.try_lock())) {
    for (int i = 0; i < jobs; ++i) job(i);
    return;
  }
  static Crew& crew = *new Crew;  // its threads end with the program
  crew.Run(jobs, job);
}
}  // namespace Engine
