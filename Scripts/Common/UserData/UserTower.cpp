/*
 * Allows only the next stage of an accessible road; left_stage_count matters only where the daily
 * limit applies.
 */
#include "Scripts/Common/UserData/UserTower.h"

bool UserTower::CanChallengeStage(int stageId) const {
  return CanAccess() && !(has_challenge_count_limit && left_stage_count < 1) && stageId <= max_floor_id &&
         stageId == next_floor_id;
}
