/*
 * Shows the recommended chronicle missions and lets the player claim one, claim them all, or go to
 * where one is done. SetUI draws one pooled row for each picked mission and hands the row two
 * callbacks, one to claim and one to leave. Init comes first, because Transition later runs the
 * stage callback that it stores.
 */
#include "Screens/EventScenario/Mission/EventScenarioRecommendedMissionWindow.h"

#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/EventScenario/ChronicleLinks.h"
#include "Screens/EventTop/EventTopSceneManager.h"

using namespace Engine;

FIELDS_IN(EventScenarioRecommendedMissionContent, ChronicleMissionView, _btn_receive, _btn_transition)
COMPONENT(EventScenarioRecommendedMissionWindow)
FIELDS_IN(EventScenarioRecommendedMissionWindow, ChronicleMissionListWindow, _missionContentPrefab,
          _objNoExistIndicator)

void EventScenarioRecommendedMissionContent::Set(const ChronicleMission& mission, Action<> onReceive,
                                                 Action<> onTransition) {
  // One button shows at a time. DEFAULT shows the transition button; another status shows the
  // receive button, which takes taps only if IsCleared also holds.
  const bool isInProgress = mission.status == ChronicleMission::Status::DEFAULT;
  Show(mission);
  _btn_transition->object()->SetActive(isInProgress);
  _btn_transition->OnlyOnClick(this, std::move(onTransition));
  _btn_receive->object()->SetActive(!isInProgress);
  _btn_receive->interactable = mission.IsCleared();
  _btn_receive->OnlyOnClick(this, std::move(onReceive));
}

void EventScenarioRecommendedMissionWindow::Init(Ptr<EventTopSceneManager> parentManager,
                                                 Action<> selectStage) {
  _parentManager = parentManager;
  _selectStage = selectStage;
}
void EventScenarioRecommendedMissionWindow::SetUI() {
  auto& chronicle = DungeonScenarioAPI::Inst();
  const auto picked = ChronicleMission::Recommended(chronicle.Missions(), chronicle.EventScenarioOpen);
  _objNoExistIndicator->SetActive(picked.empty());
  // Rows of an earlier call are hidden first, so a shorter list leaves none of them on screen.
  _rows.HideAll();
  for (auto& mission : picked)
    _rows.Next(_missionContentPrefab)->Set(mission, ReceiverOf(mission), {this, [this, tag = mission.tag] {
                                                                            // The tag is captured by value because `picked` is
                                                                            // gone by the time the player taps.
                                                                            Transition(tag);
                                                                          }});
  OfferReceiveAll(picked);
}
void EventScenarioRecommendedMissionWindow::Transition(ChronicleMission::Tag missionTypeTag) {
  // Further taps while the window is closing must not start a second scene change.
  if (IsCloseCalled()) return;
  // Two tags have a destination. A mission with another tag only closes the window.
  if (missionTypeTag == ChronicleMission::Tag::TAG_EVENT_STAGE) _selectStage();
  if (missionTypeTag == ChronicleMission::Tag::EVENT_DUNGEON)
    ChronicleLinks::OpenMap(DungeonScenarioAPI::Inst().dungeonID).Forget();
  Close();
}
