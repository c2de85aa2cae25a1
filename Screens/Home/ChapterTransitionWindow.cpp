#include "Screens/Home/ChapterTransitionWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(ChapterTransitionWindow)
FIELDS_IN(ChapterTransitionWindow, VantorWindow, _textTitle, _textCleared, _textComment, _textNext,
          _textDescription, _closeButton)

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
  _textTitle->text = Format("Chapter {0} CLEAR!", clearedAreaId);
  _textCleared->text = cleared->area_name;
  _textNext->text = Format("Chapter {0}　{1}", next->area_id, next->area_name);
  _textDescription->text = next->description;
  SendFinishedTransitionRequest().Forget();
  _textComment->text = cleared->clear_comment;
  const int length = _textComment->CharacterCount();
  for (int i = 0; i <= length; ++i) {  // writes itself within a second
    _textComment->maxVisibleCharacters = i;
    co_await Seconds(1.f / float(std::max(1, length)), token());
  }
  _textComment->maxVisibleCharacters = -1;
}
