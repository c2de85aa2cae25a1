// What begins and ends by the clock and then begins anew by itself: days, seasons, events. What a player has
// in such a period is kept in a table of its own, and is paid by mail when the period is over.
//
//   const PeriodTable Season("fishing", Period::Season, [](Call& call, const Period& ended) {
//     PayPlace(call, "つり大会", ended.Name(), OwnPlace(call), GiftsForPlace(...));
//   });
//   Season(call)["fish"] = 3;
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
struct Period {
  int number;
  Engine::DateTime open, close;

  static Period Day(Call& call);
  static Period Season(Call& call);        // a month: that of the stages and the shops
  static Period Of(Call& call, int days);  // of an event: counted from the player's first day
  static Period Since(Engine::DateTime first, int days, const Call& call);

  std::string Name() const { return Engine::Format("シーズン{0}", number); }
  std::string CloseText() const { return Engine::Format("{0:yyyy/MM/dd HH:mm:ss}", close); }
};

// A table of the player that holds for one period. The first operation after its end, whatever it is about
// and however late it comes, lets `end` pay for what the table says, and then the table is empty.
class PeriodTable {
 public:
  using Rule = Period (*)(Call&);
  using End = std::function<void(Call&, const Period& ended)>;
  PeriodTable(const char* name, Rule rule, End end = {});
  PeriodTable(const PeriodTable&) = delete;
  Call::Map& operator()(Call& call) const;
  Period Of(Call& call) const;  // the one for which it holds
  static std::vector<const PeriodTable*>& All();

 private:
  friend void EndPeriods(Call& call);
  void HoldFor(Call& call, const Period& period) const;
  const char* _name;
  Rule _rule;
  End _end;
};
void EndPeriods(Call& call);  // before each operation

// The mails of a period that has ended. Without gifts, none is sent.
void PayPlace(Call& call, const std::string& mode, const std::string& period, int place,
              const Call::List& gifts);
void SendUncollected(Call& call, const std::string& mode, const Call::List& gifts);
// What a place earns: `bands` are rows from "ranking_upper" to "ranking_lower", whose field `set` names the
// rows of the table `rewards`.
Call::List GiftsForPlace(int place, const Call::List& bands, std::string_view rewards,
                         std::string_view set = "reward_id");
}  // namespace Sample
