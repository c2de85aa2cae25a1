/*
 * Shows a small text by raising its alpha and hides it at the next press, with IsShow telling
 * listeners of both.
 */
#include "Scripts/Common/Reward/MiniTextPopup.h"

#include "Engine/Ui/Input.h"

using namespace Engine;

COMPONENT(MiniTextPopup)
FIELDS_IN(MiniTextPopup, Component, _name, _description, _canvasGroup)

void MiniTextPopup::Init(std::string name, std::string description) {
  _name->text = WithLineBreaks(name);
  _description->text = WithLineBreaks(description);
}

// Leaves blocksTouches as Hide set it, so the popup does not hold touches back from what lies
// under it.
void MiniTextPopup::Show() {
  _canvasGroup->alpha = 1;
  IsShow.Set(true);
}

void MiniTextPopup::Hide() {
  _canvasGroup->alpha = 0;
  _canvasGroup->blocksTouches = false;
  IsShow.Set(false);
}

void MiniTextPopup::OnUpdate() {
  if (IsShow.value() && Input::Down()) Hide();
}
