#include "Screens/Guild/Window/GuildNameWindow.h"

#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GuildNameWindow)
FIELDS_IN(GuildNameWindow, VantorWindow, _inputName, _buttonYes, _buttonClose)

void GuildNameWindow::Init(std::string currentName, int minLength, int maxLength,
                           Action<std::string> onEdit) {
  _inputName->Set(currentName);
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [=, this] { Accept(minLength, maxLength, onEdit); });
}
void GuildNameWindow::Accept(int minLength, int maxLength, Action<std::string> onEdit) {
  const std::string name = WithoutWideCharacters(_inputName->text());
  if (LengthOf(name) < minLength)
    return void(Tell("エラー", Format("名前は{0}文字以上にしてください", minLength)));
  if (LengthOf(name) > maxLength)
    return void(Tell("エラー", Format("名前は{0}文字以内にしてください", maxLength)));
  onEdit(name);
  Close();
}
