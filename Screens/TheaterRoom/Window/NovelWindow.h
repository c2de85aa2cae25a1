// An episode that is an illustrated text, read page by page.
#pragma once
#include "Screens/TheaterRoom/Model/EpisodeRecords.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/VantorWindow.h"

class NovelPager;

class NovelWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Table<MstEpisodeNovel> novelList);

 private:
  void SetView(int page);
  std::string TitleAt(int page) const;  // of the nearest page up to it that has one

  Engine::Ptr<Engine::Label> _textTitle, _textNovel;
  Engine::Ptr<Engine::Image> _imgBg;
  Engine::Ptr<NovelPager> _pager;
  Table<MstEpisodeNovel> _mstEpisodeNovel;
};
