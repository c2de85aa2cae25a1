// The row of one of the assistant's chores: what it is, and its switch or what unlocks it.
#pragma once
#include "Engine/Engine.h"

class CheckBoxButton;
struct MstAssistant;

class AssistantWorkParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstAssistant& chore);
  void ShowSwitch(bool isOn, std::function<void(bool)> onChange);

 private:
  Engine::Ptr<Engine::Label> _textTitle, _textDetail, _releaseText;
  Engine::Ptr<CheckBoxButton> _checkBoxButton;
  Engine::Ptr<Engine::SceneObject> _lockIcon;
};
