#include <gtest/gtest.h>

#include "Screens/News/NewsList.h"

using NewsConst::NewsType;

static MstNews Article(int id, NewsType type, int priority) {
  MstNews news;
  news.news_id = id;
  news.news_type = int(type);
  news.priority = priority;
  return news;
}

TEST(NewsList, ordersByPriorityAndReportsEachNewReadingOnce) {
  NewsList list({Article(1, NewsType::NEWS, 10), Article(2, NewsType::MAINTENANCE, 50),
                 Article(3, NewsType::NEWS, 20), Article(4, NewsType::NEWS, 10)},
                {1});
  std::vector<int> ids;
  for (auto& news : list.OfType(NewsType::NEWS)) ids.push_back(news.news_id);
  EXPECT_EQ(ids, (std::vector{3, 1, 4}));

  for (int id : {4, 1, 4}) list.Read(id);
  EXPECT_TRUE(list.HasUnread(NewsType::NEWS));
  list.Read(3);
  EXPECT_FALSE(list.HasUnread(NewsType::NEWS));
  EXPECT_TRUE(list.HasUnread(NewsType::MAINTENANCE));
  EXPECT_FALSE(list.HasUnread(NewsType::BUG));
  EXPECT_EQ(list.NewlyRead(), (std::vector{4, 3}));
}
