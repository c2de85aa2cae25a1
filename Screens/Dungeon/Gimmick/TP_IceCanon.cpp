/*
 * Plays one shot: the animation and the firing effect start together, and after 1.3 seconds the
 * fired pose takes over.
 */
#include "Screens/Dungeon/Gimmick/TP_IceCanon.h"

#include "Screens/Dungeon/Gimmick/TP_Aimed.h"

using namespace Engine;

COMPONENT(TP_IceCanon)
FIELDS_IN(TP_IceCanon, TP_Aimed, _objEffectPlay, _objEffectStop)

Task<> TP_IceCanon::PlayIceCanonAnimation() {
  constexpr float DURATION = 1.3f;
  _animator->Play("TP_pile_play");
  _objEffectPlay->SetActive(true);
  co_await Seconds(DURATION, token());
  StopIceCanonAnimation();
}
// Can also be called alone, to put a cannon straight into that pose without a shot.
void TP_IceCanon::StopIceCanonAnimation() {
  _objEffectPlay->SetActive(false);
  _objEffectStop->SetActive(true);
}
