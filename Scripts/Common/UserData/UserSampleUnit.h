#pragma once
#include <cstdint>
#include <memory>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct Status;
struct StatusView;
struct UserUnit;

// An idol that an event lends, as the server describes it.
struct UserSampleUnit {
  int event_unit_id = 0, unit_id = 0;
  int camp_id = 0;  // the sample's camp, matched against accessory camps
  int rank = 0, level = 0, skin_id = 0, exclusive_equ_level = 0;
  int is_exclusive_equip = 0;  // non-zero when the costume is worn
  int potential_level = 0;
  int user_equipment_id_1 = 0;  // accessory in slot 1 (MstEquipment id; 0 = empty)
  int user_equipment_level_1 = 0;
  int user_equipment_camp_1 = 0;  // its camp (0 = none)
  int user_equipment_id_2 = 0, user_equipment_level_2 = 0, user_equipment_camp_2 = 0, user_equipment_id_3 = 0,
      user_equipment_level_3 = 0, user_equipment_camp_3 = 0, user_equipment_id_4 = 0,
      user_equipment_level_4 = 0, user_equipment_camp_4 = 0;
  int artifact_id = 0;  // charm (0 = none)
  int artifact_level = 0, interior_num = 0;
  FIELDS(event_unit_id, unit_id, camp_id, rank, level, skin_id, exclusive_equ_level, is_exclusive_equip,
         potential_level, user_equipment_id_1, user_equipment_level_1, user_equipment_camp_1,
         user_equipment_id_2, user_equipment_level_2, user_equipment_camp_2, user_equipment_id_3,
         user_equipment_level_3, user_equipment_camp_3, user_equipment_id_4, user_equipment_level_4,
         user_equipment_camp_4, artifact_id, artifact_level, interior_num)
  static constexpr auto KEY = &UserSampleUnit::event_unit_id;

  int interior_skill_level() const;
  std::shared_ptr<UserUnit> ToUserUnit() const;
  static Status GetTotalPower(const UserSampleUnit& sampleUnit);  // its total status
  static Status GetTotalPowerStatus(const UserSampleUnit& sampleUnit);
  static StatusView GetTotalPowerStatusView(const UserSampleUnit& sampleUnit);
  static Status GetTotalEquipStatus(const UserSampleUnit& sampleUnit);
  static Status GetStatusUpByDiary(int unitId);
};

// The player's use of a lent idol.
struct UserSampleUnitStatus {
  int64_t user_id = 0;
  int event_unit_id = 0, unit_id = 0;
  int64_t link_user_unit_id = 0;
  Engine::DateTime limit_time, create_time, update_time;
  FIELDS(user_id, event_unit_id, unit_id, link_user_unit_id, limit_time, create_time, update_time)
  static constexpr auto KEY = &UserSampleUnitStatus::event_unit_id;
};
