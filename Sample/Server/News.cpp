// The news and the manual.
#include "Sample/Server/Periods.h"
#include "Sample/Server/Profile.h"

using namespace Engine;
using Sample::Content;

// In the tables a text is one line, in which "//" breaks it.
static Value WithLines(Value row) {
  row.EditMap()["body"] = Join("\n", Split(row["body"].ToText(), "//"));
  return row;
}
// News of what begins anew after some days come anew with it, and are unread again.
static Value::List PublishedNews(Sample::Call& call) {
  constexpr int IDS = 1000;
  Value::List published;
  for (auto& news : Content::Table("MstNews")) {
    const auto period = Sample::Period::Of(call, news["days"].Or(1));
    const DateTime open = period.open, last = period.close.AddDays(-1);
    auto& row = published.emplace_back(WithLines(news)).EditMap();
    row["news_id"] = news["news_id"].Or(0) + IDS * period.number;
    row["open"] = open.AddDays(-news["days_ago"].Or(0));
    row["body"] = Format(row["body"].ToText(), open.Month(), open.Day(), last.Month(), last.Day());
  }
  return published;
}

bool Sample::HasUnreadNews(Call& call) {
  return std::ranges::any_of(PublishedNews(call), [&](auto& news) {
    return std::ranges::count(call.Player("read_news").AsList(), news["news_id"]) == 0;
  });
}
OPERATION(Home, getNewsList) {
  call.reply["MstNews"] = PublishedNews(call);
  call.reply["MstTopic"] = Content::Table("MstTopic");
}
OPERATION(Home, getNewsListWithUserID) {
  Home_getNewsList(call);
  call.reply["UserReadNews"] = call.Player("read_news").AsList();
}
OPERATION(Home, setReadNewsData) {
  for (int64_t newsId : call.Numbers("readNewsIdList")) call.Note("read_news", newsId);
  call.reply["IsNewsBadgeActive"] = int(Sample::HasUnreadNews(call));
}

OPERATION(Help, index) { call.reply["MainItemList"] = Content::Table("ManualCategory"); }
OPERATION(Help, getSubItemList) {
  auto& pages = call.reply["SubItemList"].EditList();
  for (auto& page : Content::Table("ManualPage"))
    if (page["category"].Or(0) == call.Number("help_index")) pages.push_back(WithLines(page));
}
