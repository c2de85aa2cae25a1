// Asks for a group's name and hands it to the caller, who saves it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GuildNameWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::string currentName, int minLength, int maxLength, Engine::Action<std::string> onEdit);

 private:
  void Accept(int minLength, int maxLength, Engine::Action<std::string> onEdit);

  Engine::Ptr<Engine::InputField> _inputName;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonClose;
};
