#include "Screens/Global/ControlMenu/BaseControlMenuButton.h"

using namespace Engine;

FIELDS_IN(BaseControlMenuButton, Component, _button, _badgeObj, _imageGrayout)

void BaseControlMenuButton::Init() {
  object()->SetActive(IsShown());
  SetButtonEvent();
  CheckShowBadge();
  if (_imageGrayout) _imageGrayout->SetActive(!ContentLock::IsOpen(ContentId()));
}
void BaseControlMenuButton::SetButtonEvent() {
  _button->OnlyOnClick(this, [this] {
    if (ContentLock::Admit(ContentId())) OnClick();
  });
}
