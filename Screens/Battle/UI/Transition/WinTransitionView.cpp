/*
 * Init hides the view and builds the copies of each streak group; it must come before Play, which
 * shows the view and sets the groups moving. Any animation call stops them and hides the view
 * again.
 */
#include "Screens/Battle/UI/Transition/WinTransitionView.h"

#include "Screens/Battle/UI/Transition/TransitionLinearEffectPlayer.h"

using namespace Engine;

COMPONENT(WinTransitionView)
FIELDS_IN(WinTransitionView, Component, _transitionLineEffectSpawners)

void WinTransitionView::Init() {
  object()->SetActive(false);
  for (auto& lines : _transitionLineEffectSpawners) lines->Construct();
}
void WinTransitionView::Play() {
  object()->SetActive(true);  // which starts its animation
  for (auto& lines : _transitionLineEffectSpawners) lines->BeginAnimation();
}
void WinTransitionView::OnAnimationCall(std::string_view, const Value&) {
  for (auto& lines : _transitionLineEffectSpawners) lines->EndAnimation();
  object()->SetActive(false);
}
