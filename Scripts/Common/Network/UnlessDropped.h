// For a step that a flow can do without: when the player drops its request, the flow goes on.
#pragma once
#include "Engine/Engine.h"

// Whether the step came to its end. The flow itself still ends when its own token fires.
inline Engine::Task<bool> UnlessDropped(Engine::Task<> step, Engine::Token flow) {
  try {
    co_await step;
    co_return true;
  } catch (const Engine::Cancelled&) {
    if (flow.cancelled() || flow.orphaned()) throw;
  }
  co_return false;
}
