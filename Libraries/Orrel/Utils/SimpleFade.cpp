/*
 * Moves one alpha evenly from its present value to a goal and writes it to the kind of target that
 * the type selects. SetFade stores the run, OnUpdate counts it down in unscaled time, and
 * SetFading marks its start and end and may switch the object.
 */
#include "Libraries/Orrel/Utils/SimpleFade.h"

using namespace Engine;

COMPONENT(SimpleFade)
FIELDS_IN(SimpleFade, Component, _type, _canvasGroups, _spriteRenderers, _materials, _isSyncActivate)

void SimpleFade::SetAlpha(float alpha) {
  _alpha = alpha;
  auto color = [alpha](auto& list) {
    for (auto& each : list)
      if (each) each->color = each->color.Alpha(alpha);
  };
  switch (_type) {
    case TargetType::CANVAS_GROUP:
      for (auto& group : _canvasGroups)
        if (group) group->alpha = alpha;
      return;
    case TargetType::SPRITE_RENDERER:
      return color(_spriteRenderers);
    case TargetType::MATERIAL:
      return color(_materials);
  }
}
void SimpleFade::SetFading(bool fading) {
  _isFading = fading;
  // At the end the object goes off only if the alpha is 0; a fade that ends visible leaves it on.
  if (_isSyncActivate && (fading || _alpha == 0)) object()->SetActive(fading);
}
void SimpleFade::SetFade(float alpha, float duration, float delay) {
  bool takesTime = duration + delay > 0;
  if (takesTime) {
    _duration = duration;
    // Delay and fade share one countdown. With a delay of 1 and a duration of 2 it starts at 3,
    // and the alpha rests until 2 are left. At 0.5 left, a fade from 1 to 0 stands at 0.25.
    _timeLeft = duration + delay;
    _fadeStart = _alpha;
    _fadeGoal = alpha;
  } else
    SetAlpha(alpha);
  SetFading(takesTime);
}
void SimpleFade::OnUpdate() {
  if (!_isFading) return;
  _timeLeft -= World::current->unscaledDelta;
  if (_timeLeft > _duration) return;  // the delay
  if (_timeLeft > 0)
    SetAlpha(_fadeGoal + std::min(_timeLeft / _duration, 1.f) * (_fadeStart - _fadeGoal));
  else {
    SetAlpha(_fadeGoal);
    SetFading(false);
  }
}
