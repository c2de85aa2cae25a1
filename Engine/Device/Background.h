// Work that would hold up a frame: it runs on another thread, and its caller goes on in the world's frame.
#pragma once
#include <atomic>

#include "Engine/Core/Scene.h"

namespace Engine {
struct BackgroundJob {
  std::atomic<bool> done = false;
  std::exception_ptr error;
  virtual ~BackgroundJob() = default;
  virtual void Run() = 0;
  void RunAndEnd() noexcept;

  static inline std::atomic<int> running = 0;  // for whoever steps frames faster than the clock
  // Tests set this: jobs then run inside the call, and their callers still go on one frame later.
  static inline bool atOnce = false;
  static void Start(std::shared_ptr<BackgroundJob> job);
};
struct BackgroundWait : FrameWait {
  std::shared_ptr<BackgroundJob> job;
  BackgroundWait(std::shared_ptr<BackgroundJob> j, Token t)
      : FrameWait(Phase::UPDATE, std::move(t)), job(std::move(j)) {}
  bool Ready() override { return job->done; }
  void await_resume();
};

// The function and its result are plain data: handles (Ptr) and scene objects belong to the main thread.
// A fired token ends the wait; the work itself runs to its end.
template <class F, class R = std::invoke_result_t<F&>>
Task<R> Background(F work, Token token = {}) {
  struct Job final : BackgroundJob {
    std::optional<F> work;
    std::optional<std::conditional_t<std::is_void_v<R>, Unit, R>> result;
    void Run() override {
      if constexpr (std::is_void_v<R>)
        (*work)();
      else
        result.emplace((*work)());
      work.reset();
    }
  };
  auto job = std::make_shared<Job>();
  job->work.emplace(std::move(work));
  BackgroundJob::Start(job);
  co_await BackgroundWait(job, std::move(token));
  if constexpr (!std::is_void_v<R>) co_return std::move(*job->result);
}
}  // namespace Engine
