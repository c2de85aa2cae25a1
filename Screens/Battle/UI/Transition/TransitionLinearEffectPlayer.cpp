/*
 * Clones each template picture a set number of times, then sends every copy on an endless sweep
 * from one side to the other. Construct has to come before BeginAnimation, which finds no copies
 * otherwise. All sweeps and spins of a run share one token, so a single cancel ends them together.
 */
#include "Screens/Battle/UI/Transition/TransitionLinearEffectPlayer.h"

using namespace Engine;

FIELDS_IN(TransitionLinearEffectPlayer, Component, _lineOrigins, _instanceCount, _spaceWidth, _slideSpeed,
          _spinSpeed, _randomPosition, _randomRotate, _enableSpinAnimation, _colorVariety)

constexpr float REACH = 1500, FULL_TURN = 360;

// Call it once: a second call would add another set of copies beside the first.
void TransitionLinearEffectPlayer::Construct() {
  for (auto& origin : _lineOrigins) {
    auto& lines = _lineInstanceLists.emplace_back();
    for (int i = 0; i < _instanceCount; ++i) lines.push_back(origin->object()->Clone(object())->Get<Image>());
  }
}
void TransitionLinearEffectPlayer::BeginAnimation() {
  const Token running = _animateCancellation.Renew(token());
  for (auto& lines : _lineInstanceLists)
    for (size_t i = 0; i < lines.size(); ++i) Sweep(lines[i], int(i), running);
}

void TransitionLinearEffectPlayer::Sweep(Ptr<Image> line, int index, Token token) {
  auto& random = Random::Shared();
  auto place = line->element();
  // Without chance the copies are spread evenly from the lower edge of the band: three in a width
  // of 5 stand at -2.5, -0.83 and 0.83.
  const float y = _randomPosition ? random.Range(-_spaceWidth / 2, _spaceWidth)
                                  : _spaceWidth * float(index) / float(_instanceCount) - _spaceWidth / 2;
  place->position = {-REACH, y};
  if (_randomRotate) place->rotation = random.Range(0.f, FULL_TURN);
  if (!_colorVariety.empty()) line->color = _colorVariety[size_t(random.Range(0, int(_colorVariety.size())))];
  line->object()->SetActive(true);
  // The speed is in sweeps a second, so 2 gives a sweep of half a second. The random start keeps
  // the copies from moving in step.
  Animate(this, -REACH, REACH, 1 / _slideSpeed, [place](float x) { place->position.x = x; })
      .SetEase(Ease::IN_OUT_SINE)
      .SetRepeat(-1)
      .SetToken(token)
      .Goto(random.Range(0.f, 1.f));
  if (!_enableSpinAnimation) return;
  // It ends exactly one full turn from where it began, so the repeat shows no jump even from a
  // random angle.
  Animate(this, place->rotation, place->rotation - FULL_TURN, 1 / _spinSpeed,
          [place](float angle) { place->rotation = angle; })
      .SetEase(Ease::LINEAR)
      .SetRepeat(-1)
      .SetToken(token);
}
