/*
 * Shows the trial button and writes the way back into the host's scene parameters. Both InitButton
 * forms fill in their own keys and then share Offer, which makes the button visible and gives it
 * its click message.
 */
#include "Screens/Unit/Detail/UnitDetailBattleTrialButton.h"

#include "Screens/Battle/BattleTrialAdapter.h"
#include "Screens/Unit/Detail/SetUpUnitReinforceMode.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"

using namespace Engine;

COMPONENT(UnitDetailBattleTrialButton)
FIELDS_IN(UnitDetailBattleTrialButton, Component, _startBattleButton)

void UnitDetailBattleTrialButton::InitButton(int unitId, int hostScreenId, SceneParameters& hostParameters) {
  // Here the concert leads straight back to the host screen, which finds its idol again by unitId.
  hostParameters.SetValue("backSceneIdFromBattle", hostScreenId);
  hostParameters.SetValue("unitId", unitId);
  Offer();
}
void UnitDetailBattleTrialButton::InitButton(SceneParameters& hostParameters, int hostScreenId,
                                             int64_t userUnitRefId, int userUnitRefType) {
  // Here the way back has two stages: the concert returns to the detail screen, and that screen in
  // turn needs the host's id. The detail screen finds the idol by the player's own unit id and
  // type.
  hostParameters.SetValue("backSceneIdFromBattle", int(ScreenName::UnitDetail));
  hostParameters.SetValue("backSceneIdFromDetail", hostScreenId);
  hostParameters.SetValue(SetUpUnitReinforceMode::PARAM_KEY_USER_UNIT_ID, userUnitRefId);
  hostParameters.SetValue(SetUpUnitReinforceMode::PARAM_KEY_TYPE, userUnitRefType);
  Offer();
}
void UnitDetailBattleTrialButton::Offer() {
  // OnCreate sets the button's visibility from this flag, so an InitButton that comes before
  // OnCreate isn't undone by it.
  _isInitialized = true;
  _startBattleButton->object()->SetActive(true);
  _startBattleButton->OnlyOnClick(this, [] { MiniMessageWindow::CreateDevelopMessage("試演"); });
}
void UnitDetailBattleTrialButton::GoToTrialScene(SceneParametersPtr hostParameters, int unitId) {
  BattleTrialAdapter::Open(std::move(hostParameters), unitId, token());
}
