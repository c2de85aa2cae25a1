/*
 * Fills one row of the mission list from a mission record, and hands the mission's type and the
 * button's place back to the caller on a tap.
 */
#include "Screens/Legion/LegionClassMission/LegionClassMissionItem.h"

#include "Scripts/Common/UserData/LegionMission.h"

using namespace Engine;

FIELDS_IN(LegionClassMissionItem, Component, _txtMissionDescription, _txtCurrentMissionCount,
          _txtUpperLimitMissionCount, _imgGauge, _objGrayout, _btnComplete)

void LegionClassMissionItem::Set(const UserLegionClassMission& mission, Action<int, Vector2> onComplete) {
  object()->name = Format("Mission{0}", mission.mission_type);
  _objGrayout->SetActive(mission.is_completed);
  _txtMissionDescription->text = mission.detail;
  _txtCurrentMissionCount->text = std::to_string(mission.clear_count);
  _txtUpperLimitMissionCount->text = std::to_string(mission.clear_condition);
  // 3 of 4 fills the gauge to 0.75. A goal of zero gives an empty gauge instead of a division by
  // zero.
  _imgGauge->fillAmount =
      mission.clear_condition > 0 ? float(mission.clear_count) / float(mission.clear_condition) : 0;
  _btnComplete->object()->SetActive(!mission.is_completed);
  // Before the goal is met the button is seen but cannot be pressed.
  _btnComplete->interactable = mission.IsCleared();
  _btnComplete->OnlyOnClick(this, [this, onComplete, type = mission.mission_type] {
    onComplete(type, _btnComplete->Get<Element>()->worldPosition());
  });
}
