#include "Screens/TheaterRoom/Window/NovelWindow.h"

#include "Screens/TheaterRoom/Window/NovelPager.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

COMPONENT(NovelWindow)
FIELDS_IN(NovelWindow, VantorWindow, _textTitle, _textNovel, _imgBg, _pager)

void NovelWindow::Init(Table<MstEpisodeNovel> novelList) {
  _mstEpisodeNovel = std::move(novelList);
  _pager->Construct(int(_mstEpisodeNovel.size()));
  _pager->OnChangePage.Add(this, &NovelWindow::SetView);
  _pager->SetPage(1);
}
void NovelWindow::SetView(int page) {
  auto* novel = _mstEpisodeNovel.Find(&MstEpisodeNovel::page_id, page);
  if (!novel) return;
  _textNovel->text = novel->script;
  _textTitle->text = TitleAt(page);
  ImageAttach::Load(_imgBg, ImageAttach::Hide::NONE, novel->bg_path);
}
std::string NovelWindow::TitleAt(int page) const {
  for (; page > 0; --page)
    if (auto* novel = _mstEpisodeNovel.Find(&MstEpisodeNovel::page_id, page); novel && !novel->title.empty())
      return novel->title;
  return {};
}
