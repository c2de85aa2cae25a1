/*
 * Loads the missions, then leaves drawing to the derived window's SetUI. That method in turn asks
 * ReceiverOf and OfferReceiveAll for the click actions, which both run through Claim. After a
 * claim SetUI runs again, so the actions are rebuilt from the new state.
 */
#include "Screens/EventScenario/Mission/ChronicleMissionListWindow.h"

#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/EventTop/EventTopSceneManager.h"

using namespace Engine;

FIELDS_IN(ChronicleMissionListWindow, VantorWindow, _btn_receiveAll)

Task<> ChronicleMissionListWindow::Prepare(Token token) {
  co_await DungeonScenarioAPI::GetScenarioMissionCoroutine().With(token);
  SetUI();
}
Action<> ChronicleMissionListWindow::ReceiverOf(const ChronicleMission& mission) {
  // Copies the id and gifts because the action outlives the mission it was made from.
  return {this, [this, id = mission.master.mission_id, gifts = mission.gifts] {
            return Claim([=] { return DungeonScenarioAPI::Receive(id, gifts); });
          }};
}
void ChronicleMissionListWindow::OfferReceiveAll(const ChronicleMission::List& missions) {
  const auto ids = ChronicleMission::ReceivableIds(missions);
  _btn_receiveAll->interactable = !ids.empty();
  _btn_receiveAll->OnlyOnClick(
      this, [this, ids] { return Claim([=] { return DungeonScenarioAPI::ReceiveAll(ids); }); });
}
// The rows are out of date from the request until they are drawn again: they send nothing meanwhile.
Task<> ChronicleMissionListWindow::Claim(std::function<Task<>()> request) {
  if (std::exchange(_isClaiming, true)) co_return;
  // Releases the flag on every way out, including a failed or cancelled request; otherwise the
  // window could never claim again.
  Finally release([this] { _isClaiming = false; });
  co_await request().With(token());
  if (_parentManager) _parentManager->ReloadEventTopButton();
  SetUI();
}
