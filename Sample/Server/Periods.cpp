#include "Sample/Server/Periods.h"

#include "Sample/Server/Mail.h"
#include "Sample/Server/Rewards.h"

using namespace Engine;
using Row = Value::Map;

namespace Sample {
static const DateTime FIRST_DAY(2024, 1, 1);
static constexpr auto PERIOD = "period";

Period Period::Since(DateTime first, int days, const Call& call) {
  const int number = (call.now.Date() - first.Date()).Days() / days;
  return {number, first.AddDays(number * days), first.AddDays((number + 1) * days)};
}
Period Period::Day(Call& call) { return Since(FIRST_DAY, 1, call); }
Period Period::Season(Call& call) {
  const DateTime open(call.now.Year(), call.now.Month(), 1);
  const int number = (open.Year() - FIRST_DAY.Year()) * 12 + open.Month();
  return {std::max(number, 2), open, open.AddMonths(1)};  // everybody has a season before
}

std::vector<const PeriodTable*>& PeriodTable::All() {
  static std::vector<const PeriodTable*> all;
  return all;
}
PeriodTable::PeriodTable(const char* name, Rule rule, End end)
    : _name(name), _rule(rule), _end(std::move(end)) {
  All().push_back(this);
}
Row& PeriodTable::operator()(Call& call) const {
  if (call.Player(_name)[PERIOD].IsNil()) HoldFor(call, _rule(call));
  return call.Player(_name).EditMap();
}
void PeriodTable::HoldFor(Call& call, const Period& period) const {
  call.Player(_name).EditMap()[PERIOD] =
      Row{{"number", period.number}, {"open", period.open}, {"close", period.close}};
}
Period PeriodTable::Of(Call& call) const {
  const Value kept = (*this)(call)[PERIOD];
  return {kept["number"].Or(0), kept["open"].Or(call.now), kept["close"].Or(call.now)};
}
// A clock that has gone back moves the stored dates, but not the numbers: who comes back to the period before
// has had it, and goes on with the next one until that is over. Who comes from farther ahead begins here.
void EndPeriods(Call& call) {
  auto tables = PeriodTable::All();
  // Days first: a longer period takes away what its last day still pays for.
  std::ranges::stable_partition(tables, [](auto* table) { return table->_rule == Period::Day; });
  for (auto* table : tables) {
    if (!call.player.Contains(table->_name)) continue;
    const Period period = table->Of(call), present = table->_rule(call);
    if (period.number < present.number) {
      if (table->_end) table->_end(call, period);
      call.player.Remove(table->_name);
      (*table)(call);  // a day without a visit to the mode counts, too
    } else if (period.number != present.number + 1 && period.close != present.close) {
      table->HoldFor(call, present);
    }
  }
}

static void SendGifts(Call& call, const std::string& title, const std::string& message,
                      const Value::List& gifts) {
  Value::List sums;  // equal ones as one
  for (auto& gift : gifts) {
    if (gift["amount"].Or(1) < 1) continue;
    auto sum = std::ranges::find_if(sums, [&](const Value& other) {
      return other["gift_type"] == gift["gift_type"] && other["gift_id"] == gift["gift_id"];
    });
    if (sum == sums.end())
      sums.push_back(gift);
    else
      sum->EditMap()["amount"] = (*sum)["amount"].Or(int64_t(1)) + gift["amount"].Or(int64_t(1));
  }
  if (!sums.empty()) SendMail(call, title, message, std::move(sums));
}
void PayPlace(Call& call, const std::string& mode, const std::string& period, int place,
              const Value::List& gifts) {
  SendGifts(call, Format("{0} {1}報酬", mode, period),
            Format("{0}で{1}位になりました。おめでとうございます！", mode, place), gifts);
}
void SendUncollected(Call& call, const std::string& mode, const Value::List& gifts) {
  SendGifts(call, Format("{0} 受け取り忘れの報酬", mode),
            "期間が終わるまでに受け取られなかった報酬をお届けします。", gifts);
}
Value::List GiftsForPlace(int place, const Value::List& bands, std::string_view rewards,
                          std::string_view set) {
  Value::List gifts;
  for (auto& band : bands)
    if (band["ranking_upper"].Or(0) <= place && place <= band["ranking_lower"].Or(0))
      for (auto& reward : Content::Table(rewards))
        if (reward[set] == band[set])
          gifts.push_back(reward["gift_id"].IsNil()
                              ? ItemGift(reward["item_id"].Or(0), reward["amount"].Or(int64_t(1)))
                              : reward);
  return gifts;
}
}  // namespace Sample
