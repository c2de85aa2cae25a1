#include "Scripts/Common/UserData/UserLabyrinthUnit.h"

#include <algorithm>

#include "Engine/Core/Errors.h"
#include "Engine/Data/Json.h"
#include "Engine/Data/Sort.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

const ::MstUnit* UserLabyrinthUnitGroup::MstUnit() const {
  return MasterData::Inst().MASTER_UNIT_LIST.Find(unit_id);
}
Status UserLabyrinthUnitGroup::ReferenceBaseStatus() const {
  return Status::GetBaseStatus(unit_id, unit_rank, unit_level, 0);
}
const std::optional<Status>& UserLabyrinthUnitGroup::JsonStatus() const {
  if (!std::exchange(_jsonRead, true) && !status_json.empty()) try {
      auto value = Engine::Json::Read(status_json);
      Engine::Fill(_jsonStatus.emplace(), value);
    } catch (const std::exception&) {  // the status is then computed
      _jsonStatus.reset();
    }
  return _jsonStatus;
}
Status UserLabyrinthUnitGroup::EquipStatus() const {
  auto* unit = MstUnit();
  Status sum;
  auto add = [&](int id, int level, int camp) {
    Status status = MstEquipment::GetStatus(id, level);
    sum += unit && camp == unit->camp_id ? status * 1.3f : status;
  };
  add(equipment_1_id, equipment_1_level, equipment_1_camp);
  add(equipment_2_id, equipment_2_level, equipment_2_camp);
  add(equipment_3_id, equipment_3_level, equipment_3_camp);
  add(equipment_4_id, equipment_4_level, equipment_4_camp);
  return sum;
}
Status UserLabyrinthUnitGroup::ExclusiveEquipStatus() const {
  return Status::GetExclusiveEquipStatus(ReferenceBaseStatus() + EquipStatus(),
                                         is_exclusive_equip == 1 && unit_rank > 8, unit_id,
                                         exclusive_equ_level);
}
Status UserLabyrinthUnitGroup::ArtifactStatus() const {
  return Status::GetArtifactStatus(ReferenceBaseStatus() + EquipStatus(), artifact_id);
}
Status UserLabyrinthUnitGroup::TotalStatus() const {
  if (auto& status = JsonStatus()) return *status;
  return ReferenceBaseStatus() + EquipStatus() + ExclusiveEquipStatus() + ArtifactStatus();
}
std::shared_ptr<::UserUnit> UserLabyrinthUnitGroup::UserUnit() const {
  if (!_userUnit) _userUnit = std::make_shared<::UserUnit>();
  auto& unit = *_userUnit;
  unit.unit_id = unit_id;
  unit.rank = unit_rank;
  unit.level = unit_level;
  unit.exclusive_equ_level = exclusive_equ_level;
  unit.is_exclusive_equip = is_exclusive_equip;
  unit.UserUnitRefType = int(AppConstData::Unit::UnitRefType::HELPER_LABYRINTH_UNIT);
  unit.labyrinth_helper_unit_id = unit_group_id;
  unit.TotalStatusOfContent = [status = TotalStatus()] { return status; };
  return _userUnit;
}

UserLabyrinthUserUnit::Roster& UserLabyrinthUserUnit::CurrentRoster() {
  static Roster roster;
  return roster;
}
REGISTER Engine::OnNewPlayer([] { UserLabyrinthUserUnit::CurrentRoster() = {}; });
UserLabyrinthUserUnit::UserLabyrinthUserUnit(const ::UserUnit& unit)
    : ref_user_unit_id(unit.user_unit_id), hp(FULL_HP) {
  TakeOwn(unit);
}
void UserLabyrinthUserUnit::Take(const ::UserUnit& unit) const {
  _unitId = unit.unit_id;
  _rank = unit.ReferenceRank();
  _level = unit.ReferenceLevel();
  _isExclusiveEquip = unit.is_exclusive_equip;
  _exclusiveEquipLevel = unit.exclusive_equ_level;
  _interiorSkillLevel = unit.interior_skill_level();
  _potentialLevel = unit.potential_level();
}
void UserLabyrinthUserUnit::TakeOwn(const ::UserUnit& unit) const {
  Take(unit);
  create_time = unit.create_time;
  update_time = unit.update_time;
}
void UserLabyrinthUserUnit::Init() const {
  if (IsUserUnit()) {
    if (auto unit = UserData::Inst().GetUserUnitById(ref_user_unit_id)) TakeOwn(*unit);
  } else if (sample_unit_event_id) {
    if (auto sample = GetUserSampleUnit()) Take(*sample->ToUserUnit());
  } else {
    _group = CurrentRoster().UnitGroups.Find(&UserLabyrinthUnitGroup::unit_group_id, laby_unit_group_id,
                                             &UserLabyrinthUnitGroup::position, position);
    if (!_group) return;
    _unitId = _group->unit_id;
    _rank = _group->unit_rank;
    _level = _group->unit_level;
    _isExclusiveEquip = _group->is_exclusive_equip;
    _exclusiveEquipLevel = _group->exclusive_equ_level;
    _interiorSkillLevel = _potentialLevel = 0;
  }
}
std::shared_ptr<UserLabyrinthUnitGroup> UserLabyrinthUserUnit::LabyrinthUnitGroup() const {
  if (!_group) Init();
  return _group;
}
std::shared_ptr<UserSampleUnit> UserLabyrinthUserUnit::GetUserSampleUnit() const {
  return UserData::Inst().USER_SAMPLE_UNIT_LIST.Find(sample_unit_event_id);
}
std::shared_ptr<::UserUnit> UserLabyrinthUserUnit::UserUnit() const {
  if (!_userUnit) _userUnit = std::make_shared<::UserUnit>();
  auto& unit = *_userUnit;
  unit.user_unit_id = ref_user_unit_id;
  unit.unit_id = UnitId();
  unit.level = UnitLevel();
  unit.rank = UnitRank();
  unit.is_exclusive_equip = UnitIsExclusiveEquip();
  unit.exclusive_equ_level = UnitExclusiveEquipLevel();
  unit.event_unit_id = sample_unit_event_id;
  unit.labyrinth_helper_unit_id = laby_unit_group_id;
  unit.interior_skill_level_ = UnitInteriorSkillLevel();
  unit.potential_level_ = UnitPotentialLevel();
  using enum AppConstData::Unit::UnitRefType;
  if (ref_user_unit_id >= 1)
    unit.UserUnitRefType = int(SELF);
  else if (sample_unit_event_id >= 1)
    unit.UserUnitRefType = int(SAMPLE_UNIT);
  else if (laby_unit_group_id > 0) {
    unit.UserUnitRefType = int(HELPER_LABYRINTH_UNIT);
    unit.ContentAdditiveData = LabyrinthUnitGroup();
    unit.TotalStatusOfContent = [group = LabyrinthUnitGroup()] {
      return group ? group->TotalStatus() : Status::Empty;
    };
  }
  return _userUnit;
}

