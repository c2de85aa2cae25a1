// Asks for a group's message or description and hands it to the caller, who checks and saves it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class InputFieldTextCount;

class GuildCommentWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnEdit = Engine::Action<std::string>;
  static void CreateGuildCommentWindow(std::string message, OnEdit onEdit);
  static void CreateGuildEditJoinDescriptionWindow(std::string description, OnEdit onEdit);
  void Init(std::string title, std::string description, std::string comment, OnEdit onEdit);

 private:
  Engine::Ptr<Engine::Label> _textTitle, _textDescription;
  Engine::Ptr<InputFieldTextCount> _inputFieldTextCount;
  Engine::Ptr<Engine::InputField> _inputComment;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonClose;
};

class GuildEditJoinDescriptionWindow : public GuildCommentWindow {};
