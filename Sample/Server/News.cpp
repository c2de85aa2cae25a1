// The news and the manual.
#include "Sample/Server/Content.h"
#include "Sample/Server/Profile.h"

using namespace Engine;
using Sample::Content;

// In the tables a text is one line, in which "//" breaks it.
static Value WithLines(Value row) {
  row.EditMap()["body"] = Join("\n", Split(row["body"].ToText(), "//"));
  return row;
}
static Value Published(const Sample::Call& call, const Value& news) {
  constexpr int HOUR = 15, DAYS = 14;
  const DateTime open = call.now.Date().AddDays(-news["days_ago"].Or(0)).Add(TimeSpan::FromHours(HOUR)),
                 end = open.AddDays(DAYS);
  Value row = WithLines(news);
  row.EditMap()["open"] = open;
  row.EditMap()["body"] = Format(row["body"].ToText(), open.Month(), open.Day(), end.Month(), end.Day());
  return row;
}

bool Sample::HasUnreadNews(Call& call) {
  return std::ranges::any_of(Content::Table("MstNews"), [&](auto& news) {
    return std::ranges::count(call.Player("read_news").AsList(), news["news_id"]) == 0;
  });
}
OPERATION(Home, getNewsList) {
  for (auto& news : Content::Table("MstNews"))
    call.reply["MstNews"].EditList().push_back(Published(call, news));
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
