#include "Scripts/Common/Window/UnfinishedWindow.h"

using namespace Engine;

COMPONENT(UnfinishedWindow)
FIELDS_IN(UnfinishedWindow, VantorWindow, _textTitle, _textMessage, _buttonClose)

Task<> UnfinishedWindow::Init(Token) {
  _textTitle->text = "準備中";
  _textMessage->text = *NamesOf(Name()).Find(int64_t(Name())) + "は未実装です";
  _buttonClose->clicked.Add(this, [this] { Close(); });
  co_return;
}
