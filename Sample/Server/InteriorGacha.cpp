// The interior gacha: every interior can come, each of the few with an effect a little more often.
#include "Sample/Server/Draws.h"
#include "Sample/Server/Hotel.h"
#include "Sample/Server/HotelServices.h"
#include "Screens/Hotel/HotelConst.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;
using Rows = Value::List;

namespace {
constexpr int PLAIN_WEIGHT = 10, EFFECT_WEIGHT = 12;
constexpr size_t HISTORY_LENGTH = 100;

Rows Lot() {
  Rows lot;
  for (auto& interior : Content::Table("MstHotelInterior")) {
    const bool hasEffect = Content::Find("MstHotelInteriorBonus", "interior_id", interior["interior_id"]);
    lot.push_back(Row{{"interior_id", interior["interior_id"]},
                      {"probability", hasEffect ? EFFECT_WEIGHT : PLAIN_WEIGHT}});
  }
  return lot;
}
int DrawOne(Call& call, const Rows& lot) {
  return (*DrawByWeight(call, lot, "probability"))["interior_id"].Or(0);
}

// The row of the lap that so many draws have reached, and the steps made in it.
std::pair<Value, int> LapAfter(int draws) {
  for (;;)
    for (auto& lap : Content::Table("MstInteriorGachaBonus")) {
      if (draws < lap["max"].Or(0)) return {lap, draws};
      draws -= lap["max"].Or(0);
    }
}
int Draws(Call& call) { return call.Player("dorm_counts")["draws"].Or(0); }

void Remember(Call& call, const std::vector<int>& interiorIds) {
  auto& history = call.Player("interior_gacha_history").EditList();
  for (int id : interiorIds)
    history.insert(history.begin(), Row{{"gacha_id", call.Number("gacha_id")},
                                        {"reward_id", id},
                                        {"amount", 1},
                                        {"create_time", call.Time()}});
  history.resize(std::min(history.size(), HISTORY_LENGTH));
}
}  // namespace

OPERATION(InteriorGacha, getCurrentGachaBonus) {
  const auto [lap, steps] = LapAfter(Draws(call));
  call.reply["InteriorGachaBonus"] = Row{{"current_need_count", lap["max"]},
                                         {"current_user_count", steps},
                                         {"current_user_lap", lap["lap"]},
                                         {"reward_id", lap["reward_id"]},
                                         {"description", "ゲージがたまると効果付きインテリアをプレゼント！"}};
}
OPERATION(InteriorGacha, index) {
  call.reply["InteriorGacha"] = Content::Record("InteriorGacha");
  call.reply["MstInteriorGachaBonus"] = Content::Table("MstInteriorGachaBonus");
  InteriorGacha_getCurrentGachaBonus(call);
}
OPERATION(InteriorGacha, drawGacha) {
  const bool isOnce = call.Number("gacha_id") == int(HotelConst::InteriorGacha::GACHA_ID_ONCE);
  const std::string kind = isOnce ? "draw_once" : "draw_ten_times";
  auto& gacha = Content::Record("InteriorGacha");
  if (const int cap = Dorm(call)["max_interior_amount"].Or(0); OwnedInteriors(call) >= cap)
    return call.Refuse("所持数上限に達しています。");
  if (!call.Pay(gacha.At(kind + "_payment_item_id").Or(0), gacha.At(kind + "_price").Or(0)))
    return call.Refuse("インテリアコインが足りません。");

  const Rows lot = Lot();
  std::vector<int> drawn(isOnce ? 1 : 10), rewards;
  for (int& id : drawn) {
    id = DrawOne(call, lot);
    if (const auto [lap, steps] = LapAfter(Draws(call)); lap["max"] == steps + 1)
      rewards.push_back(lap["reward_id"].Or(0));
    CountForDorm(call, "draws");
  }
  Remember(call, drawn);
  for (auto [key, ids] : {std::pair("GachaResult", &drawn), {"GachaBonus", &rewards}})
    call.reply.Set(key, StoreInteriors(call, *ids));
  call.reply["GachaBonusGaugeReward"] = Row{{"add_bonus_amount", int(drawn.size())}};
}
OPERATION(InteriorGacha, getGachaHistory) {
  call.reply["UserInteriorGachaHistory"] = call.Player("interior_gacha_history").AsList();
  call.reply["MstInteriorGachaName"] = Content::Table("MstInteriorGachaName");
}
OPERATION(InteriorGacha, getGachaProb) { call.reply["MasterData"] = Row{{"GachaLot", Lot()}}; }
