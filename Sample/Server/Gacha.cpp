// The gacha of the sample world: its pages, draws by grade and label, odds and history.
#include "Sample/Server/Lines.h"
#include "Sample/Server/Rewards.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;

static constexpr const char* TABLES[] = {"MstGachaSchedule",    "MstGachaCampPrice", "MstGachaBonus",
                                         "MstGachaBonusReward", "MstGacha",          "MstGachaPage"};
static void SendPages(Call& call) {
  auto& master = call.reply["MasterData"].EditMap();
  for (auto* table : TABLES) master[table] = Content::Table(table);
}
// The idols of a grade and label. Where a label has none, the next lower grade steps in.
static std::vector<int> Candidates(int grade, int camp) {
  for (; grade > 0; --grade) {
    std::vector<int> found;
    for (auto& unit : Content::Table("MstUnit"))
      if (unit["grade"].Or(0) == grade && (!camp || unit["camp_id"].Or(0) == camp) &&
          unit["unit_id"].Or(0) < 900000)
        found.push_back(unit["unit_id"].Or(0));
    if (!found.empty()) return found;
  }
  return {};
}
static int DrawIdol(Call& call, int lot) {
  int at = call.Random(10000);
  for (auto& rate : Content::Table("GachaRate"))
    if (rate["lot_id"].Or(0) == lot && (at -= rate["rate"].Or(0)) < 0) {
      auto idols = Candidates(rate["grade"].Or(1), rate["camp_id"].Or(0));
      return idols.empty() ? 0 : idols[size_t(call.Random(int(idols.size())))];
    }
  return 0;
}
static int FreeDraws(Call& call, const Row& gacha) {
  auto* used = call.Find("UserGachaFree", "gacha_id", gacha.Get("gacha_id"));
  const bool isToday = used && used->Get("day").ToText() == call.Time().substr(0, 10);
  return gacha.Get("free_count").Or(0) - (isToday ? used->Get("draw_count").Or(0) : 0);
}

OPERATION(Gacha, index) {
  SendPages(call);
  auto& free = call.Player("UserGachaFree").EditList();  // they come back every day
  std::erase_if(free, [&](auto& row) { return row["day"].ToText() != call.Time().substr(0, 10); });
  call.Send("UserGachaFree");
  call.reply["IsOpenExtendRewardMissionSelectGacha"] = true;
}
OPERATION(Gacha, drawGacha) {
  auto* gacha = Content::Find("MstGacha", "gacha_id", call.Number("gacha_id"));
  if (!gacha) return call.Fail(601, "このガチャは開催されていません。", "エラー", 32);
  const int amount = gacha->Get("amount").Or(1);
  if (FreeDraws(call, *gacha) > 0) {
    if (auto* used = call.Find("UserGachaFree", "gacha_id", gacha->Get("gacha_id")))
      (*used)["draw_count"] = used->Get("draw_count").Or(0) + 1;
    else
      call.Player("UserGachaFree")
          .EditList()
          .push_back(Row{
              {"gacha_id", gacha->Get("gacha_id")}, {"draw_count", 1}, {"day", call.Time().substr(0, 10)}});
    call.Send("UserGachaFree");
  } else {
    const int sub = gacha->Get("payment_item_id_sub").Or(0);
    if (!(sub && call.Pay(sub, gacha->Get("price_sub").Or(int64_t(0)))) &&
        !call.Pay(gacha->Get("payment_item_id_main").Or(0), gacha->Get("price_main").Or(int64_t(0))))
      return call.Fail(602, "アイテムが不足しています。", "エラー", 32);
  }
  Value::List results;
  auto* page = Content::Find("MstGachaPage", "page_id", gacha->Get("page_id"));
  for (int i = 0; i < amount; ++i) {
    const int idol = DrawIdol(call, gacha->Get("lot_id").Or(1));
    if (!idol) continue;
    const int rank = FirstRankOf(idol);
    const bool isNew = !call.Find("UserUnitStatus", "unit_id", idol);
    const auto lines = IdolLines({idol}, UnitSerifConst::SerifType::NEW_UNIT_SEQUENSE);
    Receive(call, Row{{"gift_type", int(GiftData::GiftType::UNIT)}, {"gift_id", idol}, {"amount", 1}});
    results.push_back(Row{{"gift_type", int(GiftData::GiftType::UNIT)},
                          {"gift_id", idol},
                          {"detail_id_1", rank},
                          {"detail_id_2", 1},
                          {"amount", 1},
                          {"is_new", int(isNew)},
                          {"serif", lines.empty() ? Value("") : lines[0]["serif"]},
                          {"voice_path", lines.empty() ? Value("") : lines[0]["voice_path"]}});
    call.Player("UserGachaHistory")
        .EditList()
        .push_back(Row{{"history_id", call.NewId()},
                       {"reward_type", 1},
                       {"reward_id", idol},
                       {"amount", 1},
                       {"rank", rank},
                       {"level", 1},
                       {"gacha_name", page ? page->Get("name") : Value("")},
                       {"create_time", call.Time()}});
  }
  auto& history = call.Player("UserGachaHistory").EditList();
  if (history.size() > 100) history.erase(history.begin(), history.end() - 100);
  SendPages(call);
  call.reply["UserData"].EditMap()["UserGachaResult"] = std::move(results);
}
OPERATION(Gacha, getHistory) { call.reply["UserGachaHistory"] = call.Player("UserGachaHistory"); }
