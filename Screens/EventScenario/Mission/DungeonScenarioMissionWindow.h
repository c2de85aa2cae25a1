// All missions of the chronicle event, those of the map and those of the boss under a tab each.
#pragma once
#include "Screens/EventScenario/Mission/ChronicleMissionListWindow.h"
#include "Scripts/Common/UI/ViewPool.h"

class DungeonScenarioMissionContent;
class ToggleTab;

class DungeonScenarioMissionWindow : public ChronicleMissionListWindow {
 public:
  HAS_FIELDS
  static constexpr int TabIndexMap = 0, TabIndexBoss = 1;
  void Init(bool canChallengeMission, Engine::Ptr<EventTopSceneManager> parentManager = {});

 protected:
  void OnCreate() override;
  void SetUI() override;

 private:
  Engine::Ptr<ToggleTab> _toggleTab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _rootTabBadgeList;
  Engine::Ptr<Engine::ScrollView> _scrollBase;
  Engine::Ptr<DungeonScenarioMissionContent> _missionContentPrefab;

  ViewPool<DungeonScenarioMissionContent> _rows;
  bool _canChallengeMission = false;
};
