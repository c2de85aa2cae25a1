#include "Scripts/Utils/DebugErrorLogSender.h"

using namespace Engine;

COMPONENT(DebugErrorLogSender)

void DebugErrorLogSender::Log(std::string log) {
  if (!Enabled) return;
  _logBuffer.push_back(std::move(log));
  if (!std::exchange(_isRunning, true)) SendErrorLogProc().Forget();
}
// What fails to arrive is dropped, without a window.
Task<> DebugErrorLogSender::SendErrorLogProc() {
  co_await Seconds(SEND_INTERVAL, Clock::REAL, token());
  while (!_logBuffer.empty()) {
    std::string log = Join("\n", std::exchange(_logBuffer, {}));
    auto sent = Net->Load("Debug", "errorLogFromClient", {{"log", log}}, {},
                          [](const NetManager::ResultInfo&) { return true; });
    co_await sent.ToTask(token());
  }
  _isRunning = false;
}
