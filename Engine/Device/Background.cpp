#include "Engine/Device/Background.h"

#include <sched.h>
#include <sys/resource.h>
#include <unistd.h>

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "Engine/Draw/Threads.h"
namespace Engine {
namespace {
class Workers {
 public:
  ~Workers() {
    {
      std::lock_guard hold(_mutex);
      _closing = true;
    }
    _wake.notify_all();
  }
  void Add(std::shared_ptr<BackgroundJob> job) {
    // Large art is drawn one at a time: small pictures shall not wait behind those that wait for their turn.
    constexpr size_t MOST_THREADS = 8;
    {
      std::lock_guard hold(_mutex);
      _jobs.push_back(std::move(job));
      if (_idle < _jobs.size() && _threads.size() < MOST_THREADS) _threads.emplace_back([this] { Work(); });
    }
    _wake.notify_one();
  }

 private:
  void Work() {
    // The frame comes first where there are few cores, also when the program runs in real time.
    constexpr int GIVES_WAY = 12;
    setpriority(PRIO_PROCESS, id_t(gettid()), GIVES_WAY);
    sched_param order{};
    sched_getparam(0, &order);
    if (order.sched_priority > 1) {
      --order.sched_priority;
      sched_setparam(0, &order);
    }
    Threads::WorkAlone();
    std::unique_lock hold(_mutex);
    for (;;) {
      ++_idle;
      _wake.wait(hold, [&] { return _closing || !_jobs.empty(); });
      --_idle;
      if (_jobs.empty()) return;  // what was begun before the end is still done: it may be a file to write
      auto job = std::move(_jobs.front());
      _jobs.pop_front();
      hold.unlock();
      job->RunAndEnd();
      job.reset();
      hold.lock();
    }
  }
  std::mutex _mutex;
  std::condition_variable _wake;
  std::deque<std::shared_ptr<BackgroundJob>> _jobs;
  size_t _idle = 0;
  bool _closing = false;
  std::vector<std::jthread> _threads;  // last: joined while the rest still exists
};
}  // namespace

void BackgroundJob::RunAndEnd() noexcept {
  try {
    Run();
  } catch (...) {
    error = std::current_exception();
  }
  done = true;
  --running;
}
void BackgroundJob::Start(std::shared_ptr<BackgroundJob> job) {
  static Workers workers;
  ++running;
  if (atOnce)
    job->RunAndEnd();
  else
    workers.Add(std::move(job));
}
void BackgroundWait::await_resume() {
  Check();
  if (job->error) std::rethrow_exception(job->error);
}
}  // namespace Engine
