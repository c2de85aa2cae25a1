#include "Screens/Home/ChapterTransitionWindow.h"

#include "Engine/Data/Text.h"
#include "Screens/Home/HomeWindowLook.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(ChapterTransitionWindow)
FIELDS_IN(ChapterTransitionWindow, VantorWindow, _imageCleared, _imageNext, _textCleared, _textComment,
          _textNext, _textDescription, _closeButton)

static const MadeTemplate look("Window/ChapterTransitionWindow.template", ChapterTransitionWindow::Build);
constexpr const char* PICTURE = "Chapter/event_top_img_{0}.png";

void ChapterTransitionWindow::Create(int clearedAreaId) {
  Common::Inst()->WindowManager->Open<ChapterTransitionWindow>(
      LayerName::MAIN, WindowName::CHAPTER_TRANSITION, [clearedAreaId](Ptr<ChapterTransitionWindow> w) {
        w->_closeButton->OnlyOnClick(w.get(), [w] { w->Close(); });
        w->PlayTransition(clearedAreaId).Forget();
      });
}
// The reply is merged even when the player has closed the window by then.
static Task<> SendFinishedTransitionRequest() {
  auto reply =
      co_await Common::Inst()->NetManager->LoadAsync("Home", "clearArea", {{"update_cleared_area", 1}});
  UserData::Inst().UpdateData(reply);
}
Task<> ChapterTransitionWindow::PlayTransition(int clearedAreaId) {
  auto& areas = MasterData::Inst().MASTER_AREA_LIST;
  auto *cleared = areas.Find(clearedAreaId), *next = areas.Find(clearedAreaId + 1);
  if (!cleared || !next) {
    Close();
    co_return;
  }
  _textCleared->text = Format("Chapter {0}　{1}", clearedAreaId, cleared->area_name);
  _imageCleared->address = Format(PICTURE, clearedAreaId);
  _imageNext->address = Format(PICTURE, next->area_id);
  _textNext->text = Format("Chapter {0}　{1}", next->area_id, next->area_name);
  _textDescription->text = next->description;
  SendFinishedTransitionRequest().Forget();
  _textComment->text = cleared->clear_comment;
  const int length = LengthOf(cleared->clear_comment);
  for (int i = 0; i <= length; ++i) {  // writes itself within a second
    _textComment->maxVisibleCharacters = i;
    co_await Seconds(1.f / float(std::max(1, length)), token());
  }
  _textComment->maxVisibleCharacters = -1;
}

void ChapterTransitionWindow::Build(Ptr<SceneObject> root) {
  using namespace HomeWindowLook;
  auto w = root->Add<ChapterTransitionWindow>();
  auto panel = Panel(root, {1380, 800}, "CHAPTER CLEAR!");
  auto page = [&](float x, Ptr<Image>& picture, Ptr<Label>& name, Ptr<Label>& text) {
    auto card = Card("Page", panel, {x, 134}, {590, 500})->object();
    picture = Card("Picture", card, {20, 20}, {550, 309});
    picture->radius = 18;
    name = Write("Name", card, {24, 340}, {542, 48},
                 {.size = 30, .weight = Weight::BOLD, .color = Palette::PINK});
    text = Write("Text", card, {24, 390}, {542, 96}, {.size = 27, .color = Palette::DEEP, .wrap = true});
    text->vertical = VerticalAlign::TOP;
  };
  page(44, w->_imageCleared, w->_textCleared, w->_textComment);
  page(746, w->_imageNext, w->_textNext, w->_textDescription);
  Put(Make::Icon("Arrow", panel, "double_arrow", 84, {255, 150, 190})->Get<Element>(), {648, 330}, {84, 84});
  w->_closeButton = FootButton("ButtonClose", panel, 0, "次の章へ", Make::Face::PINK);
}
