#include "Screens/News/NewsList.h"

NewsList::NewsList(std::vector<MstNews> articles, std::vector<int> alreadyRead)
    : _mstNewsList(std::move(articles)), _alreadyReadNewsIdList(std::move(alreadyRead)) {
  std::ranges::stable_sort(_mstNewsList, std::greater(), &MstNews::priority);
}
std::vector<MstNews> NewsList::OfType(NewsConst::NewsType type) const {
  auto articles = _mstNewsList;
  std::erase_if(articles, [type](auto& news) { return news.NewsType() != type; });
  return articles;
}
bool NewsList::HasUnread(NewsConst::NewsType type) const {
  return std::ranges::any_of(_mstNewsList,
                             [&](auto& news) { return news.NewsType() == type && IsUnread(news.news_id); });
}
void NewsList::Read(int newsId) {
  if (!IsUnread(newsId)) return;
  _readNewsIdList.push_back(newsId);
  _alreadyReadNewsIdList.push_back(newsId);
}
