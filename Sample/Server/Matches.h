// What the modes against other players share: stored parties, and matches of one or several battles.
#pragma once
#include <optional>

#include "Sample/Server/Rivals.h"

namespace Sample {
// The parties in a table of the player; the idols of the highest levels until some are saved.
Call::List MatchParties(Call& call, const std::string& table, int count = 1);
int64_t MatchPower(Call& call, const std::string& table, int count = 1);
// Answers the request that saves defense parties.
void SaveDefense(Call& call, const std::string& table, int count = 1);

Call::Map OwnRow(Call& call, int64_t power, Call::Map more = {});  // with the fields of a rival's row
Call::Map DefenseOf(const Rival& rival, int count);                // "EnemyInfoList0" and so on
// A table of the player for the present day: the named counters begin each day at 0, the fields of the season
// are forgotten with each new one.
Call::Map& DailyState(Call& call, const std::string& table, std::initializer_list<const char*> counters,
                      std::initializer_list<const char*> ofSeason = {});
void Add(Call::Map& row, const std::string& field, int64_t amount);
void GiveBack(Call::Map& row, const std::string& counter);  // one, unless midnight has reset it
bool Spend(Call& call, int itemId, int64_t amount);         // pays, and tells the client what is left
Call::Map Gift(Call& call, int itemId, int64_t amount);     // gives it, and describes it
std::string SeasonEnd(const Call& call);                    // seasons are months
int SeasonId(const Call& call);

// Starts the battle of the request's index. The first of `battleCount` begins a match.
void StartMatchBattle(Call& call, const Rival& rival, const std::string& table, int battleCount = 1);
struct MatchEnd {
  const Rival& rival;
  bool isWin;
  Call::List stats;  // of its battles
};
// Finishes a battle. When that decides the match, `settle` pays and gives the fields of the result; replays
// get the same again.
void FinishMatchBattle(Call& call, const std::function<Call::Map(const MatchEnd&)>& settle);
void AddHistory(Call& call, const std::string& table, Call::Map row);  // the newest first; it gets an id
}  // namespace Sample
