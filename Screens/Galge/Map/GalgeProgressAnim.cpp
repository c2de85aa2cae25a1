/*
 * Fills the texts of the band and plays the animation whose trigger it is given, returning when
 * that has finished; the texts must be set beforehand.
 */
#include "Screens/Galge/Map/GalgeProgressAnim.h"

using namespace Engine;

COMPONENT(GalgeProgressAnim)
FIELDS_IN(GalgeProgressAnim, Component, _progressAnim, _titleName, _rewardBattleName, _beforeLimitValueText,
          _afterLimitValueText)

void GalgeProgressAnim::SetViewData(const GalgeProgressAnimData& data) {
  _titleName->text = Format("{0}まで", data.TitleName);
  _beforeLimitValueText->text = std::to_string(data.BeforeValue);
  _afterLimitValueText->text = std::to_string(data.AfterValue);
  _rewardBattleName->text = Format("{0}当日！", data.RewardBattleTitleName);
}
Task<> GalgeProgressAnim::PlayProgressAnim(std::string trigger) {
  // Puts the animator back to its start, so nothing is left of an earlier run.
  _progressAnim->Rebind();
  _progressAnim->SetTrigger(trigger);
  // A step of no length lets the trigger act before the wait begins.
  _progressAnim->Step(0);
  co_await _progressAnim->Played(0, token());
}
