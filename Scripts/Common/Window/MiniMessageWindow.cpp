#include "Scripts/Common/Window/MiniMessageWindow.h"

using namespace Engine;

COMPONENT(MiniMessageWindow)
FIELDS_IN(MiniMessageWindow, VantorWindow, _textDetail, _btnClose)

void MiniMessageWindow::Init(std::string detail) {
  _textDetail->text = std::move(detail);
  _btnClose->clicked.Add(this, [this] { Close(); });
}
