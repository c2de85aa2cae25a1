#include "Scripts/Common/UserData/UserDungeonUnit.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstDungeon.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserTable.h"
#include "Scripts/Common/UserData/UserUnit.h"

const ::MstUnit* UserDungeonHelperGroup::MstUnit() const {
  return MasterData::Inst().MASTER_UNIT_LIST.Find(unit_id);
}
Status UserDungeonHelperGroup::ReferenceBaseStatus() const {
  return Status::GetBaseStatus(unit_id, unit_rank, unit_level, 0);
}
static Status Accessories(const UserDungeonHelperGroup& helper) {
  Status sum;
  sum += MstEquipment::GetStatus(helper.equipment_1_id, helper.equipment_1_level);
  sum += MstEquipment::GetStatus(helper.equipment_2_id, helper.equipment_2_level);
  sum += MstEquipment::GetStatus(helper.equipment_3_id, helper.equipment_3_level);
  sum += MstEquipment::GetStatus(helper.equipment_4_id, helper.equipment_4_level);
  return sum;
}
Status UserDungeonHelperGroup::TotalStatus() const { return ReferenceBaseStatus() + Accessories(*this); }
Status UserDungeonHelperGroup::GetTotalPower(const UserDungeonHelperGroup& helper) {
  Status total = helper.TotalStatus(), geared = total;
  if (!helper.is_exclusive_equip) return total;
  Status costume = MstExclusiveEquipmentStatus::GetStatus(helper.unit_id, helper.exclusive_equ_level);
  total += costume;
  total.AddRatesOf(geared, costume.hp_rate, costume.atk_rate, costume.def_rate);
  return total;
}
// The status is that of this very helper, not of the first one of her group.
std::shared_ptr<::UserUnit> UserDungeonHelperGroup::UserUnit() const {
  if (!_userUnit) _userUnit = std::make_shared<::UserUnit>();
  auto& unit = *_userUnit;
  unit.user_unit_id = user_id;
  unit.unit_id = unit_id;
  unit.rank = unit_rank;
  unit.level = unit_level;
  unit.UserUnitRefType = int(AppConstData::Unit::UnitRefType::HELPER_DUNGEON_UNIT);
  unit.dungeon_helper_unit_id = dungeon_unit_group_id;
  unit.TotalStatusOfContent = [status = TotalStatus()] { return status; };
  return _userUnit;
}

UserDungeonUserUnit::UserDungeonUserUnit(const UserDungeonUserUnit& other) {
  *this = other, _userUnit = nullptr;
}
UserDungeonUserUnit::UserDungeonUserUnit(int64_t userId, int64_t userUnitId, int64_t friendId,
                                         int sampleUnitEventId)
    : user_id(userId),
      friend_user_id(friendId),
      sample_unit_event_id(sampleUnitEventId),
      ref_user_unit_id(userUnitId),
      hp(10000) {}
UserDungeonUserUnit::UserDungeonUserUnit(const MstDungeonSampleDungeonUnit& preset)
    : hp(10000), sample_dungeon_unit_id(preset.unit_id) {}

