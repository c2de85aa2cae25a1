// What opening a window gives. Awaited, it ends when the window has gone, however that came about; who does
// not care ignores it.
#pragma once
#include "Engine/Engine.h"

template <class T = void>
class Showing : public Engine::Task<T> {
 public:
  using Engine::Task<T>::Task;
  Showing(Engine::Task<T>&& window) : Engine::Task<T>(std::move(window)) {}
  // For callers that are no coroutines. Nothing follows once the owner of `next` has gone.
  void Then(Engine::Action<> next) {
    static constexpr auto FOLLOW = [](Engine::Task<> window, Engine::Action<> action) -> Engine::Task<> {
      co_await window;
      action();
    };
    FOLLOW(std::move(*this), std::move(next)).Forget();
  }
  // The same after a question, if the answer was yes.
  void IfYes(Engine::Action<> next) requires std::is_same_v<T, bool> {
    static constexpr auto FOLLOW = [](Engine::Task<bool> question,
                                      Engine::Action<> action) -> Engine::Task<> {
      if (co_await question) action();
    };
    FOLLOW(std::move(*this), std::move(next)).Forget();
  }
  template <class Owner, class F>
  void IfYes(Owner owner, F next) {
    IfYes(Engine::Action<>(owner, std::move(next)));
  }
  template <class Owner, class F>
  void Then(Owner owner, F next) {
    Then(Engine::Action<>(owner, std::move(next)));
  }
};

template <class T, class... A>
struct std::coroutine_traits<Showing<T>, A...> : std::coroutine_traits<Engine::Task<T>, A...> {};
