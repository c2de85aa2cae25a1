// What all rows of chronicle missions show: the task, how far it has come, and its rewards.
#pragma once
#include "Screens/EventScenario/Mission/ChronicleMission.h"

class RewardListView;

class ChronicleMissionView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const ChronicleMission& mission);

 private:
  Engine::Ptr<Engine::Label> _txt_mission, _txt_gauge;
  Engine::Ptr<Engine::Image> _img_gauge;
  Engine::Ptr<RewardListView> _trfIconRoot;
};
