#include "Scripts/Common/MasterData/MstJobBuff.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserJobBuff.h"

Status MstJobBuffAll::GetStatus() const { return StatsOfRow(*this); }
Status MstJobBuff::GetStatus() const {
  Status status = StatsOfRow(*this);
  status.hp_rate = hp_percentage;
  status.atk_rate = atk_percentage;
  status.def_rate = def_percentage;
  return status;
}
const MstJobBuff* MstJobBuff::Reached(int unitId) {
  auto& master = MasterData::Inst();
  auto* unit = master.MASTER_UNIT_LIST.Find(unitId);
  if (!unit || unit->job < 1 || unit->job > 5) return nullptr;
  const int level = UserData::Inst().USER_JOB_BUFF->GetLevel(AppConstData::Unit::Job(unit->job));
  return master.MASTER_JOB_BUFF.Find(&MstJobBuff::job, unit->job, &MstJobBuff::level, level);
}

MASTER_TABLE("MstJobBuff", MASTER_JOB_BUFF)
MASTER_TABLE("MstJobBuffAll", MASTER_JOB_BUFF_ALL)
MASTER_TABLE("MstJobBuffSkill", MASTER_JOB_BUFF_SKILL)
