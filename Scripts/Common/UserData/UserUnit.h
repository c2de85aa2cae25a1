#pragma once
#include <cstdint>
#include <functional>
#include <memory>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/Status.h"

struct MstCharacter;
struct MstUnit;
struct UserUnitEquipment;

// An owned idol, or one that a mode lends, shown as if it were owned.
struct UserUnit {
  int64_t user_id = 0, user_unit_id = 0;
  int unit_id = 0, rank = 0, level = 0, exclusive_equ_level = 0;
  int is_exclusive_equip = 0;  // 1 when the exclusive equipment is worn
  int potential_level_ = 0;    // its own
  int is_skill_check = 0;
  Engine::DateTime create_time, update_time;
  int ref_rank = 0;   // rank that stat math uses instead of rank when at least 1 (set by the server)
  int ref_level = 0;  // level that stat math uses instead of level when at least 1
  mutable int interior_skill_level_ = -1;  // -1: not computed yet
  FIELDS(user_id, user_unit_id, unit_id, rank, level, exclusive_equ_level, is_exclusive_equip,
         potential_level_, is_skill_check, create_time, update_time, ref_rank, ref_level,
         interior_skill_level_)
  static constexpr auto KEY = &UserUnit::user_unit_id;

  // What the modes add when they show an idol of their own.
  int UserUnitRefType = int(AppConstData::Unit::UnitRefType::SELF);
  std::shared_ptr<const void> ContentAdditiveData;  // keeps what TotalStatusOfContent reads
  std::function<Status()> TotalStatusOfContent;     // the idol's status in that mode
  int64_t event_unit_id = 0;
  int event_temporary_unit_id = 0, dungeon_helper_unit_id = 0, galge_helper_unit_id = 0;
  int64_t labyrinth_helper_unit_id = 0;

  int ReferenceRank() const { return ref_rank >= 1 ? ref_rank : rank; }
  int ReferenceLevel() const { return ref_level >= 1 ? ref_level : level; }
  const ::MstUnit* MstUnit() const;  // never none: another idol stands in until the row is there
  const ::MstCharacter* MstCharacter() const;
  AppConstData::Unit::Camp CampId() const;
  AppConstData::Unit::Type TypeId() const;
  AppConstData::Unit::Job JobId() const;
  AppConstData::Unit::Role MainRoleId() const;
  int Grade() const;
  int64_t UserUnitRefId() const;  // the id under which its kind of reference knows the idol
  bool IsSample() const;

  int potential_level() const;       // that of the partner for an idol in growth sync
  int interior_skill_level() const;  // computed once, unless it was set
  void InitInteriorSkillLevel() const;
  int GetMaxRank() const;
  bool IsMaxRank() const { return rank >= GetMaxRank(); }
  bool IsInLevelSync() const;
  bool IsGrowthSyncBase() const { return GetGrowthSyncUserUnit() != nullptr; }
  std::shared_ptr<UserUnit> GetGrowthSyncUserUnit() const;
  std::shared_ptr<UserUnitEquipment> GetUserUnitEquipByPositionIndex(int positionIndex) const;
  Status GetTotalStatusByRefType() const;
  std::shared_ptr<UserUnit> GetUnitLv1Data() const;
  std::shared_ptr<UserUnit> DeepCopy() const { return std::make_shared<UserUnit>(*this); }
};

// One row per unit id that the player has ever owned.
struct UserUnitStatus {
  int64_t user_id = 0;
  int unit_id = 0, max_rank = 0, unit_get_item_rank = 0;
  FIELDS(user_id, unit_id, max_rank, unit_get_item_rank)
  static constexpr auto KEY = &UserUnitStatus::unit_id;
};
