#include "Scripts/Utils/DebugTableDataSender.h"

#include "Engine/Data/Json.h"

using namespace Engine;

COMPONENT(DebugTableDataSender)

void DebugTableDataSender::OnRuntime() { RuntimeDateTime = ToText(DateTime::Now(), "yyMMddHHmmss"); }
void DebugTableDataSender::Add(std::string name, std::vector<std::string> row) {
  if (!Enabled) return;
  Value::List cells(row.begin(), row.end());
  _dataBuffer[std::move(name)].push_back(Value::Map{{"Data", std::move(cells)}});
}
void DebugTableDataSender::Send() {
  if (Enabled && !std::exchange(_isRunning, true)) SendTableDataProc().Forget();
}
// What fails to arrive is dropped, without a window.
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
          [](const NetManager::ResultInfo&) { return true; });
      co_await sent.ToTask(token());
      co_await Seconds(SEND_INTERVAL, token());
    }
}
