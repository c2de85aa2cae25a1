// The assistant's desk, and as much of the dorm as her daily rounds need.
#include "Sample/Server/Rewards.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using namespace Sample;
using AppConstData::Item::ItemId;
using Row = Content::Map;
using Rows = Content::List;

namespace {
Row& Desk(Call& call) {
  auto& desk = call.Player("UserAssistant");
  if (desk.IsNil()) desk = Row{{"execute_on", "111"}};
  return desk.EditMap();
}
// What has been done today.
Row& Rounds(Call& call) {
  const Value today = Format("{0:yyyy/MM/dd}", call.now);
  auto& rounds = call.Player("assistant_rounds");
  if (rounds["day"] != today) rounds = Row{{"day", today}};
  return rounds.EditMap();
}
Rows Grant(Call& call, int itemId, int64_t amount) {
  const Value gift = ItemGift(itemId, amount);
  Receive(call, gift);
  return {gift};
}
Rows GrantOnceADay(Call& call, const std::string& what, int itemId, int64_t amount) {
  return std::exchange(Rounds(call)[what], true).Or(false) ? Rows() : Grant(call, itemId, amount);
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

OPERATION(Hotel, sendLikeToAllFriends) {
  call.reply["RewardList"] = GrantOnceADay(call, "dorms", int(ItemId::INTERIOR_GACHA_COIN), 30);
}
