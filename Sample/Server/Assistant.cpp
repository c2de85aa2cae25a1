// The assistant's desk.
#include "Sample/Server/Operation.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using namespace Sample;
using Row = Content::Map;

namespace {
Row& Desk(Call& call) {
  auto& desk = call.Player("UserAssistant");
  if (desk.IsNil()) desk = Row{{"execute_on", "111"}};
  return desk.EditMap();
}
}  // namespace

OPERATION(Assistant, index) {
  const int start = Content::Folder("Master").Get("AssistantAvailableStart").Or(0);
  call.reply["WaitTime"] = .4;
  call.reply["StartSecond"] = start;
  call.reply["Available"] = int(call.now.TimeOfDay().TotalSeconds() >= start);
  call.reply["MasterData"] = Row{{"MstAssistant", Content::Table("AssistantChore")}};
  call.reply["UserData"] = Row{{"UserAssistant", Desk(call)}};
}
OPERATION(Assistant, setExecuteOn) {
  Desk(call)["execute_on"] = call.Text("execute0") + call.Text("execute1") + call.Text("execute2");
}
OPERATION(Assistant, setLog) {
  Desk(call)[call.Number("type") == AssistantConst::ASSIST_TYPE_QUICK ? "log_quick_json" : "log_field_json"] =
      call.Text("json");
}
