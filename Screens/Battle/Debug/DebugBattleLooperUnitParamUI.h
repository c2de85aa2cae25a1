// A label and its value, which a callback keeps up to date.
#pragma once
#include "Engine/Engine.h"

class DebugBattleLooperUnitParamUI : public Engine::Component {
 public:
  HAS_FIELDS
  using OnValueChanged = std::function<void(DebugBattleLooperUnitParamUI&)>;
  void Init(std::string label, OnValueChanged onValueChanged);
  void UpdateParam();
  std::string& Label() { return _txtLabel->text; }
  std::string& Value() { return _txtValue->text; }

 private:
  Engine::Ptr<Engine::Label> _txtLabel, _txtValue;
  OnValueChanged _onValueChanged;
};
