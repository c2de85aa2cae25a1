// The player's state in the memorial stories.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/GalgeConst.h"

struct MstCatalyst;

struct UserGalge {
  int64_t user_id = 0;
  int galge_id = 0, stamina = 0, progress = 0;
  GalgeConst::ReceivedStatus received_status{};
  int last_galge_user_unit_id = 0, last_galge_helper_unit_id = 0, start_level = 0;
  std::string maximum_strength_json;
  FIELDS(user_id, galge_id, stamina, progress, received_status, last_galge_user_unit_id,
         last_galge_helper_unit_id, start_level, maximum_strength_json)

  bool IsPlaying() const { return progress >= 0; }
};

// The position chosen at a step, and how far its event is.
struct UserGalgeProgress {
  int64_t user_id = 0;
  int galge_id = 0, progress = 0, pos_id = 0;
  GalgeConst::EventStatus status{};
  FIELDS(user_id, galge_id, progress, pos_id, status)
};

struct UserGalgeCatalyst {
  int64_t user_id = 0;
  int galge_id = 0, catalyst_id = 0, amount = 0, win_count = 0;
  FIELDS(user_id, galge_id, catalyst_id, amount, win_count)

  const ::MstCatalyst* MstCatalyst() const;
};

// The three catalysts that a position offers.
struct UserGalgeCatalystLotteryResult {
  int64_t user_id = 0;
  int galge_id = 0, pos_id = 0, catalyst_id_1 = 0, catalyst_id_2 = 0, catalyst_id_3 = 0;
  FIELDS(user_id, galge_id, pos_id, catalyst_id_1, catalyst_id_2, catalyst_id_3)
};

struct UserGalgeReward {
  int64_t user_id = 0;
  int galge_id = 0, reward_id = 0;
  FIELDS(user_id, galge_id, reward_id)
};

// The build of an idol whom the story lends.
struct UserGalgeHelperGroup {
  int64_t user_id = 0;
  int galge_id = 0, progress = 0, pos_id = 0;
  int galge_unit_group_id = 0;  // the galge_user_unit_id of her copy
  int unit_id = 0, unit_rank = 0, unit_level = 0;
  int equipment_1_id = 0, equipment_2_id = 0, equipment_3_id = 0, equipment_4_id = 0;
  int is_exclusive_equip = 0, exclusive_equ_level = 0, artifact_id = 0;
  FIELDS(user_id, galge_id, progress, pos_id, galge_unit_group_id, unit_id, unit_rank, unit_level,
         equipment_1_id, equipment_2_id, equipment_3_id, equipment_4_id, is_exclusive_equip,
         exclusive_equ_level, artifact_id)
};
