// What the client keeps of the players' ranking.
#pragma once
#include "Screens/Global/ContentLock.h"
#include "Screens/Global/OpenDay.h"

struct UserRankingAPI {
  static inline bool CanLikeTopUser = false;  // the first of the ranking has not been praised today
  static bool IsCommunicatable() {
    return ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_USER_RANKING);
  }
  static bool IsOpenUserRankingToday() { return OpenDay::IsToday("user_ranking_open_day"); }
};
