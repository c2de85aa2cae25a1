#include "Screens/Guild/Window/GuildCommentWindow.h"

#include "Scripts/Common/UI/InputFieldTextCount.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GuildCommentWindow)
COMPONENT(GuildEditJoinDescriptionWindow)
FIELDS_IN(GuildCommentWindow, VantorWindow, _textTitle, _textDescription, _inputFieldTextCount, _inputComment,
          _buttonYes, _buttonClose)

void GuildCommentWindow::CreateGuildCommentWindow(std::string message, OnEdit onEdit) {
  ShowWindow<GuildCommentWindow>("メッセージ入力", "グループメンバーへのメッセージを入力してください",
                                 message, onEdit);
}
void GuildCommentWindow::CreateGuildEditJoinDescriptionWindow(std::string description, OnEdit onEdit) {
  ShowWindow<GuildCommentWindow>.As("GuildEditJoinDescriptionWindow")(
      "グループ紹介", "グループ紹介文を入力してください", description, onEdit);
}
void GuildCommentWindow::Init(std::string title, std::string description, std::string comment,
                              OnEdit onEdit) {
  _textTitle->text = std::move(title);
  _textDescription->text = std::move(description);
  _inputComment->Set(std::move(comment));
  _inputFieldTextCount->SetInputField(_inputComment);
  _inputFieldTextCount->SetTextLengthMax(_inputComment->characterLimit);
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [this, onEdit] {
    onEdit(WithoutWideCharacters(_inputComment->text()));
    Close();
  });
}
