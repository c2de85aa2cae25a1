#include "Scripts/Common/UserData/UserJobBuff.h"

#include "Scripts/Common/UserData/UserTable.h"

int UsrUserJobBuff::GetLevel(AppConstData::Unit::Job job) const {
  const int levels[] = {job_all_level, job_1_level, job_2_level, job_3_level, job_4_level, job_5_level};
  return int(job) >= 0 && int(job) <= 5 ? levels[int(job)] : 0;
}

USER_RECORD("UserJobBuff", USER_JOB_BUFF)
USER_TABLE("UserJobBuffItem", USER_JOB_BUFF_ITEM)