std::vector<UserLabyrinthUserUnit::Ref> UserLabyrinthUserUnit::GetRecordUnitList() {
  auto units = CurrentRoster().UserUnits.Records();
  std::erase_if(units, [](auto& unit) { return unit->UnitId() <= 0; });
  return units;
}
std::vector<UserLabyrinthUserUnit::Ref> UserLabyrinthUserUnit::GetNoRecordUnitList() {
  Engine::Map<int64_t, bool> recorded;
  for (auto& entry : GetRecordUnitList())
    if (entry->IsUserUnit()) recorded[entry->ref_user_unit_id] = true;
  std::vector<Ref> others;
  for (auto& unit : UserData::Inst().USER_UNIT_LIST)
    if (!recorded.Contains(unit->user_unit_id))
      others.push_back(std::make_shared<UserLabyrinthUserUnit>(*unit));
  return others;
}
std::vector<UserLabyrinthUserUnit::Ref> UserLabyrinthUserUnit::GetJointUserLabyrinthUserUnitList() {
  auto all = GetRecordUnitList(), others = GetNoRecordUnitList();
  all.insert(all.end(), others.begin(), others.end());
  return all;
}
std::vector<UserLabyrinthUserUnit::Ref> UserLabyrinthUserUnit::GetAliveLabyrinthUserUnitList() {
  auto units = GetJointUserLabyrinthUserUnitList();
  std::erase_if(units, [](auto& unit) { return unit->hp <= 0; });
  return units;
}
std::vector<UserLabyrinthUserUnit::Ref> UserLabyrinthUserUnit::GetDeadLabyrinthUserUnitList() {
  auto units = GetJointUserLabyrinthUserUnitList();
  std::erase_if(units, [](auto& unit) { return unit->hp >= 1; });
  return units;
}

// Those in level sync, those that give its level, those that follow one of them, and the hired ones: the best
// of each idol.
std::vector<UserLabyrinthUserUnit::Ref> UserLabyrinthUserUnit::GetHealingTargetUnit() {
  auto& user = UserData::Inst();
  auto roster = GetJointUserLabyrinthUserUnitList();
  Engine::Map<int64_t, Ref> own;
  for (auto& entry : roster)
    if (entry->IsUserUnit()) own.TryAdd(entry->ref_user_unit_id, entry);
  std::vector<Ref> candidates;
  Engine::Map<int64_t, bool> chosen;
  auto choose = [&](int64_t userUnitId) {
    if (auto* entry = own.Find(userUnitId)) candidates.push_back(*entry), chosen[userUnitId] = true;
  };
  for (auto& slot : user.USER_UNIT_LEVEL_SYNC_LIST) choose(slot->user_unit_id);
  for (int64_t id : user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST) choose(id);
  for (auto& [id, entry] : own)
    if (auto link = user.USER_UNIT_GROWTH_SYNC_LIST.Find(id);
        link && chosen.Contains(link->link_user_unit_id) && entry->UserUnit()->IsGrowthSyncBase())
      choose(id);
  for (auto& entry : roster)
    if (entry->IsLabyrinthUnit()) candidates.push_back(entry);
  Engine::SortBy(
      candidates, [](auto& e) { return e->UnitId(); },
      Engine::Descending{[](auto& e) { return e->UnitLevel(); }},
      Engine::Descending{[](auto& e) { return e->UnitRank(); }},
      [](auto& e) { return e->create_time.ticks; });
  candidates.erase(std::unique(candidates.begin(), candidates.end(),
                               [](auto& a, auto& b) { return a->UnitId() == b->UnitId(); }),
                   candidates.end());
  return candidates;
}
bool UserLabyrinthUserUnit::IsLabyrinthUserUnit(int64_t labyUserUnitId, int sampleUnitEventId) {
  return CurrentRoster().UserUnits.Find(&UserLabyrinthUserUnit::laby_user_unit_id, labyUserUnitId,
                                        &UserLabyrinthUserUnit::sample_unit_event_id,
                                        sampleUnitEventId) != nullptr;
}
