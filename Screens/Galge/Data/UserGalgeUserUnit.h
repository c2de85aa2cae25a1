// An idol as a memorial story knows her: a copy of one of the player's, of a sample idol, or a helper. It
// always shows the present state of the idol behind it.
#pragma once
#include "Screens/Galge/Data/UserGalge.h"
#include "Scripts/Common/UserData/Status.h"

struct UserSampleUnit;
struct UserUnit;

class UserGalgeUserUnit {
 public:
  using List = std::vector<UserGalgeUserUnit>;
  int64_t user_id = 0;
  int galge_id = 0, galge_user_unit_id = 0, sample_unit_event_id = 0;
  int64_t ref_user_unit_id = 0;
  int galge_unit_group_id = 0, position = 0;
  FIELDS(user_id, galge_id, galge_user_unit_id, sample_unit_event_id, ref_user_unit_id, galge_unit_group_id,
         position)
  std::optional<::UserGalgeHelperGroup> UserGalgeHelperGroup;

  UserGalgeUserUnit() = default;
  UserGalgeUserUnit(int64_t userId, int64_t userUnitId) : user_id(userId), ref_user_unit_id(userUnitId) {}

  // 0 when there is nobody behind it.
  int UnitId() const { return Source().unitId; }
  int UnitRank() const { return Source().rank; }
  int UnitLevel() const { return Source().level; }
  int UnitIsExclusiveEquip() const { return Source().isExclusiveEquip; }
  int UnitExclusiveEquipLevel() const { return Source().exclusiveEquipLevel; }
  int UnitInteriorSkillLevel() const { return Source().interiorSkillLevel; }
  std::shared_ptr<::UserUnit> UserUnit() const;  // the same one at every call, brought up to date
  std::shared_ptr<UserSampleUnit> GetUserSampleUnit() const;
  bool SameCampId(int camp_id) const;  // 0 stands for all

  // Of a helper.
  Status TotalStatus() const;
  Status CalcEquipStatus() const;

  // The copies that one of these groups belongs to, each with its group.
  static List WithHelperGroups(List copies, const std::vector<::UserGalgeHelperGroup>& groups);
  static List GetGalgeUserUnitList(List list);  // those whom the story fields
  static List GetJointUserUnitList(List list);  // and a copy of every further idol of the player

 private:
  struct Values {
    int unitId = 0, rank = 0, level = 0, isExclusiveEquip = 0, exclusiveEquipLevel = 0,
        interiorSkillLevel = 0;
  };
  Values Source() const;
  bool IsCopyOf(const ::UserUnit& unit) const;
  mutable std::shared_ptr<::UserUnit> _userUnit;
};
