#include "Scripts/Common/UserData/UserGacha.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/UserData/UserTable.h"

// Steps of a round follow each other unless a step names its successor.
static const MstGachaStep* StepOf(int gachaId, int round, int step) {
  return MasterData::Inst().MASTER_GACHA_STEP.Find(&MstGachaStep::gacha_id, gachaId, &MstGachaStep::round,
                                                   round, &MstGachaStep::step, step);
}
int UserGachaStep::NextStepNum(int gachaId) const {
  auto* last = StepOf(gachaId, last_round, last_step);
  if (last && last->next_step > 0) return last->next_step;
  return StepOf(gachaId, last_round, last_step + 1) ? last_step + 1 : 1;
}
int UserGachaStep::NextRoundNum(int gachaId) const {
  auto* last = StepOf(gachaId, last_round, last_step);
  if (last && last->next_round > 0) return last->next_round;
  return last_round < 1 || !StepOf(gachaId, last_round, last_step + 1) ? last_round + 1 : last_round;
}

USER_TABLE("UserGachaBonus", USER_GACHA_BONUS)
USER_TABLE("UserGachaCamp", USER_GACHA_CAMP_LIST)
USER_TABLE("UserGachaChoice", USER_GACHA_CHOICE)
USER_TABLE("UserGachaFree", USER_GACHA_FREE)
USER_TABLE("UserSelectGacha", USER_SELECT_GACHA)
