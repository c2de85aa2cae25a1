#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/AppConstData.h"

// The levels of the skill lessons.
struct UsrUserJobBuff {
  int64_t user_id = 0;
  int job_all_level = 0;
  int job_1_level = 0;        // level of job 1
  int job_2_level = 0;        // level of job 2
  int job_3_level = 0;        // level of job 3
  int job_4_level = 0;        // level of job 4
  int job_5_level = 0;        // level of job 5
  int is_open_directing = 0;  // 1 once the job-buff opening has been shown
  FIELDS(user_id, job_all_level, job_1_level, job_2_level, job_3_level, job_4_level, job_5_level,
         is_open_directing)

  int GetLevel(AppConstData::Unit::Job job) const;
};

// Powder that waits to be received from an idol.
struct JobBuffItem {
  int64_t user_unit_id = 0;
  int getItemNum = 0;  // powder waiting to be received from that idol
  FIELDS(user_unit_id, getItemNum)
};
