#include "Scripts/Common/Window/MusicNewTitleListWindow.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(MusicNewTitleListWindow)
FIELDS_IN(MusicNewTitleListWindow, VantorWindow, _contentTransform, _buttonOk)

void MusicNewTitleListWindow::Create(std::vector<MusicNewTitleData> titles) {
  Common::Inst()->WindowManager->Open<MusicNewTitleListWindow>(
      LayerName::MAIN, WindowName::MUSIC_NEW_TITLE_LIST_WINDOW,
      [titles = std::move(titles)](Ptr<MusicNewTitleListWindow> w) { w->Init(titles); });
}
void MusicNewTitleListWindow::Init(const std::vector<MusicNewTitleData>& titles) {
  _buttonOk->OnlyOnClick(this, [this] { Close(); });
  for (auto& title : titles) {
    auto row = Make::Line("MusicContent", _contentTransform, Direction::ROW, 20, Sides::Of(24, 14));
    row->object()->Add<Image>()->look = Make::CardLook();
    Make::Icon("Icon", row->object(), "library_music", 52);
    auto text = Make::Text("Title", row->object(), title.title,
                           {.size = 30, .weight = Weight::BOLD, .color = Palette::DEEP, .wrap = true});
    if (!title.sub_title.empty()) text->text += "\n<size=24>" + title.sub_title + "</size>";
    text->Get<Element>()->grow = 1;
    auto mark = Make::Line("New", row->object(), Direction::ROW, 0, Sides::Of(14, 2));
    mark->Get<Element>()->across = Place::CENTRE;
    mark->object()->Add<Image>()->look = BoxStyle::Flat(Palette::PINK, 16);
    Make::Text("Text", mark->object(), "NEW", {.size = 22, .weight = Weight::EXTRA, .color = Palette::WHITE});
  }
}
