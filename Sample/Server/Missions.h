// How far the player has come with the missions. They advance by themselves: the table MissionCount says
// which operations count for what, and the rest is measured on the player's records.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
// Lives around one operation. Afterwards it counts that, and announces the missions that were met by it.
class MissionWatch {
 public:
  explicit MissionWatch(Call& call);
  void Count(const std::string& operation);

 private:
  Call& _call;
  std::vector<int> _metBefore;
  int64_t _levelsBefore;
  bool _isReplay;
};

void CountForMissions(Call& call, const std::string& what, int64_t times = 1);  // what no table can say
int64_t CountedSoFar(Call& call, const std::string& what);                      // since the first day
int64_t PermanentBonus(Call& call, int buffType);
bool IsBonusComplete(Call& call, int buffType);  // no mission is left that would raise it
void SendMissionMarks(Call& call);               // for the home screen
void SendDispatchMark(Call& call);

// The event that collects a currency adds some to each present of the day, and hears how many were opened.
Call::List EventShareOfPresent(Call& call);
void CountPresentsForEvent(Call& call, int opened);
}  // namespace Sample
