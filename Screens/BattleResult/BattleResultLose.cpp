#include "Screens/BattleResult/BattleResultLose.h"

#include "Screens/BattleResult/BattleResultUnitPuppet.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

COMPONENT(BattleResultLose)
FIELDS_IN(BattleResultLose, BattleResultBase, _unitPuppet)
REGISTER ScreenTemplate<BattleResultLose>(ScreenName::BattleResultLose);

void BattleResultLose::SetupUI(SceneParametersPtr parameters) {
  SetupStatsButton(false, parameters);
  InvokeResultProc(*parameters, "loseProc");
  _unitPuppet->Open(ApiResult);
}
