#include "Screens/EventTop/Cheering/EventCheeringMainMissionItem.h"

#include "Screens/EventTop/EventLinks.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;

FIELDS_IN(EventCheeringMainMissionItem, Component, _textMission, _textProgress, _imageGaugeProgress,
          _rootReward, _buttonReceive, _buttonTransition, _objClear, _objChecked)

static constexpr int FONT_SIZE = 32, MULTILINE_FONT_SIZE = 24, MISSION_TYPE_DATA_LINK = 16;

static void Challenge(const EventCheeringMission& mission, const Action<>& onLeave) {
  const std::string& link = mission.scene_transition;
  if (!link.empty() && !ContentLock::Admit(TransitionSceneChanger::GetContentId(link))) return;
  if (mission.mission_type == MISSION_TYPE_DATA_LINK)
    return void(ShowWindow<ImageTutorialWindow>(
        {.title = "データ連携ミッション", .image_path = "AssetBundle/ct_100100/ct_100100"}));
  onLeave();
  EventLinks::Follow(link);
}

void EventCheeringMainMissionItem::Init(const EventCheeringMission& mission, Action<> onReceive,
                                        Action<> onLeave) {
  _textMission->text = MissionConst::GetDetailText(mission.detail, FONT_SIZE, MULTILINE_FONT_SIZE);
  _rootReward->Init(GiftData::SetGiftDataListFromAPIResultList(mission.gift_list), IconSize::DOT);
  const auto progress = MissionTriggerConst::GetProgressDataOld(mission.clear_condition, mission.clear_count,
                                                                mission.mission_type);
  _textProgress->text = progress.text;
  _imageGaugeProgress->fillAmount = progress.ratio;

  _buttonTransition->object()->SetActive(!mission.IsFinished() && !mission.IsPointMission());
  _buttonReceive->object()->SetActive(mission.EnableReceiveReward() && !mission.IsPointMission());
  _objChecked->SetActive(mission.EnableReceiveReward() && mission.IsPointMission());
  _objClear->SetActive(mission.IsAllCleared());
  _buttonReceive->OnlyOnClick(this, [onReceive] { onReceive(); });
  _buttonTransition->OnlyOnClick(this, [mission, onLeave] { Challenge(mission, onLeave); });
}
