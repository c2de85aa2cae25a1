/*
 * Shows a catalyst, holds the close button back for a while, and returns on the tap; the caller
 * must then call Hide, as Show leaves the object active.
 */
#include "Screens/Galge/Map/ReceivedCatalystUI.h"

#include "Engine/Motion/FadeAlpha.h"
#include "Screens/Catalyst/CatalystUI.h"

using namespace Engine;

COMPONENT(ReceivedCatalystUI)
FIELDS_IN(ReceivedCatalystUI, Component, _catalystUI, _buttonClose, _closeTapText, _waitTime, _fadeTextTime)

Task<> ReceivedCatalystUI::Show(int catalystId) {
  object()->SetActive(true);
  _buttonClose->interactable = false;
  _closeTapText->color.a = 0;
  co_await _catalystUI->Set(catalystId, false);
  co_await Seconds(_waitTime, token());
  // Not awaited, so a tap counts while the text still fades in.
  FadeAlpha(this, _closeTapText, 1, _fadeTextTime);
  _buttonClose->interactable = true;
  co_await _buttonClose->clicked.Once(token());
}
