#include "Scripts/Common/Window/UnfinishedWindow.h"

using namespace Engine;

COMPONENT(UnfinishedWindow)
FIELDS_IN(UnfinishedWindow, VantorWindow, _textMessage)

Task<> UnfinishedWindow::Init(Token) {
  _textMessage->text = *NamesOf(Name()).Find(int64_t(Name())) + "は未実装です";
  co_return;
}
