#include "Screens/Battle/Stage/Unit/OutlineEffectPlayer.h"

using namespace Engine;
COMPONENT(OutlineEffectPlayer)

void OutlineEffectPlayer::Construct() {
  if (_outlineController) _outlineController->SetActive(false);
}
void OutlineEffectPlayer::Play(EffectType target) {
  if (!_outlineController) return;
  if (target != _nowPlayEffectType) {
    _effectTween.Kill();
    if (target == EffectType::NoDamage)
      _effectTween = Animate(this, 1.f, 5.f, 1, [o = _outlineController](float width) { o->SetWidth(width); })
                         .SetEase(Ease::IN_OUT_CIRC)
                         .SetRepeat(-1, Repeat::BACK_AND_FORTH)
                         .SetClock(Clock::UNSCALED);
  }
  _nowPlayEffectType = target;
  _outlineController->SetActive(true);
}
void OutlineEffectPlayer::Stop(EffectType target) {
  if (target != _nowPlayEffectType || target == EffectType::None) return;
  _effectTween.Kill();
  _effectTween = {};
  _nowPlayEffectType = EffectType::None;
  _outlineController->SetActive(false);
}
