/*
 * Plays the warp effect once in place of the idle loop, then brings the loop back.
 */
#include "Screens/Dungeon/Gimmick/TP_Warp.h"

#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(TP_Warp)
COMPONENT(TP_WarpEnd)

Task<> TP_Warp::PlayEffect() {
  SoundManager::Inst()->PlaySE("se_promotion_warp_vr");
  _loopEffectObject->SetActive(false);
  _warpEffectObject->object()->SetActive(true);
  // The loop stays hidden until this wait ends.
  co_await _warpEffectObject->Played(0, token());
  _warpEffectObject->object()->SetActive(false);
  _loopEffectObject->SetActive(true);
}
