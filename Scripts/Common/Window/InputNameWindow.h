// Asks for a name. Whoever opened it checks what was typed.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class InputFieldTextCount;

class InputNameWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::string title, std::string description, std::string target, std::string currentName,
            int inputFieldCharacterLimit, std::function<void(std::string)> onClickYes);

 private:
  Engine::Ptr<Engine::Label> _textTitle, _textDescription, _textInputTarget;
  Engine::Ptr<Engine::InputField> _inputName;
  Engine::Ptr<InputFieldTextCount> _inputFieldTextCount;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonClose;
};
