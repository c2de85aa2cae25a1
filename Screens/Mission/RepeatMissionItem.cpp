#include "Screens/Mission/RepeatMissionItem.h"

#include "Screens/Mission/MissionWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;

COMPONENT(RepeatMissionItem)
FIELDS_IN(RepeatMissionItem, Component, _textMission, _textProgress, _textMissionPoint, _imageGaugeProgress,
          _imgPointIcon, _buttonReceive, _buttonTransition, _objClear, _group)

void RepeatMissionItem::Init(Ptr<MissionWindow> parent, const MissionRecord& mission, bool isReceivedAnim) {
  _parent = parent;
  _mission = mission;
  ShowContent(isReceivedAnim);
  _objClear->SetActive(mission.IsAllCleared());
  _buttonTransition->object()->SetActive(!mission.IsGoalMet());
  _buttonReceive->object()->SetActive(mission.EnableReceiveReward());
  _buttonTransition->OnlyOnClick(this, [this] {
    if (ContentLock::Admit(TransitionSceneChanger::GetContentId(_mission.scene_transition))) FollowLink();
  });
  _buttonReceive->OnlyOnClick(this, [this] {
    _parent->Receive(_buttonReceive->Get<Element>()->worldPosition(), _mission.mission_id).Forget();
  });
}
void RepeatMissionItem::ShowContent(bool) {
  ShowGoal(_mission.detail, 0);
  _textMissionPoint->text = std::to_string(_mission.mission_point);
  if (auto* picture = MissionConst::POINT_PATH_DICT.Find(MissionConst::MissionType(_mission.repeat_type)))
    ImageAttach::Load(_imgPointIcon, ImageAttach::Hide::COMPONENT, *picture);
}
void RepeatMissionItem::ShowGoal(const std::string& detail, int missionType) {
  const auto progress =
      MissionTriggerConst::GetProgressDataOld(_mission.clear_condition, _mission.clear_count, missionType);
  _textMission->text = MissionConst::GetDetailText(detail, FONT_SIZE, MULTILINE_FONT_SIZE);
  _textProgress->text = progress.text;
  _imageGaugeProgress->fillAmount = progress.ratio;
}
void RepeatMissionItem::FollowLink() {
  _buttonTransition->clicked.Clear();
  _parent->Close();
  TransitionSceneChanger::FollowLink(_mission.scene_transition);
}

Task<> RepeatMissionItem::PlayReceived(Token cancel) {
  constexpr float DELAY = .01f, SWELL_TIME = .05f, SHRINK_TIME = .09f, SWOLLEN = 1.02f, SHRUNK = .85f;
  auto scale = [this](float value) { Get<Element>()->scale = {value, value}; };
  Sequence motion(this);
  motion.AppendInterval(DELAY)
      .Append(Animate(this, 1.f, SWOLLEN, SWELL_TIME, scale))
      .Append(Animate(this, SWOLLEN, SHRUNK, SHRINK_TIME, scale))
      .Join(Animate(this, 1.f, 0.f, SHRINK_TIME, [this](float alpha) { _group->alpha = alpha; }));
  return motion.With(cancel);
}
