// The field in which a message is written. Face stamps stand in it as the signs that show them.
#pragma once
#include "Engine/Engine.h"

class ChatInputField : public Engine::Component {
 public:
  void AddText(const std::string& input);  // unless it would pass the limit
  void Mention(const std::string& name);
  std::string Message() const;  // as it is sent
  Engine::Ptr<Engine::InputField> Field() const { return Get<Engine::InputField>(); }
};
