/*
 * Shows the missions in two tabs, bosses and the rest, with a badge on each tab that has something
 * to receive. The base class loads the data and claims; SetUI draws from what DungeonScenarioAPI
 * holds, so changing the tab sends no request.
 */
#include "Screens/EventScenario/Mission/DungeonScenarioMissionWindow.h"

#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/Dungeon/Event/DungeonScenarioMissionContent.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(DungeonScenarioMissionWindow)
FIELDS_IN(DungeonScenarioMissionWindow, ChronicleMissionListWindow, _toggleTab, _rootTabBadgeList,
          _scrollBase, _missionContentPrefab)

void DungeonScenarioMissionWindow::Init(bool canChallengeMission, Ptr<EventTopSceneManager> parentManager) {
  _canChallengeMission = canChallengeMission;
  _parentManager = parentManager;
}
void DungeonScenarioMissionWindow::OnCreate() {
  ChronicleMissionListWindow::OnCreate();
  _toggleTab->OnChangeTab = [this](int) { SetUI(); };
}
void DungeonScenarioMissionWindow::SetUI() {
  const auto missions = DungeonScenarioAPI::Inst().Missions();
  // Cleared first because the loop below only switches badges on. It visits the missions of both
  // tabs, so the hidden tab gets its badge too.
  for (auto& badge : _rootTabBadgeList) badge->SetActive(false);
  _rows.HideAll();
  for (auto& mission : ChronicleMission::Ordered(missions)) {
    const int tab = mission.IsBoss() ? TabIndexBoss : TabIndexMap;
    if (mission.JoinsReceiveAll()) _rootTabBadgeList[tab]->SetActive(true);
    if (tab == _toggleTab->CurrentTabIndex())
      _rows.Next(_missionContentPrefab)->Set(mission, ReceiverOf(mission), _canChallengeMission);
  }
  _scrollBase->SetVerticalNormalizedPosition(1);
  // Takes the full list: receiving everything covers both tabs, not just the one in view.
  OfferReceiveAll(missions);
}
