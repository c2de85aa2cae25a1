// The numbered tab of one battle of a stage.
#pragma once
#include "Engine/Engine.h"

class TowerStagePartyTab : public Engine::Component {
 public:
  FIELDS(_tab, _textUnselected, _textSelected)
  void SetIsOn(bool isOn) { _tab->Set(isOn); }
  void SetTabText(const std::string& text) { _textUnselected->text = _textSelected->text = text; }
  Engine::Event<bool>& OnValueChanged() const { return _tab->changed; }

 private:
  Engine::Ptr<Engine::Toggle> _tab;
  Engine::Ptr<Engine::Label> _textUnselected, _textSelected;
};