std::shared_ptr<UserSampleUnit> UserDungeonUserUnit::GetUserSampleUnit() const {
  return UserData::Inst().USER_SAMPLE_UNIT_LIST.Find(sample_unit_event_id);
}
const MstDungeonSampleDungeonUnit* UserDungeonUserUnit::GetMstDungeonSampleDungeonUnit() const {
  return MasterData::Inst().MASTER_DUNGEON_SAMPLE_DUNGEON_UNIT_LIST_BY_ENEMY_ID.Find(
      &MstDungeonSampleDungeonUnit::unit_id, sample_dungeon_unit_id);
}
static std::shared_ptr<UserDungeonHelperGroup> HelperOf(const UserDungeonUserUnit& entry) {
  return UserData::Inst().USER_DUNGEON_HELPER_UNIT_LIST.Find(
      &UserDungeonHelperGroup::dungeon_unit_group_id, entry.dungeon_unit_group_id,
      &UserDungeonHelperGroup::position, entry.position);
}
UserDungeonUserUnit::Values UserDungeonUserUnit::Source() const {
  if (IsUserUnit()) {
    if (auto u = UserData::Inst().GetUserUnitById(ref_user_unit_id))
      return {u->unit_id,
              u->ReferenceRank(),
              u->ReferenceLevel(),
              u->is_exclusive_equip,
              u->exclusive_equ_level,
              u->interior_skill_level(),
              u->potential_level()};
  } else if (sample_unit_event_id) {
    if (auto s = GetUserSampleUnit())
      return {s->unit_id,
              s->rank,
              s->level,
              s->is_exclusive_equip,
              s->exclusive_equ_level,
              s->interior_skill_level(),
              s->potential_level};
  } else if (sample_dungeon_unit_id) {
    if (auto* p = GetMstDungeonSampleDungeonUnit())
      return {p->unit_id,      p->rank, p->level, p->is_exclusive_equip, p->exclusive_equ_level,
              p->interior_num, 0};
  } else if (auto h = HelperOf(*this))
    return {h->unit_id, h->unit_rank, h->unit_level, h->is_exclusive_equip, h->exclusive_equ_level, 0, 0};
  return {};
}
std::shared_ptr<::UserUnit> UserDungeonUserUnit::UserUnit() const {
  if (!_userUnit) _userUnit = std::make_shared<::UserUnit>();
  auto& unit = *_userUnit;
  auto source = Source();
  unit.user_unit_id = ref_user_unit_id;
  unit.unit_id = source.unitId;
  unit.level = source.level;
  unit.rank = source.rank;
  unit.is_exclusive_equip = source.isExclusiveEquip;
  unit.exclusive_equ_level = source.exclusiveEquipLevel;
  unit.event_unit_id = sample_unit_event_id;
  unit.dungeon_helper_unit_id = dungeon_unit_group_id;
  unit.interior_skill_level_ = source.interiorSkillLevel;
  unit.potential_level_ = source.potentialLevel;
  using enum AppConstData::Unit::UnitRefType;
  if (ref_user_unit_id >= 1)
    unit.UserUnitRefType = int(SELF);
  else if (sample_unit_event_id >= 1)
    unit.UserUnitRefType = int(SAMPLE_UNIT);
  else if (dungeon_unit_group_id > 0) {
    unit.UserUnitRefType = int(HELPER_DUNGEON_UNIT);
    unit.TotalStatusOfContent = [helper = HelperOf(*this)] {
      return helper ? helper->TotalStatus() : Status::Empty;
    };
  }
  return _userUnit;
}
bool UserDungeonUserUnit::SameCampId(int camp_id) const {
  if (!camp_id) return true;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(UnitId());
  return unit && unit->camp_id == camp_id;
}

std::vector<UserDungeonUserUnit::Ref> UserDungeonUserUnit::GetJointUserDungeonUserUnitList(
    bool isSampleDungeon, int campId) {
  std::vector<Ref> roster;
  if (isSampleDungeon) {
    for (auto& preset : MasterData::Inst().MASTER_DUNGEON_SAMPLE_DUNGEON_UNIT_LIST_BY_ENEMY_ID)
      roster.push_back(std::make_shared<UserDungeonUserUnit>(preset));
    return roster;
  }
  auto& user = UserData::Inst();
  auto now = ServerTimeKeeper::Inst().Now();
  auto isLent = [&](int eventUnitId) {
    auto status = user.USER_SAMPLE_UNIT_STATUS_LIST.Find(eventUnitId);
    return status && status->limit_time > now && user.USER_SAMPLE_UNIT_LIST.Contains(eventUnitId);
  };
  Engine::Map<int64_t, bool> own, lent;
  for (auto& entry : user.USER_DUNGEON_USER_UNIT_LIST) {
    if (entry->sample_unit_event_id && !isLent(entry->sample_unit_event_id)) continue;
    roster.push_back(std::make_shared<UserDungeonUserUnit>(*entry));
    if (entry->IsUserUnit()) own[entry->ref_user_unit_id] = true;
    if (entry->sample_unit_event_id) lent[entry->sample_unit_event_id] = true;
  }
  for (auto& status : user.USER_SAMPLE_UNIT_STATUS_LIST)
    if (status->limit_time > now && !lent.Contains(status->event_unit_id))
      roster.push_back(std::make_shared<UserDungeonUserUnit>(0, 0, 0, int(status->event_unit_id)));
  for (auto& unit : user.USER_UNIT_LIST)
    if (unit->user_id && !own.Contains(unit->user_unit_id))
      roster.push_back(std::make_shared<UserDungeonUserUnit>(unit->user_id, unit->user_unit_id));
  std::erase_if(roster, [&](auto& entry) { return !entry->SameCampId(campId); });
  return roster;
}

USER_TABLE("UserDungeonUserUnit", USER_DUNGEON_USER_UNIT_LIST)
