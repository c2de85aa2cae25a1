/*
 * Fades a cover image by moving one alpha, 1 for covered and 0 for clear. Begin stores the goal
 * and the time, OnUpdate steps towards the goal, and SetAlpha passes the value to the image. A
 * duration of 0 marks the fade as done.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptCurtainController.h"

using namespace Engine;

FIELDS_IN(ScriptCurtainController, Component, _fadeImage, _isOpen)

static Picture WhiteLight() {  // colour without alpha adds to what lies below
  Picture light(1, 1);
  light.Clear(0x00ffffff);
  return light;
}

void ScriptCurtainController::Begin(bool isOpen, float duration, bool isWhite, bool isAdditive) {
  _isOpen = isOpen;
  _isWhite = isWhite;
  _duration = duration;
  if (_fadeImage) _fadeImage->sprite = isAdditive ? WhiteLight() : Picture();
  // A timed fade starts at the end opposite to its goal: opening in 2 seconds starts at alpha 1.
  // With duration 0 the curtain is at its goal at once.
  const bool isCoveredNow = IsDone() ? !isOpen : isOpen;
  SetAlpha(isCoveredNow ? 1 : 0);
}

void ScriptCurtainController::OnUpdate() {
  // Also keeps the division below from meeting a duration of 0.
  if (IsDone()) return;
  const float step = World::current->delta / _duration;
  SetAlpha(std::clamp(_isOpen ? _alpha - step : _alpha + step, 0.f, 1.f));
  // The clamp lands exactly on 0 or 1, so this comparison is sure to hold in the end.
  if (_alpha == (_isOpen ? 0 : 1)) _duration = 0;
}

void ScriptCurtainController::SetAlpha(float alpha) {
  _alpha = alpha;
  if (!_fadeImage) return;
  _fadeImage->color = (_isWhite ? Palette::WHITE : Color{0, 0, 0}).Alpha(alpha);
  _fadeImage->object()->SetActive(alpha > 0);
}
