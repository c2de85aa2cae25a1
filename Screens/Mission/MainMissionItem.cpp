#include "Screens/Mission/MainMissionItem.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"

using namespace Engine;

COMPONENT(MainMissionItem)
FIELDS_IN(MainMissionItem, RepeatMissionItem, _rootReward, _iconScale)

void MainMissionItem::ShowContent(bool isReceivedAnim) {
  ShowGoal(isReceivedAnim ? _mission.prev_detail : _mission.detail, _mission.mission_type);
  _rootReward->Init(_mission.gifts, _iconScale);
}
void MainMissionItem::FollowLink() {
  if (_mission.mission_type == AppConstData::Mission::MissionType::ACCOUNT_LINK)
    ShowWindow<ImageTutorialWindow>({.title = "データ連携ミッション", .image_path = "ct_100100"});
  else
    RepeatMissionItem::FollowLink();
}
