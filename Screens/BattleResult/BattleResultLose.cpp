#include "Screens/BattleResult/BattleResultLose.h"

#include "Screens/BattleResult/BattleResultUnitPuppet.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

COMPONENT(BattleResultLose)
FIELDS_IN(BattleResultLose, BattleResultBase, _unitPuppet, _ownPanel)
REGISTER ScreenTemplate<BattleResultLose>(ScreenName::BattleResultLose);

void BattleResultLose::SetupUI(const BattleResultOrder& order) {
  SetupStatsButton(false);
  InvokeResultProc(order.procs.lose);
  _ownPanel->SetActive(!order.procs.lose);
  _unitPuppet->Open(order.reply);
}
