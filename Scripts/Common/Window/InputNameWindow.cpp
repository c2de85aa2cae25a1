#include "Scripts/Common/Window/InputNameWindow.h"

#include "Scripts/Common/UI/InputFieldTextCount.h"

using namespace Engine;

COMPONENT(InputNameWindow)
FIELDS_IN(InputNameWindow, VantorWindow, _textTitle, _textDescription, _textInputTarget, _inputName,
          _inputFieldTextCount, _buttonYes, _buttonClose)

void InputNameWindow::Init(std::string title, std::string description, std::string target,
                           std::string currentName, int limit, std::function<void(std::string)> onClickYes) {
  _textTitle->text = std::move(title);
  _textDescription->text = std::move(description);
  _textInputTarget->text = std::move(target);
  _inputName->characterLimit = limit;
  _inputName->Set(currentName);
  _inputFieldTextCount->SetTextLengthMax(limit);
  _buttonYes->clicked.Add(this, [this, onClickYes] {
    if (onClickYes) onClickYes(_inputName->text());
    Close();
  });
  _buttonClose->clicked.Add(this, [this] { Close(); });
}
