#include "Sample/Server/Talk.h"

#include "Sample/Server/Periods.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Tutorial.h"
#include "Sample/Server/Values.h"

using namespace Engine;

using namespace Sample;
using Row = Value::Map;
using Rows = Value::List;

namespace {
constexpr double HOUR = 3600;

// A set is delivered once the one before it in its room has been read.
void Deliver(Call& call) {
  const int today = Period::Of(call, 1).number + 1;
  for (auto& set : Content::Table("TalkSet")) {
    if (call.Find("talk_messages", "message_id", set["message_id"]) || today < set["day"].Or(1)) continue;
    auto& records = call.Player("talk_messages").EditList();
    auto holdsItUp = [&](const Value& record) {
      return record["room_id"] == set["room_id"] && record["has_read"] == 0;
    };
    if (std::ranges::any_of(records, holdsItUp)) continue;
    records.push_back(Row{{"room_id", set["room_id"]},
                          {"message_id", set["message_id"]},
                          {"has_read", 0},
                          {"selected_option_csv", ""},
                          {"top_message", set["preview"]},
                          {"create_time", call.Time(-HOUR * set["hours_ago"].Or(0))}});
  }
}
Rows RecordsOf(Call& call, const Value& roomId) {
  Rows records = call.Player("talk_messages").AsList();
  std::erase_if(records, [&](const Value& record) { return record["room_id"] != roomId; });
  return records;
}
void SendRooms(Call& call) {
  Rows rooms;
  for (auto& room : Content::Table("TalkRoom")) {
    const Rows records = RecordsOf(call, room["room_id"]);
    if (records.empty()) continue;
    const Value& top = records.back();
    rooms.push_back(Row{{"room_id", room["room_id"]},
                        {"top_message_id", top["message_id"]},
                        {"top_message", top["top_message"]},
                        {"notification", 1 - top["has_read"].Or(0)},
                        {"update_time", top["create_time"]},
                        {"is_event", room["is_event"] == 1}});
  }
  call.reply["UserTalkRoom"] = std::move(rooms);
}
void SendSet(Call& call, const Value& record) {
  call.reply["MstTalkMessageSet"] = Row{{"message_id", record["message_id"]},
                                        {"message_set", Story("talk_" + record["message_id"].ToText())}};
}
int CountUnread(Call& call) {
  return int(std::ranges::count_if(call.Player("talk_messages").AsList(),
                                   [](auto& record) { return record["has_read"] == 0; }));
}
Row* RequestedRecord(Call& call) {
  auto* record = call.Find("talk_messages", "message_id", call.Number("message_id"));
  if (!record) call.Refuse("トークが見つかりません");
  return record;
}
}  // namespace

int Sample::UnreadTalkCount(Call& call) {
  Deliver(call);
  return CountUnread(call);
}

OPERATION(Talk, index) {
  Deliver(call);
  call.reply["MstTalkRoom"] = Content::Table("TalkRoom");
  SendRooms(call);
}
OPERATION(Talk, getMessages) {
  const Rows records = RecordsOf(call, call.Number("room_id"));
  call.reply["MstTalkMessages"] = records;
  call.reply["UserTalkMessages"] = records;
  if (!records.empty()) SendSet(call, records.back());
}
OPERATION(Talk, getMessageSet) {
  const Rows records = RecordsOf(call, call.Number("room_id"));
  for (size_t i = 1; i < records.size(); ++i)
    if (records[i]["message_id"] == call.Number("message_id")) return SendSet(call, records[i - 1]);
  call.Refuse("これより前のトークはありません");
}
OPERATION(Talk, selectOption) {
  auto* record = RequestedRecord(call);
  if (!record) return;
  const std::string before = record->Get("selected_option_csv").ToText();
  (*record)["selected_option_csv"] = before + (before.empty() ? "" : ",") + call.Text("option");
  (*record)["top_message"] = call.Text("top_message");
}
OPERATION(Talk, finishReadingAndGetReward) {
  auto* record = RequestedRecord(call);
  if (!record) return;
  (*record)["top_message"] = call.Text("top_message");
  if (std::exchange((*record)["has_read"], 1) == 0) {
    const Value gift =
        ItemGift(GEM, Content::Find("TalkSet", "message_id", call.Number("message_id"))->Get("gems").Or(0));
    Receive(call, gift);
    call.reply["UserData"].EditMap()["addGift"] = Rows{gift};
  }
  call.reply["NewMessageCnt"] = CountUnread(call);  // what comes next comes while nobody is in the room
  SendRooms(call);
}
