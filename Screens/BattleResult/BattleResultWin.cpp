#include "Screens/BattleResult/BattleResultWin.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/BattleResult/BattleResultUnitActivityUI.h"
#include "Screens/BattleResult/BattleResultUnitPuppet.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(BattleResultWin)
FIELDS_IN(BattleResultWin, BattleResultBase, _unitActivityUI, _unitPuppet)
REGISTER ScreenTemplate<BattleResultWin>(ScreenName::BattleResultWin);

static constexpr int MUSIC = SoundData::BGM::BGM_0100;

static int BattleCount() {
  auto battle = BattleManager::Inst();
  return battle && battle->FinishParams ? battle->FinishParams->Response.UserBattle.BattleCount : 1;
}

void BattleResultWin::SetupUI(const BattleResultOrder& order) {
  SetupStatsButton(true);  // a mode may have a button of its own for it
  InvokeResultProc(order.procs.win);
  _unitPuppet->object()->SetActive(order.showsIdol);
  _unitActivityUI->object()->SetActive(!order.showsIdol);
  if (order.showsIdol)
    _unitPuppet->Open(order.reply);
  else
    _unitActivityUI->Open(BattleCount(), StatsParamsList());
  _musicBelow = SoundManager::Inst()->WantedBGMMusicID();
  SoundManager::Inst()->PlayBGM(MUSIC);
}
void BattleResultWin::OnDestroy() {
  BattleResultBase::OnDestroy();
  // A screen that has taken over meanwhile has asked for its own.
  if (_musicBelow > 0 && SoundManager::HasInstance() && SoundManager::Inst()->WantedBGMMusicID() == MUSIC)
    SoundManager::Inst()->PlayBGM(_musicBelow);
}
