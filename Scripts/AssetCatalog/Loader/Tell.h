// For loaders that offer a callback beside their task.
#pragma once
#include "Engine/Core/Task.h"

// Gives the result to the callback, if there is one, before the task ends with it.
template <class T, class Callback>
Engine::Task<T> Tell(Engine::Task<T> load, Callback callback) {
  T result = co_await load;
  if (callback) callback(result);
  co_return result;
}
