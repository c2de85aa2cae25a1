// For a part of a screen that can be done without: when it cannot be loaded, the rest goes on.
//   co_await OrWithout(LoadPoster());
#pragma once
#include "Engine/Engine.h"

template <class Result>
Engine::Task<Result> OrWithout(Engine::Task<Result> part) {
  try {
    co_return co_await part;
  } catch (const std::exception& error) {
    Engine::Log::Write(Engine::LogType::WARNING, std::string("left out: ") + error.what());
  }
  co_return Result();
}
