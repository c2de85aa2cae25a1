#include "Screens/Chat/ChatStamp/ChatStampWindow.h"

#include "Screens/Chat/ChatManager.h"

using namespace Engine;

COMPONENT(ChatStampWindow)
FIELDS_IN(ChatStampWindow, VantorWindow, _content, _stampButtonTemplate, _buttonClose)

void ChatStampWindow::Init(Action<int> postAction) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  for (auto& [stampId, picture] : ChatManager::Inst()->StampDict()) {
    auto button = _stampButtonTemplate->Clone(_content);
    button->name = Format("Stamp{0}", stampId);
    button->SetActive(true);
    button->Find("Picture")->Get<Image>()->sprite = picture;
    button->Get<Button>()->OnlyOnClick(this, [this, postAction, id = stampId] {
      postAction(id);
      Close();
    });
  }
}
