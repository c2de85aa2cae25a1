// The look of a lever.
#pragma once
#include "Engine/Engine.h"

// Offers an animated change and an instant one. The animation names and the sound flag are fields
// with defaults, so a single lever can differ.
class TP_switch : public Engine::Component {
 public:
  FIELDS(_onSwitchAnimName, _offSwitchAnimName, _objOff, _objOn, _animator, _isPlaySE)
  Engine::Task<> PlaySwitch(bool isOn);
  void SetActiveSwitchObj(bool isOn);

 private:
  std::string _onSwitchAnimName = "TP_switch_on", _offSwitchAnimName = "TP_switch_off";
  Engine::Ptr<Engine::SceneObject> _objOff, _objOn;
  Engine::Ptr<Engine::Animator> _animator;
  bool _isPlaySE = true;
};
