/*
 * Draws one beginner mission and offers the one action that fits its status. Init may run again on
 * the same item, so it sets every part anew, including the button that a press has switched off.
 * Receiving is left to the caller's callback, while the way to the mission's screen is worked out
 * here in TransitionTo.
 */
#include "Screens/EventTop/BeginnerMission/EventBeginnerMissionItem.h"

#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/EventTop/EventLinks.h"
#include "Screens/Unit/Detail/UnitDetailEntryPoint.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using MissionStatus = EventBeginnerMissionConst::Status;

COMPONENT(EventBeginnerMissionItem)
FIELDS_IN(EventBeginnerMissionItem, Component, _textDetail, _textMissionPoint, _textProgress, _textCondition,
          _imageGauge, _giftIcon, _objGray, _btnTransition, _btnReceive)

// The first of those with the highest level.
static std::shared_ptr<UserUnit> GetTopTotalPowerUnit() {
  auto& units = UserData::Inst().USER_UNIT_LIST.Records();
  auto top = std::ranges::max_element(units, {}, &UserUnit::level);
  // An empty unit list gives null, and the caller then sends no unit along.
  return top == units.end() ? nullptr : *top;
}

void EventBeginnerMissionItem::Init(const MstEventBeginnerMission& mission,
                                    const std::vector<GiftData>& rewards,
                                    const UserEventBeginnerMission& progress, Action<> onReceive) {
  _textDetail->text = mission.detail;
  _textMissionPoint->text = std::to_string(mission.mission_point);
  const auto shown =
      MissionTriggerConst::GetProgressData(mission.clear_condition, progress.count, mission.mission_type);
  _textCondition->text = shown.condition;
  _textProgress->text = shown.progress;
  _imageGauge->fillAmount = shown.ratio;
  _giftIcon->object()->SetActive(!rewards.empty());
  // Only the first gift of the set has an icon here.
  if (!rewards.empty()) _giftIcon->Init(rewards.front(), IconSize::DOT);

  const auto status = MissionStatus(progress.status);
  // The three statuses exclude each other: Default shows the way to the task, Clear the receive
  // button, GetReward the grey cover.
  _objGray->SetActive(status == MissionStatus::GetReward);
  _btnReceive->object()->SetActive(status == MissionStatus::Clear);
  _btnTransition->object()->SetActive(status == MissionStatus::Default);
  // The mission is captured by value, as the click comes after the reference passed to Init may
  // have ended.
  _btnTransition->OnlyOnClick(this, [mission] { TransitionTo(mission); });
  _btnReceive->interactable = true;
  _btnReceive->OnlyOnClick(this, [this, onReceive] {
    // Switched off before the callback, so a quick second press does not send the claim twice.
    // Init switches it on again.
    _btnReceive->interactable = false;
    onReceive();
  });
}
void EventBeginnerMissionItem::TransitionTo(const MstEventBeginnerMission& mission) {
  SceneParameters parameters{{EventTopConst::SceneParamKey, mission.event_id},
                             {"TabDay", mission.day_need + 1}};
  // Only the part before the colon names the screen; without a colon, find gives npos and the
  // whole string is taken.
  const std::string target = mission.scene_transition.substr(0, mission.scene_transition.find(':'));
  if (target == ScreenNameToPathConverter::ConvertEnumToSceneName(ScreenName::UnitDetail)) {
    parameters.SetValue("sceneMode", UnitDetailEntryPoint::SceneMode::UnitReinforce);
    if (auto unit = GetTopTotalPowerUnit()) parameters.SetValue("focusUserUnitRefId", unit->UserUnitRefId());
  }
  EventLinks::Follow(mission.scene_transition, std::move(parameters));
}
