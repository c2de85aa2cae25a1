// What only development servers answer.
#include "Sample/Server/Archive.h"

using namespace Engine;
using namespace Sample;

// The sample world has one account.
OPERATION(Debug, fetchUUID) {
  if (call.account["account_id"] != call.Number("account_id"))
    return call.Refuse("アカウントが見つかりません");
  call.reply["uuid"] = "sample-" + call.Text("account_id");
}
OPERATION(Debug, getScenario) {
  if (auto lines = Sample::Archive::WrittenLines(call.Number("id")); !lines.empty())
    call.reply["Script"] =
        Sample::Archive::Staged(Value::Map{{"bg", "Bg/common/bg_000001.png"}, {"lines", std::move(lines)}});
}
