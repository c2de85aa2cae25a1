// The events that pay for coming every day: three login bonuses and the ticket campaign.
#include "Sample/Server/Events.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace Sample;
using EventTopConst::EventType;
using Row = Value::Map;
using Rows = Value::List;

static constexpr int TYPE_TICKET_CAMPAIGN = 15, TICKET = 6170001;

static Rows DaysOf(const RunningEvent& event) {
  Rows days = Content::Table("MstLoginBonus");
  std::erase_if(days, [&](auto& day) { return day["login_bonus_id"].Or(0) != event.id; });
  return days;
}
static bool IsDue(const RunningEvent& event, int day) {
  return day >= 1 && day <= std::min(event.Visits(), int(DaysOf(event).size())) && !event.Taken("day", day);
}
static Rows GiftsOf(const Value& day) {
  Rows gifts = Content::Table("MstLoginBonusGiftSet");
  std::erase_if(gifts, [&](auto& gift) { return gift["gift_set_id"] != day["gift_set_id"]; });
  return gifts;
}
static Rows DueGifts(const RunningEvent& event) {
  Rows due;
  for (auto& day : DaysOf(event))
    if (IsDue(event, day["day"].Or(0)))
      for (auto& gift : GiftsOf(day)) due.push_back(gift);
  return due;
}
Rows Sample::ReceivedLoginDays(Call& call) {
  Rows days = Content::Table("MstLoginBonus");
  std::erase_if(days, [&](auto& day) {
    return !RunningEvent(call, day["login_bonus_id"].Or(0)).Taken("day", day["day"].Or(0));
  });
  return days;
}
static void FillLoginBonus(const RunningEvent& event) {
  event.Master()["MstLoginBonus"] = DaysOf(event);
  event.Master()["MstLoginBonusGiftSet"] = Content::Table("MstLoginBonusGiftSet");
}
static void FillScenarioLoginBonus(const RunningEvent& event) {
  Row block{{"MstLoginBonusList", DaysOf(event)},
            {"MstLoginBonusGiftSetList", Content::Table("MstLoginBonusGiftSet")},
            {"UserLoginBonusList", ReceivedLoginDays(event.call)}};
  event.call.reply["EventDungeonScenarioLogin"] = std::move(block);
}
REGISTER EventKind(int(EventType::BeginnerLoginBonus), FillLoginBonus, DueGifts,
                   [](const RunningEvent& event) {
                     return std::ranges::all_of(
                         DaysOf(event), [&](auto& day) { return event.Taken("day", day["day"].Or(0)) > 0; });
                   });
REGISTER EventKind(int(EventType::LoginBonusLimited), FillLoginBonus, DueGifts);
REGISTER EventKind(int(EventType::DungeonScenarioLoginBonus), FillScenarioLoginBonus, DueGifts);

OPERATION(EventTop, receiveLoginBonus) {
  const RunningEvent event(call);
  const int day = int(call.Number("day"));
  if (day > event.Visits() && event.Round().number > 0)  // its page was opened before the bonus began anew
    return call.Refuse("このログインボーナスは終了しました\n受け取り忘れた報酬は、メールで届いています");
  if (!IsDue(event, day)) return event.Refuse();
  event.Take("day", day);
  for (auto& gift : GiftsOf(DaysOf(event)[size_t(day - 1)])) event.Grant(gift);
  event.Send();
}
OPERATION(EventTop, receiveDungeonScenarioLoginBonus) { EventTop_receiveLoginBonus(call); }

static int TicketDay(const RunningEvent& event) {
  return std::min(event.Visits(), Content::Table("EventTicketBand").back()["to_day"].Or(0));
}
static Rows DueTickets(const RunningEvent& event) {
  const int first = event.Taken("days") + 1, last = TicketDay(event);
  int amount = 0;
  for (auto& band : Content::Table("EventTicketBand"))
    amount += band["amount"].Or(0) *
              std::max(std::min(last, band["to_day"].Or(0)) - std::max(first, band["from_day"].Or(0)) + 1, 0);
  return amount ? Rows{Row{{"gift_type", 3}, {"gift_id", TICKET}, {"amount", amount}}} : Rows();
}
static void FillTickets(const RunningEvent& event) {
  Row block{{"EventGachaTicketCampaignInfo", Row{{"gift_type", 3}, {"gift_id", TICKET}}},
            {"MstEventGachaTicketCampaignBonusList", RowsOf(event, "EventTicketBand")},
            {"UsrEventGachaTicketCampaignStatus",
             Row{{"login_day", TicketDay(event)}, {"received_day", event.Taken("days")}}}};
  event.call.reply["EventGachaTicketCampaign"] = std::move(block);
}
REGISTER EventKind(TYPE_TICKET_CAMPAIGN, FillTickets, DueTickets);

OPERATION(EventTop, receiveEventGachaTicketReward) {
  const RunningEvent event(call);
  const Rows due = DueTickets(event);
  if (due.empty()) return event.Refuse();
  event.Take("days", 0, TicketDay(event) - event.Taken("days"));
  event.Grant(due.front());
  event.Send();
}
