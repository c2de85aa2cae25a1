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
  SoundManager::Inst()->PlayBGM(SoundData::BGM::BGM_0100);
}
