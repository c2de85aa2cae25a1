// The answers among which the player picks.
#pragma once
#include "Engine/Engine.h"

class TalkSelectButton : public Engine::Component {
 public:
  FIELDS(_button, _message)
  void Set(std::string text, Engine::Action<> onClick);

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Label> _message;
};

class TalkRoomReplyView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();  // without any answer
  void SetLinkMessage(const std::string& message, bool hasContentInfo, Engine::Action<> onSelectLink);
  void Open();
  void Close() { object()->SetActive(false); }

 private:
  Engine::Ptr<TalkSelectButton> _selectButtonTemplate,
      _selectAdvButtonTemplate;  // the second leads to a screen
  std::vector<Engine::Ptr<TalkSelectButton>> _buttonList;
};
