#include "Scripts/Common/MasterData/MstJobBuff.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/UserData/Status.h"

Status MstJobBuffAll::GetStatus() const { return StatsOfRow(*this); }
Status MstJobBuff::GetStatus() const {
  Status status = StatsOfRow(*this);
  status.hp_rate = hp_percentage;
  status.atk_rate = atk_percentage;
  status.def_rate = def_percentage;
  return status;
}

MASTER_TABLE("MstJobBuff", MASTER_JOB_BUFF)
MASTER_TABLE("MstJobBuffAll", MASTER_JOB_BUFF_ALL)
MASTER_TABLE("MstJobBuffSkill", MASTER_JOB_BUFF_SKILL)
