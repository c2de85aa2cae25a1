/*
 * Shows the rewards behind a congratulation animation, and holds the close button back until that
 * animation has ended and the voice starts.
 */
#include "Screens/EventTop/PanelMission/EventPanelMissionClearWindow.h"

#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(EventPanelMissionClearWindow)
FIELDS_IN(EventPanelMissionClearWindow, VantorWindow, _congratulations, _contents, _reward, _buttonClose)

void EventPanelMissionClearWindow::Init(const std::vector<GiftData>& rewards) {
  _reward->Init(rewards, 1);
  _buttonClose->interactable = false;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  // Added before Reveal starts, so the end of the animation cannot be missed; nothing else enables
  // the button.
  _congratulations->AnimationEndEvent.Add(this, &EventPanelMissionClearWindow::OnAnimationEnd);
  // The task is not awaited, so Init returns while the animation still plays.
  _congratulations->Reveal(_contents).Forget();
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
}
void EventPanelMissionClearWindow::OnAnimationEnd() {
  _buttonClose->interactable = true;
  UtilSystemVoice::PlayVoiceCongratulationsByUnitId(UserData::Inst().USER_STATUS->favorite_unit_id, token());
}
