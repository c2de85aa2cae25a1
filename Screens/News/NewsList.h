// The articles of one reply, and which of them the player has read.
#pragma once
#include "Screens/News/MstNews.h"

class NewsList {
 public:
  NewsList() = default;
  NewsList(std::vector<MstNews> articles, std::vector<int> alreadyRead);
  std::vector<MstNews> OfType(NewsConst::NewsType type) const;  // highest priority first
  bool IsUnread(int newsId) const { return std::ranges::count(_alreadyReadNewsIdList, newsId) == 0; }
  bool HasUnread(NewsConst::NewsType type) const;
  void Read(int newsId);
  const std::vector<int>& NewlyRead() const { return _readNewsIdList; }  // in the order of reading

 private:
  std::vector<MstNews> _mstNewsList;
  std::vector<int> _alreadyReadNewsIdList, _readNewsIdList;
};
