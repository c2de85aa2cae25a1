/*
 * Keeps a server time together with the running time at which it was set, and derives the present
 * time from both. A Set has to come before the first Now, and an engine reset puts the shared
 * keeper back to that unset state.
 */
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

#include <stdexcept>

#include "Engine/Core/World.h"

static double RunningTime() {
  return Engine::World::current ? Engine::World::current->now[int(Engine::Clock::REAL)] : 0;
}

ServerTimeKeeper& ServerTimeKeeper::Inst() {
  static ServerTimeKeeper keeper;
  return keeper;
}
REGISTER Engine::OnReset([] { ServerTimeKeeper::Inst() = {}; });

void ServerTimeKeeper::Set(std::string_view dateTimeStr) {
  auto time = Engine::DateTime::Parse(dateTimeStr);
  if (!time) throw std::invalid_argument("no server time: " + std::string(dateTimeStr));
  Set(*time);
}
void ServerTimeKeeper::Set(Engine::DateTime time) {
  _serverTime = time;
  // Belongs to the line above: set at 100 seconds of running time and asked at 130, Now adds 30.
  _setTime = RunningTime();
  _isInit = true;
}

Engine::DateTime ServerTimeKeeper::Now() const {
  if (!_isInit) throw std::runtime_error("server time is unknown");
  return _serverTime.AddSeconds(RunningTime() - _setTime);
}
