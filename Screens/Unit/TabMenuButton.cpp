#include "Screens/Unit/TabMenuButton.h"

using namespace Engine;

COMPONENT(TabMenuButton)
FIELDS_IN(TabMenuButton, Component, _button, _tabView, _text, _onView, _offView, _noticeBadge, _onTextOffset,
          _offTextOffset, _onButtonPosition)

void TabMenuButton::Construct() { _offButtonPosition = _tabView->position; }
void TabMenuButton::SetOn(bool isOn) {
  _onView->SetActive(isOn);
  _offView->SetActive(!isOn);
  (isOn ? _onTextOffset : _offTextOffset).Apply(_text);
  _tabView->position = isOn ? _onButtonPosition : _offButtonPosition;
}
