/*
 * Answers questions about an idol from its master row, its links to other idols and the mode that
 * shows it. UserUnitRefType decides which id names the idol and where its status comes from, so it
 * must be set together with the matching id. Camp, type, job, role and grade all go through
 * MstUnit, which gives a row even for an unknown unit_id. Idols of the PASCUE camp borrow their
 * potential level from a partner, and the interior skill level follows from that.
 */
#include "Scripts/Common/UserData/UserUnit.h"

#include "Engine/Core/Errors.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserTable.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Const/EquipmentConst.h"
#include "Scripts/Const/UnitPotentialConst.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

// Callers use the result without a check. An unknown unit_id is logged on every call and answered
// with unit 1001, or with an empty row that lives as long as the program when 1001 is not there
// either.
const ::MstUnit* UserUnit::MstUnit() const {
  constexpr int STAND_IN = 1001;
  static const ::MstUnit none;
  auto& units = MasterData::Inst().MASTER_UNIT_LIST;
  if (auto* unit = units.Find(unit_id)) return unit;
  Engine::Log::Write(Engine::LogType::ERROR, "mst_unit not found. unit_id:" + std::to_string(unit_id));
  auto* unit = units.Find(STAND_IN);
  return unit ? unit : &none;
}
const ::MstCharacter* UserUnit::MstCharacter() const { return MstUnit()->MstCharacter(); }
AppConstData::Unit::Camp UserUnit::CampId() const { return AppConstData::Unit::Camp(MstUnit()->camp_id); }
AppConstData::Unit::Type UserUnit::TypeId() const { return AppConstData::Unit::Type(MstUnit()->equip_type); }
AppConstData::Unit::Job UserUnit::JobId() const { return AppConstData::Unit::Job(MstUnit()->job); }
AppConstData::Unit::Role UserUnit::MainRoleId() const {
  return AppConstData::Unit::Role(MstUnit()->main_role);
}
int UserUnit::Grade() const { return MstUnit()->grade; }

// The ids of different kinds can be equal, so the result names an idol only together with
// UserUnitRefType. A kind not listed gives 0.
int64_t UserUnit::UserUnitRefId() const {
  using enum AppConstData::Unit::UnitRefType;
  switch (AppConstData::Unit::UnitRefType(UserUnitRefType)) {
    case SELF:
    case TUTORIAL_UNIT:
    case LEGION_UNIT:
    case LEGION_TUTORIAL_UNIT:
      return user_unit_id;
    case SAMPLE_UNIT:
      return event_unit_id;
    case HELPER_LABYRINTH_UNIT:
      return labyrinth_helper_unit_id;
    case HELPER_DUNGEON_UNIT:
      return dungeon_helper_unit_id;
    case HELPER_GALGE_UNIT:
      return galge_helper_unit_id;
    default:
      return 0;
  }
}
bool UserUnit::IsSample() const {
  using enum AppConstData::Unit::UnitRefType;
  auto type = AppConstData::Unit::UnitRefType(UserUnitRefType);
  return type == SAMPLE_UNIT || type == HELPER_LABYRINTH_UNIT || type == HELPER_DUNGEON_UNIT ||
         type == HELPER_GALGE_UNIT;
}

// Follows partners until one is outside PASCUE and returns that one's own level. A PASCUE idol
// linked to an idol of another camp with level 3 gives 3 after one step; without a partner it
// gives 0.
int UserUnit::potential_level() const {
  std::shared_ptr<UserUnit> partner;
  const UserUnit* unit = this;
  constexpr int LONGEST_CHAIN = 8;  // partners that follow each other in a circle have no level
  for (int i = 0; unit->CampId() == AppConstData::Unit::Camp::PASCUE; ++i) {
    auto next = unit->GetGrowthSyncUserUnit();
    if (!next || i == LONGEST_CHAIN) return 0;  // nobody, or idols that follow each other
    // unit points into the idol that partner holds, so the next one is fetched before the former
    // is let go.
    partner = std::move(next);
    unit = partner.get();
  }
  return unit->potential_level_;
}
int UserUnit::interior_skill_level() const {
  // A negative value means not computed. Once filled, it does not follow later changes of the
  // potential level, and DeepCopy takes it along.
  if (interior_skill_level_ < 0) InitInteriorSkillLevel();
  return interior_skill_level_;
}
// Computes anew even when a value is there, replacing one that was set from outside.
void UserUnit::InitInteriorSkillLevel() const {
  interior_skill_level_ = UnitPotentialConst::GetInterirorSkillLevel(unit_id, potential_level());
}
int UserUnit::GetMaxRank() const {
  using enum AppConstData::Unit::Rank;
  return int(Grade() == 2 ? EPIC_PLUS : Grade() == 3 ? MYTH_TIER_5 : COMMON);
}
bool UserUnit::IsInLevelSync() const {
  // Idols without an id of their own, such as lent ones, are ruled out before the search.
  return user_unit_id >= 1 &&
         UserData::Inst().USER_UNIT_LEVEL_SYNC_LIST.Find(&UserUnitLevelSync::user_unit_id, user_unit_id);
}
// An owned idol finds its link by user_unit_id, a lent one by event_unit_id in the player's sample
// status. No row, or a link of 0, means no partner.
std::shared_ptr<UserUnit> UserUnit::GetGrowthSyncUserUnit() const {
  if (CampId() != AppConstData::Unit::Camp::PASCUE) return {};
  auto& user = UserData::Inst();
  int64_t partner = 0;
  if (event_unit_id < 1) {
    if (auto link = user.USER_UNIT_GROWTH_SYNC_LIST.Find(user_unit_id)) partner = link->link_user_unit_id;
  } else if (auto link = user.USER_SAMPLE_UNIT_STATUS_LIST.Find(event_unit_id))
    partner = link->link_user_unit_id;
  return partner ? user.GetUserUnitById(partner) : nullptr;
}
std::shared_ptr<UserUnitEquipment> UserUnit::GetUserUnitEquipByPositionIndex(int positionIndex) const {
  for (auto& equipment : UserData::Inst().GetEquipListByUserUnitId(user_unit_id))
    if (equipment->position_index == positionIndex) return equipment;
  return {};
}
Status UserUnit::GetTotalStatusByRefType() const {
  // This case has to come before IsSample, which is also true for a sample unit and would lead to
  // TotalStatusOfContent, which ToUserUnit does not set.
  if (UserUnitRefType == int(AppConstData::Unit::UnitRefType::SAMPLE_UNIT)) {
    auto sample = UserData::Inst().USER_SAMPLE_UNIT_LIST.Find(event_unit_id);
    return sample ? UserSampleUnit::GetTotalPower(*sample) : Status::Empty;
  }
  if (IsSample()) return TotalStatusOfContent ? TotalStatusOfContent() : Status::Empty;
  return UnitStatusCalcUtil::GetTotalStatus(*this);
}
std::shared_ptr<UserUnit> UserUnit::GetUnitLv1Data() const {
  // A fresh idol and not a copy: ref_rank and ref_level stay 0, so ReferenceLevel gives 1 even if
  // this idol has a level set by the server.
  auto unit = std::make_shared<UserUnit>();
  unit->unit_id = unit_id, unit->rank = rank, unit->level = 1;
  return unit;
}

USER_TABLE("UserUnitStatus", USER_UNIT_STATUS_LIST, UNIT_BADGE)
