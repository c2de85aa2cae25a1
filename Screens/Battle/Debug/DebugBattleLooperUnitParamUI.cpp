/*
 * Shows a label whose value is written by a stored callback. Init sets the label first and then
 * runs the callback once; UpdateParam repeats it, and does nothing without one.
 */
#include "Screens/Battle/Debug/DebugBattleLooperUnitParamUI.h"

COMPONENT(DebugBattleLooperUnitParamUI)
FIELDS_IN(DebugBattleLooperUnitParamUI, Engine::Component, _txtLabel, _txtValue)

void DebugBattleLooperUnitParamUI::Init(std::string label, OnValueChanged onValueChanged) {
  object()->SetActive(true);
  Label() = std::move(label);
  _onValueChanged = std::move(onValueChanged);
  UpdateParam();
}
void DebugBattleLooperUnitParamUI::UpdateParam() {
  if (_onValueChanged) _onValueChanged(*this);
}
