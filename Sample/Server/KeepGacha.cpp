// The keep gacha of the sample world: all its idols are as likely, and one who is full joins the player.
#include "Sample/Server/Daily.h"
#include "Sample/Server/Draws.h"
#include "Sample/Server/Gacha.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/Rewards.h"
#include "Screens/KeepGacha/KeepGachaState.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;
using Rows = Value::List;

namespace {
constexpr int DRAWS = KeepGachaState::DRAW_COUNT_DEFAULT, MERGED = -1;

Row& Status(Call& call) {
  auto& status = call.Player("keep_gacha_status").EditMap();
  const std::string period = Today(call) + (call.now.Hour() < 12 ? " am" : " pm");
  if (std::exchange(status["period"], period).ToText() != period) status["draw_count"] = 0;
  status["keep_gacha_id"] = Content::Record("MstKeepGacha").At("keep_gacha_id");
  return status;
}
void SendState(Call& call) {
  call.reply["UserKeepGachaStatus"] = Status(call);
  call.reply["UserKeepGachaResult"] = call.Player("keep_gacha_result").AsMap();
  call.reply["UserKeepGachaUnit"] = call.Player("keep_gacha_units").AsList();
  call.reply["MaxDrawCount"] = DRAWS;
}
std::string Key(const char* name, int index) { return Format("{0}_{1}", name, index); }

// What an idol is worth goes to her slot if she is kept, else to the first time she came in this draw.
Row DrawFive(Call& call) {
  auto& lot = Content::Table("MstKeepGachaUnitExp");
  Row result;
  std::map<int, int> firstIndex;
  for (int index = 1; index <= UserKeepGachaResult::UNIT_COUNT; ++index) {
    auto& idol = DrawAny(call, lot);
    result[Key("unit_id", index)] = idol["unit_id"];
    auto* kept = call.Find("keep_gacha_units", "unit_id", idol["unit_id"]);
    const int first = firstIndex.try_emplace(idol["unit_id"].Or(0), index).first->second;
    result[Key("exp", index)] = kept || first < index ? MERGED : 0;
    Value& exp = kept ? (*kept)["exp"] : result[Key("exp", first)];
    exp = exp.Or(0) + idol["exp"].Or(0);
  }
  return result;
}
void GrantFullSlots(Call& call) {
  Rows gifts, slots;
  std::erase_if(call.Player("keep_gacha_units").EditList(), [&](auto& kept) {
    if (kept["exp"].Or(0) < KeepGachaState::MAX_UNIT_EXP) return false;
    gifts.push_back(Row{{"gift_type", int(GiftData::GiftType::UNIT)},
                        {"gift_id", kept["unit_id"]},
                        {"detail_id_1", FirstRankOf(kept["unit_id"].Or(0))},
                        {"detail_id_2", 1},
                        {"amount", 1}});
    slots.push_back(kept["slot_id"]);
    return true;
  });
  if (gifts.empty()) return;
  for (auto& gift : gifts) Receive(call, gift);
  call.reply["ReceiveData"] = Row{{"addGift", std::move(gifts)}};
  call.reply["ReceiveSlotIDList"] = std::move(slots);
}
}  // namespace

void Sample::SendKeepGachaEntry(Call& call) {
  call.reply["OpenKeepGachaID"] = Status(call)["keep_gacha_id"];
  call.reply["KeepGachaDrawCount"] = DRAWS - Status(call)["draw_count"].Or(0);
}

OPERATION(KeepGacha, index) {
  Row gacha = Content::Record("MstKeepGacha");
  gacha["open"] = Period::Season(call).open;
  gacha["close"] = Period::Season(call).CloseText();
  call.reply["MstKeepGacha"] = std::move(gacha);
  for (auto* table : {"MstKeepGachaRecover", "MstKeepGachaUnitExp"})
    call.reply[table] = Content::Table(table);
  SendState(call);
}
OPERATION(KeepGacha, drawGacha) {
  const int count = Status(call)["draw_count"].Or(0);
  if (count >= DRAWS || !call.Player("keep_gacha_result").AsMap().empty())
    return call.Refuse("今は引けません。");
  Status(call)["draw_count"] = count + 1;
  Row result = DrawFive(call);
  call.player["keep_gacha_result"] = std::move(result);
  GrantFullSlots(call);
  SendState(call);
}
OPERATION(KeepGacha, confirm) {
  const Value result = std::exchange(call.player["keep_gacha_result"], Row{});
  auto& units = call.Player("keep_gacha_units").EditList();
  for (int slot = 1; slot <= KeepGachaState::KEEP_MAX; ++slot) {
    const int index = int(call.Number(Key("result_index", slot)));
    if (result[Key("exp", index)].Or(MERGED) == MERGED) continue;
    std::erase_if(units, [slot](auto& kept) { return kept["slot_id"].Or(0) == slot; });
    units.push_back(Row{
        {"slot_id", slot}, {"unit_id", result[Key("unit_id", index)]}, {"exp", result[Key("exp", index)]}});
  }
  SendState(call);
}
OPERATION(KeepGacha, getLineup) {
  auto& lot = Content::Table("MstKeepGachaUnitExp");
  for (auto& idol : lot)
    call.reply["KeepGachaLineup"].EditList().push_back(
        Row{{"unit_id", idol["unit_id"]}, {"probability", 100.0 / double(lot.size())}});
}
