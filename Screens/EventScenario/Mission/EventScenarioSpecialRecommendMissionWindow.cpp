/*
 * Fetches the one special mission before the window shows, then offers to claim it or to go and do
 * it; either way ends in closing the window. Prepare first waits for the request and then reads
 * the mission from the shared DungeonScenarioAPI, so these two steps must keep their order.
 */
#include "Screens/EventScenario/Mission/EventScenarioSpecialRecommendMissionWindow.h"

#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/EventScenario/Mission/ChronicleMissionView.h"
#include "Screens/EventTop/DungeonScenario/EventDungeonScenarioAPI.h"
#include "Screens/EventTop/EventTopSceneManager.h"

using namespace Engine;

COMPONENT(EventScenarioSpecialRecommendMissionWindow)
FIELDS_IN(EventScenarioSpecialRecommendMissionWindow, VantorWindow, _missionContent, _btnTransition,
          _btnMissionRewardReceive, _btnReceives)

void EventScenarioSpecialRecommendMissionWindow::Init(Ptr<EventDungeonScenarioAPI> eventAPI,
                                                      Action<> onTransition) {
  _eventAPI = eventAPI;
  _onTransition = onTransition;
}
Task<> EventScenarioSpecialRecommendMissionWindow::Prepare(Token token) {
  co_await DungeonScenarioAPI::GetSpecialRecommendMission().With(token);
  const auto mission = DungeonScenarioAPI::Inst().SpecialMission();
  _missionContent->object()->SetActive(mission.has_value());
  // With no mission the content is hidden, this button is disabled, and SetMissionUI is skipped,
  // so no handlers are attached.
  _btnReceives->interactable = mission && mission->IsCleared();
  if (mission) SetMissionUI(*mission);
}
void EventScenarioSpecialRecommendMissionWindow::SetMissionUI(const ChronicleMission& mission) {
  _missionContent->Show(mission);
  // This button disappears when there is nothing to claim, while _btnReceives stays in place and
  // is only disabled.
  _btnMissionRewardReceive->object()->SetActive(mission.IsCleared());
  _btnTransition->object()->SetActive(mission.status == ChronicleMission::Status::DEFAULT);
  _btnTransition->OnlyOnClick(this, &EventScenarioSpecialRecommendMissionWindow::OnTransition);
  // Both buttons claim the same mission. The lambda keeps a copy, since the mission is a local of
  // Prepare.
  for (auto& button : {_btnMissionRewardReceive, _btnReceives})
    button->OnlyOnClick(this, [this, mission] { return OnReceive(mission); });
}
// Taken by value so that the coroutine owns the mission across its wait; a reference could outlive
// what it points to.
Task<> EventScenarioSpecialRecommendMissionWindow::OnReceive(ChronicleMission mission) {
  co_await DungeonScenarioAPI::Receive(mission.master.mission_id, mission.gifts).With(token());
  // Without an event API or its parent the reload is skipped, and the window still closes.
  if (_eventAPI && _eventAPI->ParentManager) _eventAPI->ParentManager->ReloadEventTopButton();
  Close();
}
void EventScenarioSpecialRecommendMissionWindow::OnTransition() {
  _onTransition();
  Close();
}
