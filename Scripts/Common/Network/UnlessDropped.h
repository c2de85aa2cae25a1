// For a step that a flow can do without: when the player drops its request, or its reply cannot be read, the
// flow goes on.
#pragma once
#include "Engine/Engine.h"

// What the step gave, or for one that gives nothing, whether it came to its end. The flow itself still ends
// when its own token has fired.
template <class T>
auto UnlessDropped(Engine::Task<T> step, Engine::Token flow)
    -> Engine::Task<std::conditional_t<std::is_void_v<T>, bool, std::optional<std::decay_t<T>>>> {
  std::conditional_t<std::is_void_v<T>, bool, std::optional<std::decay_t<T>>> outcome{};
  try {
    if constexpr (std::is_void_v<T>) {
      co_await step;
      outcome = true;
    } else {
      outcome = co_await step;
    }
  } catch (const Engine::Cancelled&) {
  } catch (const std::exception&) {
    Engine::Errors::Report(std::current_exception());
  }
  flow.Check();
  co_return outcome;
}
