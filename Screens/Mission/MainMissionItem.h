// The row of a chain of main missions: once one is claimed, the next takes its place.
#pragma once
#include "Screens/Mission/RepeatMissionItem.h"

class RewardListView;

class MainMissionItem : public RepeatMissionItem {
 public:
  HAS_FIELDS

 protected:
  void ShowContent(bool isReceivedAnim) override;
  void FollowLink() override;

 private:
  Engine::Ptr<RewardListView> _rootReward;
  float _iconScale = 1;
};
