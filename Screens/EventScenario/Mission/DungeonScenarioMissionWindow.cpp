#include "Screens/EventScenario/Mission/DungeonScenarioMissionWindow.h"

#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/Dungeon/Event/DungeonScenarioMissionContent.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(DungeonScenarioMissionWindow)
FIELDS_IN(DungeonScenarioMissionWindow, ChronicleMissionListWindow, _toggleTab, _rootTabBadgeList,
          _scrollBase, _missionContentPrefab)

Showing<> DungeonScenarioMissionWindow::Create(bool canChallengeMission,
                                               Ptr<EventTopSceneManager> parentManager) {
  auto init = [=](auto window) {
    window->_canChallengeMission = canChallengeMission;
    window->_parentManager = parentManager;
  };
  return ShowWindow<DungeonScenarioMissionWindow>(WindowName::DUNGEON_SCENARIO_MISSION, init);
}
void DungeonScenarioMissionWindow::OnCreate() {
  ChronicleMissionListWindow::OnCreate();
  _toggleTab->OnChangeTab = [this](int) { SetUI(); };
}
void DungeonScenarioMissionWindow::SetUI() {
  const auto missions = DungeonScenarioAPI::Inst().Missions();
  for (auto& badge : _rootTabBadgeList) badge->SetActive(false);
  _rows.HideAll();
  for (auto& mission : ChronicleMission::Ordered(missions)) {
    const int tab = mission.IsBoss() ? TabIndexBoss : TabIndexMap;
    if (mission.JoinsReceiveAll()) _rootTabBadgeList[tab]->SetActive(true);
    if (tab == _toggleTab->CurrentTabIndex())
      _rows.Next(_missionContentPrefab)->Set(mission, ReceiverOf(mission), _canChallengeMission);
  }
  _scrollBase->SetVerticalNormalizedPosition(1);
  OfferReceiveAll(missions);
}
