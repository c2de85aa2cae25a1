/*
 * Hides the view again at any animation call, whatever its name.
 */
#include "Screens/Battle/UI/Transition/LoseTransitionView.h"

COMPONENT(LoseTransitionView)

void LoseTransitionView::OnAnimationCall(std::string_view, const Engine::Value&) {
  object()->SetActive(false);
}
