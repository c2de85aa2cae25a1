#include "Scripts/Common/UI/BackKeyButton.h"

using namespace Engine;

COMPONENT(BackKeyButton)

void BackKeyButton::OnBackKey() {
  if (auto button = Get<Button>(); button->interactable) button->Press();
}
