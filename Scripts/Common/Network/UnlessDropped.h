// For a step that a flow can do without: when the player drops its request, the flow goes on.
#pragma once
#include "Engine/Engine.h"

// Whether the step came to its end. The flow itself still ends when its own token fires.
inline Engine::Task<bool> UnlessDropped(Engine::Task<> step, Engine::Token flow) {
  bool isDone = true;
  try {
    co_await step;
  } catch (const Engine::Cancelled&) {
    isDone = false;
  }
  flow.Check();
  co_return isDone;
}
