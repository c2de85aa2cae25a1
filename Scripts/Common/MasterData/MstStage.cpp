/*
 * Resolves the unit behind an enemy row and groups stage entries by mode, keeping list order
 * within each mode.
 */
#include "Scripts/Common/MasterData/MstStage.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

const ::MstUnit* MstEnemyGroup::MstUnit() const { return MasterData::Inst().MASTER_UNIT_LIST.Find(unit_id); }
MstStageIndex::Dict MstStageIndex::GetDict(const Table<MstStageIndex>& list) {
  Dict dict;
  for (auto& entry : list) dict[BattleConst::StageMode(entry.stage_mode)].push_back(entry);
  return dict;
}
