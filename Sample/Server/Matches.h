// What the modes against other players share: stored parties, and matches of one or several battles.
#pragma once
#include "Sample/Server/Periods.h"
#include "Sample/Server/Rivals.h"

namespace Sample {
// The parties in a table of the player; the idols of the highest levels until some are saved.
Call::List MatchParties(Call& call, const std::string& table, int count = 1);
int64_t MatchPower(Call& call, const std::string& table, int count = 1);
// Answers the request that saves defense parties.
void SaveDefense(Call& call, const std::string& table, int count = 1);

Call::Map OwnRow(Call& call, int64_t power, Call::Map more = {});  // with the fields of a rival's row
Call::Map DefenseOf(const Rival& rival, int count);                // "EnemyInfoList0" and so on
enum StagePrize { DAILY = 1, SEASONAL };
Call::List StageGifts(int place, StagePrize prize);

// The others move, too: on a ladder neighbours overtake each other overnight, and what they reach in a season
// they reach little by little.
std::vector<const Rival*> Ladder(Engine::DateTime day);
int PlaceOn(const std::vector<const Rival*>& ladder, const Rival& rival);  // from 0
double ShareReached(const Period& season, const Call& call);

// The matches of a day: first the free ones, then bought ones, which keep until they are used.
class MatchTickets {
 public:
  MatchTickets(const char* name, int free);
  int Used(Call& call) const;    // today; below 0 while there are some that were bought on other days
  int Bought(Call& call) const;  // today
  int Left(Call& call) const { return _free + Bought(call) - Used(call); }
  void Use(Call& call) const { Count(call, "used", 1); }
  void Buy(Call& call, int count) const { Count(call, "bought", count); }
  void GiveBack(Call& call) const;  // one, unless midnight has reset it

 private:
  void Count(Call& call, const char* field, int more) const;
  std::string _kept;
  int _free;
  PeriodTable _today;
};

// What gathers at a steady pace until it is taken. The first look begins it, some hours ago for a welcome.
class Gathering {
 public:
  Gathering(Call& call, const char* name, int secondsPerStep, int firstHours);
  int64_t Steps() const;
  Engine::DateTime Since() const;
  // All that waits, at so much a step, with what was kept of other paces.
  int Amount(int most, int perStep = 1) const;
  int Kept() const;
  void Keep(int amount);  // of what has gathered, before the pace changes
  void Take();            // whole steps; the rest of one goes on

 private:
  Call& _call;
  const char* _name;
  int _seconds;
};

void Add(Call::Map& row, const std::string& field, int64_t amount);
Call::Map Gift(Call& call, int itemId, int64_t amount);  // gives it, and describes it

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
