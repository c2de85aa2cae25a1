// A button that is on or off, with the objects and buttons that follow it.
#pragma once
#include "Engine/Engine.h"

class CommonUIButton;

class PartyCustomSwitchControl : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<>& OnClick() const;
  void SetOn(bool isOn);

 private:
  Engine::Ptr<CommonUIButton> _btn;
  Engine::Ptr<Engine::Label> _txt;
  std::string _textOn, _textOff;
  std::vector<Engine::Ptr<Engine::SceneObject>> _objOnList, _objOffList;
  std::vector<Engine::Ptr<Engine::Button>> _buttonSyncList;  // usable only while it is on
};
