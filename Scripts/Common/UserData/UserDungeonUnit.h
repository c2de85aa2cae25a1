#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/Status.h"

struct MstDungeonSampleDungeonUnit;
struct MstUnit;
struct UserSampleUnit;
struct UserUnit;

// An idol that a dungeon lends.
struct UserDungeonHelperGroup {
  int64_t user_id = 0;
  int dungeon_id = 0;
  int x = 0;  // x coordinate of the helper's cell
  int y = 0;  // y coordinate of the helper's cell
  int position = 0, dungeon_unit_group_id = 0, unit_id = 0, unit_rank = 0, unit_level = 0;
  int equipment_1_id = 0;  // accessory in slot 1 (MstEquipment key; 0 = none)
  int equipment_2_id = 0;  // accessory in slot 2
  int equipment_3_id = 0;  // accessory in slot 3
  int equipment_4_id = 0;  // accessory in slot 4
  FIELDS(user_id, dungeon_id, x, y, position, dungeon_unit_group_id, unit_id, unit_rank, unit_level,
         equipment_1_id, equipment_2_id, equipment_3_id, equipment_4_id)

  // From the strength of the open run.
  int equipment_1_level = 0, equipment_2_level = 0, equipment_3_level = 0, equipment_4_level = 0,
      exclusive_equ_level = 0, is_exclusive_equip = 0;

  const ::MstUnit* MstUnit() const;
  Status ReferenceBaseStatus() const;
  Status TotalStatus() const;
  int64_t TotalPower() const { return TotalStatus().TotalPower(); }
  std::shared_ptr<::UserUnit> UserUnit() const;
  static Status GetTotalPower(const UserDungeonHelperGroup& unitStatus);  // with the costume

 private:
  mutable std::shared_ptr<::UserUnit> _userUnit;
};

// An idol of a dungeon's roster: own, lent by an event, preset or a helper. It always shows the present state
// of the idol behind it.
class UserDungeonUserUnit {
 public:
  int64_t user_id = 0;
  int dungeon_id = 0;
  int64_t friend_user_id = 0;
  int sample_unit_event_id = 0;
  int64_t dungeon_user_unit_id = 0, ref_user_unit_id = 0;
  int dungeon_unit_group_id = 0;
  int position = 0;  // in its group
  int hp = 0;        // of 10000
  int sp = 0;        // of 1000
  FIELDS(user_id, dungeon_id, friend_user_id, sample_unit_event_id, dungeon_user_unit_id, ref_user_unit_id,
         dungeon_unit_group_id, position, hp, sp)
  int sample_dungeon_unit_id = 0;  // the unit of a preset idol

  using Ref = std::shared_ptr<UserDungeonUserUnit>;
  UserDungeonUserUnit() = default;
  UserDungeonUserUnit(const UserDungeonUserUnit& other);
  UserDungeonUserUnit& operator=(const UserDungeonUserUnit&) = default;
  UserDungeonUserUnit(int64_t userId, int64_t userUnitId, int64_t friendId = 0, int sampleUnitEventId = 0);
  explicit UserDungeonUserUnit(const MstDungeonSampleDungeonUnit& preset);

  // 0 when the idol behind it is gone.
  int UnitId() const { return Source().unitId; }
  int UnitRank() const { return Source().rank; }
  int UnitLevel() const { return Source().level; }
  int UnitIsExclusiveEquip() const { return Source().isExclusiveEquip; }
  int UnitExclusiveEquipLevel() const { return Source().exclusiveEquipLevel; }
  int UnitInteriorSkillLevel() const { return Source().interiorSkillLevel; }
  int UnitPotentialLevel() const { return Source().potentialLevel; }
  std::shared_ptr<::UserUnit> UserUnit() const;

  bool IsDead() const { return hp < 1; }
  bool SameCampId(int camp_id) const;  // 0 stands for all
  std::shared_ptr<UserSampleUnit> GetUserSampleUnit() const;
  const MstDungeonSampleDungeonUnit* GetMstDungeonSampleDungeonUnit() const;
  // The roster of the unit list. A chronicle event may allow idols of one camp only.
  static std::vector<Ref> GetJointUserDungeonUserUnitList(bool isSampleDungeon, int campId = 0);

 private:
  struct Values {
    int unitId = 0, rank = 0, level = 0, isExclusiveEquip = 0, exclusiveEquipLevel = 0,
        interiorSkillLevel = 0, potentialLevel = 0;
  };
  Values Source() const;
  bool IsUserUnit() const { return ref_user_unit_id >= 1 && !friend_user_id && !sample_unit_event_id; }
  mutable std::shared_ptr<::UserUnit> _userUnit;
};
