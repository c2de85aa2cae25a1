/*
 * Shows the stage title and triggers the opening animation; any animation call then runs the
 * stored callback and destroys the popup.
 */
#include "Screens/Battle/UI/Transition/BattleReadyPopup.h"

using namespace Engine;

COMPONENT(BattleReadyPopup)
FIELDS_IN(BattleReadyPopup, Component, _animator, _txtStageTitle)

void BattleReadyPopup::Init(const std::string& stageTitle, Action<> onClose) {
  _txtStageTitle->text = stageTitle;
  _onClose = std::move(onClose);
  object()->SetActive(true);
  _animator->SetTrigger("OPEN");
}
void BattleReadyPopup::OnClose() {
  _onClose();
  object()->Destroy();
}
