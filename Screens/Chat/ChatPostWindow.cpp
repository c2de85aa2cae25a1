#include "Screens/Chat/ChatPostWindow.h"

#include "Screens/Chat/ChatInputField.h"
#include "Screens/Chat/ChatStamp/FaceStamps.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UI/InputFieldTextCount.h"

using namespace Engine;

COMPONENT(ChatPostWindow)
FIELDS_IN(ChatPostWindow, VantorWindow, _inputField, _textCount, _postButton, _closeButton, _stampCloseButton,
          _stampButton, _emojiTable, _emojiContent, _textStampButtonTemplate, _textLimit)

void ChatPostWindow::Init(Send send) {
  _send = std::move(send);
  auto field = _inputField->Field();
  field->characterLimit = _textLimit;
  field->changed.Add(this, [this](std::string text) { ChangeTextLimit(text); });
  _textCount->SetTextLengthMax(_textLimit);
  _textCount->SetInputField(field);
  ChangeTextLimit("");
  AddFaceStampButtons();
  OpenEmojiTable(false);
  _postButton->OnlyOnClick(this, [this] { return Post(); });
  _closeButton->OnlyOnClick(this, [this] { Close(); });
  _stampButton->onClick().Add(this, [this] { OpenEmojiTable(true); });
  _stampCloseButton->OnlyOnClick(this, [this] { OpenEmojiTable(false); });
}
void ChatPostWindow::AddFaceStampButtons() {
  for (int number = 1; auto& stamp : FaceStamps::All()) {
    auto button = _textStampButtonTemplate->Clone(_emojiContent);
    button->name = Format("Face{0}", number++);
    button->SetActive(true);
    button->GetInChildren<Label>(true)->text = FaceStamps::ToColouredSigns(stamp);
    button->Get<Button>()->OnlyOnClick(this, [this, stamp] { _inputField->AddText(stamp); });
  }
}
void ChatPostWindow::ChangeTextLimit(const std::string& text) {
  _stampButton->SetInteractable(LengthOf(text) < _textLimit);
  _postButton->interactable = !text.empty();
}
void ChatPostWindow::OpenEmojiTable(bool isOpen) {
  _stampButton->SetSelectButton(isOpen);
  _emojiTable->SetActive(isOpen);
}
void ChatPostWindow::Close() {
  if (_emojiTable->active()) return OpenEmojiTable(false);
  VantorWindow::Close();
}
Task<> ChatPostWindow::Post() {
  if (std::exchange(_isPosting, true)) co_return;
  Finally ended([this] { _isPosting = false; });
  if (co_await _send(_inputField->Message()).With(token())) VantorWindow::Close();
}
