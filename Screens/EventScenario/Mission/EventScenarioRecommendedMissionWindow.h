// The few chronicle missions that are most worth doing now.
#pragma once
#include "Screens/EventScenario/Mission/ChronicleMissionListWindow.h"
#include "Screens/EventScenario/Mission/ChronicleMissionView.h"
#include "Scripts/Common/UI/ViewPool.h"

// One row: the shared mission view plus a claim button and a transition button, which Set never
// shows together.
class EventScenarioRecommendedMissionContent : public ChronicleMissionView {
 public:
  HAS_FIELDS
  void Set(const ChronicleMission& mission, Engine::Action<> onReceive, Engine::Action<> onTransition);

 private:
  Engine::Ptr<Engine::Button> _btn_receive, _btn_transition;
};

// Fills the shared list window with picked missions and adds the way out to a stage or the map.
class EventScenarioRecommendedMissionWindow : public ChronicleMissionListWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<EventTopSceneManager> parentManager, Engine::Action<> selectStage = {});

 protected:
  void SetUI() override;

 private:
  void Transition(ChronicleMission::Tag missionTypeTag);

  // Copied through the pool, one row for each mission.
  Engine::Ptr<EventScenarioRecommendedMissionContent> _missionContentPrefab;
  Engine::Ptr<Engine::SceneObject> _objNoExistIndicator;

  ViewPool<EventScenarioRecommendedMissionContent> _rows;
  // Run for TAG_EVENT_STAGE missions; empty unless Init is given one.
  Engine::Action<> _selectStage;
};
