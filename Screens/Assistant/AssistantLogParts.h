// One line of the assistant's report: what she did, and what came of it.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Assistant/UserAssistantLog.h"

class AssistantLogParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const UserAssistantLog::Line& line);

 private:
  Engine::Ptr<Engine::Label> _textTitle, _textDetail;
  Engine::Ptr<Engine::Image> _labelImage;
  Engine::Ptr<Engine::SceneObject> _rootIcon;
};
