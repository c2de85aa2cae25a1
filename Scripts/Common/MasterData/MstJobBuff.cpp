#include "Scripts/Common/MasterData/MstJobBuff.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/UserData/Status.h"

Status MstJobBuffAll::GetStatus() const {
  Status status;
  status.hp = hp;
  status.atk = atk;
  status.def = def;
  return status;
}
Status MstJobBuff::GetStatus() const {
  Status status;
  status.hp = hp;
  status.atk = atk;
  status.def = def;
  status.hp_rate = hp_percentage;
  status.atk_rate = atk_percentage;
  status.def_rate = def_percentage;
  status.agi = agi;
  status.critical_rate = critical_rate;
  status.hit_rate = hit_rate;
  status.avoidance_rate = avoidance_rate;
  status.drain = drain;
  return status;
}

MASTER_TABLE("MstJobBuff", MASTER_JOB_BUFF)
MASTER_TABLE("MstJobBuffAll", MASTER_JOB_BUFF_ALL)
MASTER_TABLE("MstJobBuffSkill", MASTER_JOB_BUFF_SKILL)
