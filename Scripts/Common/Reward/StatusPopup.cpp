/*
 * Shows the popup at the world position of its target, or where it last stood if there is none,
 * and hides it on input.
 */
#include "Scripts/Common/Reward/StatusPopup.h"

#include "Engine/Ui/Input.h"

using namespace Engine;

COMPONENT(StatusPopup)

void StatusPopup::Set(int, Ptr<Element> target) {
  _isShow = true;
  object()->SetActive(true);
  if (target) Get<Element>()->SetWorldPosition(target->worldPosition());
}

void StatusPopup::OnUpdate() {
  if (!_isShow || !Input::Down()) return;
  _isShow = false;
  object()->SetActive(false);
}
