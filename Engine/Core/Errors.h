// Failures that nobody awaits, the log, and the resets of process-wide stores.
#pragma once
#include <exception>
#include <functional>
#include <string>
#include <vector>

#include "Engine/Core/Register.h"

namespace Engine {

enum class LogType { LOG, WARNING, ERROR, EXCEPTION };
struct Log {
  static inline std::function<void(LogType, const std::string&)> written;  // who reads along; none at first
  static void Write(LogType type, const std::string& text) {
    if (written) written(type, text);
  }
};

// What went wrong in flows that nobody awaits. A test that leaves an error here fails.
struct Errors {
  static int count;
  static std::string last;
  static std::vector<std::string> list;               // the first hundred
  static void Report(std::exception_ptr e) noexcept;  // a cancelled one is silent
  static void Report(const std::string& text) noexcept;
  static std::vector<std::string> Take();  // gives and forgets them: how a test expects an error
};

// Functions that are registered where they are needed and run together.
template <class Tag>
class OnCall {
 public:
  explicit OnCall(void (*run)()) : _run(run), _next(std::exchange(first, this)) {}
  static void Run() {
    for (auto* r = first; r; r = r->_next) r->_run();
  }

 private:
  static inline constinit const OnCall* first = nullptr;
  void (*_run)();
  const OnCall* _next;
};
// `REGISTER OnReset([] { cache.clear(); });` beside every process-wide store: as at the start of
// the program. Every test begins with it.
using OnReset = OnCall<struct ResetTag>;
// The same for what belongs to the player: the title runs it before every login, and every test does.
using OnNewPlayer = OnCall<struct PlayerTag>;
// Frees what is loaded and not used any more. Runs when the place changes: see `SweepAssets`.
using OnSweep = OnCall<struct SweepTag>;
}  // namespace Engine
