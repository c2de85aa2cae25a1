// What the home screen tells on the way in, one thing after the other.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstTopic.h"
#include "Scripts/Common/Network/APIResult.h"

class HomeEntryNotices : public Engine::Component {
 public:
  static constexpr const char *NEWS_DAY_KEY = "news_window_open_day",
                              *ITEM_CHECK_KEY = "ITEM_LIMITED_CHECK_LAST_TIME_{0}";
  Engine::Task<> ShowNewsOnceADay();
  Engine::Task<bool> ShowAll(APIResult reply);  // true when one of them has led to another screen

  static std::vector<MstTopic> UnreadTopics(const APIResult& reply);  // the most important first
  static int DueLoginBonusEventId(const APIResult& reply);            // 0: none is due

 private:
  Engine::Task<bool> NarrowAndOpenTopic(APIResult reply);
  Engine::Task<> NotifyNews(APIResult reply);
  Engine::Task<> NotifyLevelUp();
  Engine::Task<> NotifyExpiringItems();
  Engine::Task<> OpenLoginBonus(int eventId);
  Engine::Task<> NotifyContentRelease(APIResult reply);
};
