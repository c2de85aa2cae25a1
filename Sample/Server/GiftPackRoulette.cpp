// The roulette for which the first paid purchase of a day gives a ticket.
#include "Sample/Server/Draws.h"
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Rewards.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;

static constexpr auto STATE = "UserGiftPackDailyPaymentBonus";

static int Ticket() { return Content::Record("Roulette").Get("payment_item_id").Or(0); }

static Value::Map& State(Call& call) {
  auto& state = call.Player(STATE).EditMap();
  state["gift_pack_bonus_id"] = Content::Record("Roulette").Get("gift_pack_bonus_id");
  return state;
}

void Sample::Shop::SendRoulette(Call& call) {
  State(call);
  call.Send(STATE);
  auto& master = call.reply["MasterData"].EditMap();
  master["MstGiftPackDailyPaymentBonus"] = Content::Record("Roulette");
  master["MstGiftPackDailyPaymentBonusLot"] = Content::Table("RoulettePrize");
}

void Sample::Shop::GiveDailyTicket(Call& call) {
  if (State(call).Get("last_gain_time").Or(DateTime()).Date() >= call.now.Date()) return;
  State(call)["last_gain_time"] = call.Time();
  call.Give(Ticket(), 1);
}

OPERATION(GiftPack, drawDailyBonusPayment) {
  if (!call.Pay(Ticket(), 1)) return call.Refuse("抽選券がありません");
  auto drawn = Split(State(call).Get("draw_order_csv").Or(""), ",", false);
  auto left = Content::Table("RoulettePrize");
  std::erase_if(left, [&](auto& prize) { return std::ranges::count(drawn, prize["order_id"].ToText()) > 0; });
  const Value prize = DrawAny(call, left);
  const bool isReset = left.size() == 1;
  drawn.push_back(prize["order_id"].ToText());

  State(call)["draw_order_csv"] = isReset ? "" : Join(",", drawn);
  call.reply["DrawOrderId"] = prize["order_id"];
  call.reply["IsReset"] = int(isReset);
  Sample::Grant(call, {prize});
  Sample::Shop::SendCatalog(call);
}
