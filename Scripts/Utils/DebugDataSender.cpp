#include "Scripts/Utils/DebugDataSender.h"

#include "Engine/Data/Json.h"

using namespace Engine;

// What fails to arrive is dropped, without a window.
static bool ClaimAll(const NetManager::ResultInfo&) { return true; }

void DebugErrorLogSender::Log(std::string log) {
  if (!Enabled) return;
  _logBuffer.push_back(std::move(log));
  if (!std::exchange(_isRunning, true)) SendErrorLogProc().Forget();
}
Task<> DebugErrorLogSender::SendErrorLogProc() {
  co_await Seconds(SEND_INTERVAL, Clock::REAL, token());
  while (!_logBuffer.empty()) {
    std::string log = Join("\n", std::exchange(_logBuffer, {}));
    auto sent = Net->Load("Debug", "errorLogFromClient", {{"log", log}}, {}, ClaimAll);
    co_await sent.ToTask(token());
  }
  _isRunning = false;
}

void DebugTableDataSender::OnRuntime() { RuntimeDateTime = ToText(DateTime::Now(), "yyMMddHHmmss"); }
void DebugTableDataSender::Add(std::string name, std::vector<std::string> row) {
  if (!Enabled) return;
  Value::List cells(row.begin(), row.end());
  _dataBuffer[std::move(name)].push_back(Value::Map{{"Data", std::move(cells)}});
}
void DebugTableDataSender::Send() {
  if (Enabled && !std::exchange(_isRunning, true)) SendTableDataProc().Forget();
}
Task<> DebugTableDataSender::SendTableDataProc() {
  Finally ended([this] { _isRunning = false; });
  for (bool any = true; std::exchange(any, false);)
    for (auto& name : _dataBuffer.Keys()) {  // a table may get rows while it waits: then it goes once more
      Value::List rows = std::exchange(_dataBuffer[name], {});
      if (rows.empty()) continue;
      any = true;
      auto sent = Net->Load(
          "Debug", "tableDataFromClient",
          {{"name", name + "_" + RuntimeDateTime}, {"data", Json::Write(Value::Map{{"List", rows}})}}, {},
          ClaimAll);
      co_await sent.ToTask(token());
      co_await Seconds(SEND_INTERVAL, token());
    }
}
