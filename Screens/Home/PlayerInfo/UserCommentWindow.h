// Where the player writes the comment of the profile.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class InputFieldTextCount;
class UserCommentWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int COMMENT_LENGTH_MAX = 80;
  void Init(std::string comment,
            Engine::Action<std::string> onChanged);  // it hears of a comment that has passed the checks

 private:
  Engine::Task<> Confirm(std::string before, Engine::Action<std::string> onChanged);

  Engine::Ptr<Engine::InputField> _inputComment;
  Engine::Ptr<InputFieldTextCount> _textCount;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonClose;
};
