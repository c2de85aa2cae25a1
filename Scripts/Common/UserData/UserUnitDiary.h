#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Written.h"

struct MstUnitDiaryUnit;

// A place on a poster: the idol registered in it, or opened without one.
struct UserUnitDiary {
  int64_t user_id = 0;
  int diary_unit_id = 0;
  int64_t target_id = 0;  // player whose unit is registered in the slot
  int64_t user_unit_id = 0;
  int unit_open = 0;  // 1: the slot is opened without a unit
  int share_count = 0;
  FIELDS(user_id, diary_unit_id, target_id, user_unit_id, unit_open, share_count)
  static constexpr auto KEY = &UserUnitDiary::diary_unit_id;
};

// An idol that is or can be registered on a poster, with its owner.
struct UserUnitDiaryEntryUnit {
  int64_t user_id = 0;
  Engine::Written user_name;
  int64_t user_unit_id = 0;
  int unit_id = 0, character_id = 0, level = 0, rank = 0;
  FIELDS(user_id, user_name, user_unit_id, unit_id, character_id, level, rank)
};

struct UserUnitDiarySupport {
  int64_t user_id = 0, support_1_user_unit_id = 0, support_2_user_unit_id = 0, support_3_user_unit_id = 0,
          support_4_user_unit_id = 0, support_5_user_unit_id = 0, support_6_user_unit_id = 0;
  FIELDS(user_id, support_1_user_unit_id, support_2_user_unit_id, support_3_user_unit_id,
         support_4_user_unit_id, support_5_user_unit_id, support_6_user_unit_id)

  bool IsNotSetUpUnitSupport() const {  // one of the places is empty
    return !support_1_user_unit_id || !support_2_user_unit_id || !support_3_user_unit_id ||
           !support_4_user_unit_id || !support_5_user_unit_id || !support_6_user_unit_id;
  }
};

struct UserUnitDiaryEntryUnitExtensions {
  // Whether one of the candidates would fill the slot of a poster, or beat the idol that is in it (`target`).
  static bool IsBadgeActive(const std::vector<std::shared_ptr<UserUnitDiaryEntryUnit>>& list,
                            const MstUnitDiaryUnit& unit, const UserUnitDiaryEntryUnit* target);
};
