/*
 * Plays the lever's animation, and only then swaps its on and off objects.
 */
#include "Screens/Dungeon/Gimmick/TP_switch.h"

#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(TP_switch)

Task<> TP_switch::PlaySwitch(bool isOn) {
  if (_isPlaySE) SoundManager::Inst()->PlaySE("se_promotion_lift_switch");
  _animator->Play(isOn ? _onSwitchAnimName : _offSwitchAnimName);
  co_await _animator->Played(0, token());
  // Called alone, this sets the end state without sound or motion.
  SetActiveSwitchObj(isOn);
}
void TP_switch::SetActiveSwitchObj(bool isOn) {
  _objOff->SetActive(!isOn);
  _objOn->SetActive(isOn);
}
