#include "Screens/Home/PlayerInfo/UserCommentWindow.h"

#include "Scripts/Common/NGWordCheckAPI.h"
#include "Scripts/Common/UI/InputFieldTextCount.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(UserCommentWindow)
FIELDS_IN(UserCommentWindow, VantorWindow, _inputComment, _textCount, _buttonYes, _buttonClose)

void UserCommentWindow::Init(std::string comment, Action<std::string> onChanged) {
  _textCount->SetInputField(_inputComment);
  _textCount->SetTextLengthMax(COMMENT_LENGTH_MAX);
  _inputComment->Set(comment);
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [=, this] { return Confirm(comment, onChanged); });
}
Task<> UserCommentWindow::Confirm(std::string before, Action<std::string> onChanged) {
  const std::string comment = _inputComment->text();
  if (comment == before) co_return Close();
  if (LengthOf(comment) > COMMENT_LENGTH_MAX)
    co_return void(Tell("エラー", Format("コメントは{0}文字以内です", COMMENT_LENGTH_MAX)));
  const std::vector texts{comment};
  if (!co_await NGWordCheckAPI::CheckAsync(false, texts, token())) co_return _inputComment->Set(before);
  onChanged(comment);
  Close();
}
