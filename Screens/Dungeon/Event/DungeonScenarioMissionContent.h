// The row of a chronicle mission: it leads to where the mission is played, or gives its reward.
#pragma once
#include "Screens/EventScenario/Mission/ChronicleMissionView.h"

class DungeonScenarioMissionContent : public ChronicleMissionView {
 public:
  HAS_FIELDS
  void Set(const ChronicleMission& mission, Engine::Action<> onReceive, bool canChallenge);

 private:
  Engine::Ptr<Engine::Button> _btn_receive, _btn_challenge;
  Engine::Ptr<Engine::SceneObject> _rootReceived;
};
