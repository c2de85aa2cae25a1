#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/Status.h"

struct MstUnit;
struct UserSampleUnit;
struct UserUnit;

// An idol of the labyrinth itself, as the server describes it.
struct UserLabyrinthUnitGroup {
  int64_t user_id = 0;
  int unit_group_id = 0;  // the group (enemy party, rental offer or support entry)
  int position = 0, unit_id = 0, unit_rank = 0, unit_level = 0;
  int equipment_1_id = 0;  // accessory in slot 1 (MstEquipment key; 0 = none)
  int equipment_1_level = 0;
  int equipment_1_camp = 0;  // its label camp (compared with the idol's camp)
  int equipment_2_id = 0, equipment_2_level = 0, equipment_2_camp = 0;
  int equipment_3_id = 0, equipment_3_level = 0, equipment_3_camp = 0;  // slot 3
  int equipment_4_id = 0, equipment_4_level = 0, equipment_4_camp = 0;  // slot 4
  int is_exclusive_equip = 0;                                           // 1 when the idol wears its costume
  int exclusive_equ_level = 0;
  int artifact_id = 0;  // charm id, 0 = none
  int artifact_level = 0;
  std::string status_json;  // server-computed total stat block as JSON text, or empty
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, unit_group_id, position, unit_id, unit_rank, unit_level, equipment_1_id, equipment_1_level,
         equipment_1_camp, equipment_2_id, equipment_2_level, equipment_2_camp, equipment_3_id,
         equipment_3_level, equipment_3_camp, equipment_4_id, equipment_4_level, equipment_4_camp,
         is_exclusive_equip, exclusive_equ_level, artifact_id, artifact_level, status_json, create_time,
         update_time)

  const ::MstUnit* MstUnit() const;
  Status ReferenceBaseStatus() const;
  const std::optional<Status>& JsonStatus() const;  // read from status_json once; none when it has no status
  Status TotalStatus() const;
  std::shared_ptr<::UserUnit> UserUnit() const;

 private:
  Status EquipStatus() const;
  Status ExclusiveEquipStatus() const;
  Status ArtifactStatus() const;
  mutable bool _jsonRead = false;
  mutable std::optional<Status> _jsonStatus;
  mutable std::shared_ptr<::UserUnit> _userUnit;
};

// An idol on its way through the labyrinth: own, lent by a friend or an event, or hired. Its unit, rank and
// level are found once and then kept; they are -1 for an idol that is gone.
class UserLabyrinthUserUnit {
 public:
  int64_t friend_user_id = 0;
  int sample_unit_event_id = 0;
  int64_t laby_user_unit_id = 0, ref_user_unit_id = 0;
  int laby_unit_group_id = 0;
  int position = 0;                                   // in its group
  int hp = 0;                                         // of 10000
  int sp = 0;                                         // of 1000
  mutable Engine::DateTime create_time, update_time;  // of an own idol: hers
  FIELDS(friend_user_id, sample_unit_event_id, laby_user_unit_id, ref_user_unit_id, laby_unit_group_id,
         position, hp, sp, create_time, update_time)

  static constexpr int MINUS_ONE = -1, FULL_HP = 10000;
  using Ref = std::shared_ptr<UserLabyrinthUserUnit>;
  // What the labyrinth's replies bring; its requests keep it up to date.
  struct Roster {
    RecordList<UserLabyrinthUnitGroup> UnitGroups;
    RecordList<UserLabyrinthUserUnit> UserUnits;
  };
  static Roster& CurrentRoster();

  UserLabyrinthUserUnit() = default;
  explicit UserLabyrinthUserUnit(const ::UserUnit& unit);  // an own idol that has not fought yet

  bool IsUserUnit() const { return ref_user_unit_id >= 1 && !friend_user_id && !sample_unit_event_id; }
  bool IsFriendUnit() const { return friend_user_id != 0; }
  bool IsSampleUnit() const { return sample_unit_event_id != 0; }
  bool IsLabyrinthUnit() const { return ref_user_unit_id < 1 && !friend_user_id && !sample_unit_event_id; }

  void Init() const;
  int UnitId() const { return Found(_unitId); }
  int UnitRank() const { return Found(_rank); }
  int UnitLevel() const { return Found(_level); }
  int UnitIsExclusiveEquip() const { return Found(_isExclusiveEquip); }
  int UnitExclusiveEquipLevel() const { return Found(_exclusiveEquipLevel); }
  int UnitInteriorSkillLevel() const { return Found(_interiorSkillLevel); }
  int UnitPotentialLevel() const { return Found(_potentialLevel); }
  std::shared_ptr<UserLabyrinthUnitGroup> LabyrinthUnitGroup() const;
  std::shared_ptr<::UserUnit> UserUnit() const;
  std::shared_ptr<UserSampleUnit> GetUserSampleUnit() const;

  // The recorded idols, then the player's others; and parts of that list.
  static std::vector<Ref> GetRecordUnitList();
  static std::vector<Ref> GetNoRecordUnitList();
  static std::vector<Ref> GetJointUserLabyrinthUserUnitList();
  static std::vector<Ref> GetAliveLabyrinthUserUnitList();
  static std::vector<Ref> GetDeadLabyrinthUserUnitList();
  static std::vector<Ref> GetHealingTargetUnit();
  static bool IsLabyrinthUserUnit(int64_t labyUserUnitId, int sampleUnitEventId);

 private:
  int Found(int& value) const {
    if (value == MINUS_ONE) Init();
    return value;
  }
  void Take(const ::UserUnit& unit) const;
  void TakeOwn(const ::UserUnit& unit) const;
  mutable int _unitId = MINUS_ONE, _rank = MINUS_ONE, _level = MINUS_ONE, _isExclusiveEquip = MINUS_ONE,
              _exclusiveEquipLevel = MINUS_ONE, _interiorSkillLevel = MINUS_ONE, _potentialLevel = MINUS_ONE;
  mutable std::shared_ptr<UserLabyrinthUnitGroup> _group;
  mutable std::shared_ptr<::UserUnit> _userUnit;
};
