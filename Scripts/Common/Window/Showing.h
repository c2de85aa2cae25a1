// What opening a window gives. Awaited, it ends as the window begins to close, or when it could not open; who
// does not care ignores it. For callers that are no coroutines:
//   Tell("…").Then(this, &Page::Refresh);
//   AskYesNo({…}).IfYes([] { … });
#pragma once
#include "Engine/Engine.h"

template <class T = void>
class Showing : public Engine::Task<T> {
 public:
  using Engine::Task<T>::Task;
  Showing(Engine::Task<T>&& window) : Engine::Task<T>(std::move(window)) {}

  template <class... F>
  void Then(F... next) {
    static constexpr auto FOLLOW = [](Engine::Task<> window, Engine::Action<> action) -> Engine::Task<> {
      co_await window;
      action();
    };
    FOLLOW(std::move(*this), Bind(std::move(next)...)).Forget();
  }
  template <class... F>
  void IfYes(F... next) {
    static constexpr auto FOLLOW = [](Engine::Task<bool> question,
                                      Engine::Action<> action) -> Engine::Task<> {
      if (co_await question) action();
    };
    FOLLOW(std::move(*this), Bind(std::move(next)...)).Forget();
  }

 private:
  static Engine::Action<> Bind(Engine::Action<> next) { return next; }
  static Engine::Action<> Bind(std::function<void()> next) {
    return next ? Engine::Action<>(nullptr, std::move(next)) : Engine::Action<>();
  }
  template <class Owner, class F>
  static Engine::Action<> Bind(Owner owner, F next) {  // nothing follows once the owner has gone
    return Engine::Action<>(owner, std::move(next));
  }
};

template <class T, class... A>
struct std::coroutine_traits<Showing<T>, A...> : std::coroutine_traits<Engine::Task<T>, A...> {};
