#include "Screens/Guild/Window/GuildNameWindow.h"

#include "Scripts/Common/NGWordCheckAPI.h"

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
  if (!NGWordCheckAPI::AdmitLength(name, minLength, maxLength)) return;
  onEdit(name);
  Close();
}
