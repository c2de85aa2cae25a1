/*
 * Plays the victory lap's sound and closes the view on a tap or when the result begins.
 */
#include "Screens/Battle/UI/BattleVictoryLapUI.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/UI/BattleUIButton.h"
#include "Screens/Battle/UI/BattleUIManager.h"

using namespace Engine;

COMPONENT(BattleVictoryLapUI)
FIELDS_IN(BattleVictoryLapUI, Component, _animator, _evtTapToNext)

void BattleVictoryLapUI::Init(Ptr<BattleUIManager> ui) {
  _ui = ui;
  _evtTapToNext->OnPointerDownEvent.Add(this, [this] {
    // The view closes only if the battle accepts the end of the lap; otherwise a later tap can try
    // again.
    if (auto battle = _ui->Battle(); battle && battle->CloseVictoryLap()) Close();
  });
}
void BattleVictoryLapUI::OnStart() {
  if (_ui) _ui->Sound->PlaySE(BattleSoundManager::SoundLabel::SE_VICTORY_LAP);
}
void BattleVictoryLapUI::Close() {
  // Called from both tap and result, hence the check.
  if (running()) _animator->SetTrigger("CLOSE");
}
