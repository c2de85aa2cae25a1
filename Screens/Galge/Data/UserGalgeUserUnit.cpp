/*
 * Makes a story's copy of an idol usable as an ordinary UserUnit. A copy stands for the player's
 * own unit, a sample unit or a helper lent by the story, and its ids decide which. Source reads
 * the values from there, UserUnit writes them into a unit, and a helper's status is calculated
 * from its group. The list functions at the end attach those groups and add the units that have no
 * copy yet.
 */
#include "Screens/Galge/Data/UserGalgeUserUnit.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"

using AppConstData::Unit::UnitRefType;

static Status EquipStatusOf(const UserGalgeHelperGroup& helper) {
  Status sum;
  for (int id : {helper.equipment_1_id, helper.equipment_2_id, helper.equipment_3_id, helper.equipment_4_id})
    if (MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(id)) sum += MstEquipment::GetStatus(id, 0);
  return sum;
}
// Her charm counts only when the player owns one, and at the player's level of it.
static Status TotalStatusOf(const UserGalgeHelperGroup& helper) {
  // Summed up first, because the bonuses of the exclusive equipment and the artifact are both
  // reckoned from this status, and neither from the other.
  const Status geared =
      Status::GetBaseStatus(helper.unit_id, helper.unit_rank, helper.unit_level, 0) + EquipStatusOf(helper);
  return geared +
         Status::GetExclusiveEquipStatus(geared, helper.is_exclusive_equip == 1, helper.unit_id,
                                         helper.exclusive_equ_level) +
         Status::GetArtifactStatus(geared, helper.artifact_id);
}
// Only a helper has a status here; a copy without a group gives the empty one.
Status UserGalgeUserUnit::TotalStatus() const {
  return UserGalgeHelperGroup ? TotalStatusOf(*UserGalgeHelperGroup) : Status::Empty;
}
Status UserGalgeUserUnit::CalcEquipStatus() const {
  return UserGalgeHelperGroup ? EquipStatusOf(*UserGalgeHelperGroup) : Status::Empty;
}

std::shared_ptr<UserSampleUnit> UserGalgeUserUnit::GetUserSampleUnit() const {
  return UserData::Inst().USER_SAMPLE_UNIT_LIST.Find(sample_unit_event_id);
}
UserGalgeUserUnit::Values UserGalgeUserUnit::Source() const {
  // A unit that cannot be found gives default values.
  auto valuesOf = [](const auto& unit) -> Values {
    if (!unit) return {};
    return {unit->unit_id,
            unit->rank,
            unit->level,
            unit->is_exclusive_equip,
            unit->exclusive_equ_level,
            unit->interior_skill_level()};
  };
  // The first positive id decides, in the order own, sample, helper. A copy with own id 12 and
  // sample id 3 reads unit 12, and does not turn to the sample if 12 is not found.
  if (ref_user_unit_id > 0) return valuesOf(UserData::Inst().GetUserUnitById(ref_user_unit_id));
  if (sample_unit_event_id > 0) return valuesOf(GetUserSampleUnit());
  // The group knows no interior skill level, so that value is left at its default.
  if (auto& helper = UserGalgeHelperGroup; helper && galge_user_unit_id > 0)
    return {helper->unit_id, helper->unit_rank, helper->unit_level, helper->is_exclusive_equip,
            helper->exclusive_equ_level};
  return {};
}
std::shared_ptr<UserUnit> UserGalgeUserUnit::UserUnit() const {
  // Made once and refilled at every call, so callers share one object, and a change they make to a
  // field set below is overwritten by the next call.
  if (!_userUnit) _userUnit = std::make_shared<::UserUnit>();
  auto& unit = *_userUnit;
  const Values source = Source();
  unit.user_unit_id = ref_user_unit_id;
  unit.event_unit_id = sample_unit_event_id;
  unit.galge_helper_unit_id = UserGalgeHelperGroup ? galge_user_unit_id : 0;
  unit.unit_id = source.unitId;
  unit.rank = source.rank;
  unit.level = source.level;
  unit.is_exclusive_equip = source.isExclusiveEquip;
  unit.exclusive_equ_level = source.exclusiveEquipLevel;
  // Follows the order of Source, but a positive galge_user_unit_id is enough for the helper type
  // here, even without a group.
  unit.UserUnitRefType = int(ref_user_unit_id > 0       ? UnitRefType::SELF
                             : sample_unit_event_id > 0 ? UnitRefType::SAMPLE_UNIT
                             : galge_user_unit_id > 0   ? UnitRefType::HELPER_GALGE_UNIT
                                                        : UnitRefType::NONE);
  // The group is copied into the function, so the unit can work out its status without this copy.
  if (UserGalgeHelperGroup) unit.TotalStatusOfContent = std::bind_front(TotalStatusOf, *UserGalgeHelperGroup);
  return _userUnit;
}
bool UserGalgeUserUnit::SameCampId(int camp_id) const {
  // A camp of 0 stands for no restriction. For any other, a unit that the master table lacks does
  // not match.
  if (!camp_id) return true;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(UnitId());
  return unit && unit->camp_id == camp_id;
}

// ---------------------------------------------------------------- lists
UserGalgeUserUnit::List UserGalgeUserUnit::WithHelperGroups(
    List copies, const std::vector<::UserGalgeHelperGroup>& groups) {
  List helpers;
  // Copies with no valid id go first, then those without a group: of copies 0, 5 and 8 with a
  // group for 5 alone, only 5 comes back.
  for (auto& copy : GetGalgeUserUnitList(std::move(copies))) {
    auto group =
        std::ranges::find(groups, copy.galge_user_unit_id, &::UserGalgeHelperGroup::galge_unit_group_id);
    if (group != groups.end()) helpers.emplace_back(copy).UserGalgeHelperGroup = *group;
  }
  return helpers;
}
UserGalgeUserUnit::List UserGalgeUserUnit::GetGalgeUserUnitList(List list) {
  std::erase_if(list, [](auto& copy) { return copy.galge_user_unit_id < 1; });
  return list;
}
bool UserGalgeUserUnit::IsCopyOf(const ::UserUnit& unit) const {
  // Types up to SELF are compared by the player's unit id, a sample by its event id; a unit of any
  // other type matches no copy.
  if (unit.UserUnitRefType <= int(UnitRefType::SELF)) return ref_user_unit_id == unit.user_unit_id;
  return unit.UserUnitRefType == int(UnitRefType::SAMPLE_UNIT) && sample_unit_event_id == unit.event_unit_id;
}
UserGalgeUserUnit::List UserGalgeUserUnit::GetJointUserUnitList(List list) {
  // Existing copies stay in front, and each own or sample unit that none of them stands for is
  // appended. The event id is set as well, since IsCopyOf recognises a sample by it.
  for (auto& unit : UserData::Inst().GetUserUnitContainSampleList())
    if (std::ranges::none_of(list, [&](auto& copy) { return copy.IsCopyOf(*unit); }))
      list.emplace_back(unit->user_id, unit->user_unit_id).sample_unit_event_id = int(unit->event_unit_id);
  return list;
}
