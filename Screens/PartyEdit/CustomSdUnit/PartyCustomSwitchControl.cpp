/*
 * Applies a given state to the button, its text and the objects tied to it. The state is not
 * stored here: the owner listens to OnClick and answers with SetOn.
 */
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSwitchControl.h"

#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

FIELDS_IN(PartyCustomSwitchControl, Component, _btn, _txt, _textOn, _textOff, _objOnList, _objOffList,
          _buttonSyncList)

Event<>& PartyCustomSwitchControl::OnClick() const { return _btn->onClick(); }
void PartyCustomSwitchControl::SetOn(bool isOn) {
  _btn->SetSelectButton(isOn);
  _txt->text = isOn ? _textOn : _textOff;
  for (auto& shown : _objOnList) shown->SetActive(isOn);
  for (auto& shown : _objOffList) shown->SetActive(!isOn);
  for (auto& button : _buttonSyncList) button->interactable = isOn;
}
