#include "Scripts/Common/Window/MiniMessageWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(MiniMessageWindow)
FIELDS_IN(MiniMessageWindow, VantorWindow, _textDetail, _btnClose)

void MiniMessageWindow::Create(std::string message, std::function<void()> onResult, LayerName layerName) {
  Common::Inst()->WindowManager->Open<MiniMessageWindow>(
      layerName, WindowName::MINI_MESSAGE, [message](Ptr<MiniMessageWindow> w) { w->Init(message); },
      [onResult](Ptr<MiniMessageWindow>) -> Task<> {
        if (onResult) onResult();
        co_return;
      });
}
void MiniMessageWindow::Init(std::string detail) {
  _textDetail->text = std::move(detail);
  _btnClose->clicked.Add(this, [this] { Close(); });
}
