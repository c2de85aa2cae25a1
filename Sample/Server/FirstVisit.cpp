// What opens by itself when a player comes home for the first time in a day.
#include "Sample/Server/Daily.h"
#include "Sample/Server/Home.h"
#include "Sample/Server/Tutorial.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;

static int OwnedUnitOf(Call& call, const Value& character) {
  for (auto& owned : call.Player("UserUnit").AsList()) {
    auto* unit = Content::Find("MstUnit", "unit_id", owned["unit_id"]);
    if (unit && unit->Get("character_id") == character) return owned["unit_id"].Or(0);
  }
  return 0;
}
// Each time another idol or another text, until all have had their turn.
static std::string Greeting(Call& call) {
  Value::List greetings = Content::Table("IdolGreeting");
  std::erase_if(greetings, [&](auto& row) { return !OwnedUnitOf(call, row["character_id"]); });
  if (greetings.empty()) return "";
  const Value& greeting = greetings[size_t(call.player["greetings"].Or(0)) % greetings.size()];
  std::string story = Sample::StoryWith(OwnedUnitOf(call, greeting["character_id"]), "first_visit");
  for (auto& page : Split(greeting["text"].ToText(), "//")) story += page + "[w][c]\n";
  return story;
}

// The client reports the offers, which come last: until then they are still to be shown. On the first day the
// tutorial has said enough.
void Sample::SendFirstVisit(Call& call) {
  const std::string today = Today(call);
  const Value offers = call.reply["TimeSaleData"];
  if (call.player.Get("offered_day").ToText() == today || offers.AsList().empty() ||
      call.Player("UserStatus")["create_time"].ToText().starts_with(today))
    return;
  // Who followed a topic's link before the offers has been greeted; who starts the game anew may not.
  if (TurnDay(call, call.player["greeted_day"]) || call.Text("from_title") == "True")
    call.reply["FirstVisitUnitADVScript"] = Greeting(call);
  call.reply["NotifyTimeSaleData"] = offers;
}
OPERATION(Home, updateGiftPackTimeSaleNotify) {
  if (TurnDay(call, call.player["offered_day"]))
    call.player["greetings"] = call.player["greetings"].Or(0) + 1;
}
