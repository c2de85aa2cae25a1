// What the client keeps of the players' ranking.
#pragma once
#include "Screens/Global/OpenDay.h"

struct UserRankingAPI {
  static bool IsOpenUserRankingToday() { return OpenDay::IsToday("user_ranking_open_day"); }
};
