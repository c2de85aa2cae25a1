/*
 * Works out the status of an idol lent by an event, with no owned idol behind it. Base values and
 * accessories come first and form the ground on which the charm's and the exclusive gear's rates
 * are taken; job buffs, diary and hotel interior follow. What the idol wears comes from the sample
 * row, while job buffs, diary and interior come from the player's own UserData. ToUserUnit gives
 * the same idol the shape of an owned one, and UserUnit comes back here for its status.
 */
#include "Scripts/Common/UserData/UserSampleUnit.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/UserData/StatusView.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/UserData/UserTable.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"
#include "Scripts/Const/UnitPotentialConst.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

int UserSampleUnit::interior_skill_level() const {
  return UnitPotentialConst::GetInterirorSkillLevel(unit_id, potential_level);
}
// Accessories, charm and camp are not carried over, so the status of the result has to come from
// the sample row, which event_unit_id finds again. user_unit_id stays 0.
std::shared_ptr<UserUnit> UserSampleUnit::ToUserUnit() const {
  auto unit = std::make_shared<UserUnit>();
  unit->UserUnitRefType = int(AppConstData::Unit::UnitRefType::SAMPLE_UNIT);
  unit->event_unit_id = event_unit_id, unit->unit_id = unit_id, unit->rank = rank, unit->level = level;
  unit->exclusive_equ_level = exclusive_equ_level, unit->is_exclusive_equip = is_exclusive_equip;
  unit->potential_level_ = potential_level;
  // Filling this in advance keeps UserUnit from working it out on first use, where an idol in
  // growth sync would take the potential level of its partner instead of the sample's own.
  unit->interior_skill_level_ = interior_skill_level();
  return unit;
}
Status UserSampleUnit::GetTotalPowerStatus(const UserSampleUnit& sampleUnit) {
  return GetTotalPower(sampleUnit);
}
StatusView UserSampleUnit::GetTotalPowerStatusView(const UserSampleUnit& sampleUnit) {
  return StatusView::ConvertStatusView(GetTotalPower(sampleUnit));
}

Status UserSampleUnit::GetTotalEquipStatus(const UserSampleUnit& s) {
  struct {
    int id, level, camp;
  } slots[] = {{s.user_equipment_id_1, s.user_equipment_level_1, s.user_equipment_camp_1},
               {s.user_equipment_id_2, s.user_equipment_level_2, s.user_equipment_camp_2},
               {s.user_equipment_id_3, s.user_equipment_level_3, s.user_equipment_camp_3},
               {s.user_equipment_id_4, s.user_equipment_level_4, s.user_equipment_camp_4}};
  Status sum;  // accessories have no other stats than those that count
  for (auto& slot : slots)
    if (slot.id) {
      Status status = MstEquipment::GetStatus(slot.id, slot.level);
      // An accessory of the idol's own camp counts 1.3 times. The test for camp > 0 keeps an
      // accessory without a camp from matching a sample whose camp_id is 0.
      sum += slot.camp > 0 && slot.camp == s.camp_id ? status * 1.3f : status;
    }
  return sum;
}

// Gear of a lent idol: its stats, and its rates on the base with accessories.
static void AddGear(Status& total, const Status& gear, const Status& geared) {
  Status rest = gear;
  rest.equip_hp_rate = gear.hp_rate;
  rest.equip_atk_rate = gear.atk_rate;
  rest.equip_def_rate = gear.def_rate;
  total += rest;
  // The rates are taken of geared and not of the running total, so the order in which gear is
  // added does not matter.
  total.AddRatesOf(geared, gear.hp_rate, gear.atk_rate, gear.def_rate);
}
Status UserSampleUnit::GetTotalPower(const UserSampleUnit& s) {
  auto& user = UserData::Inst();
  Status base = Status::GetBaseStatus(s.unit_id, s.rank, s.level, 0), equip = GetTotalEquipStatus(s);
  // geared is a copy from before any gear. If it gives 1000 hp and charm and exclusive gear have
  // rates of 10 and 20 percent, they add 100 and 200, not 100 and then 220.
  Status total = base + equip, geared = total;
  if (s.artifact_id) AddGear(total, MstArtifactStatus::GetStatus(s.artifact_id, s.artifact_level), geared);
  if (s.is_exclusive_equip)
    AddGear(total, MstExclusiveEquipmentStatus::GetStatus(s.unit_id, s.exclusive_equ_level), geared);

  // Rates of lessons and posters are on the base alone and show as such.
  auto addLesson = [&](Status lesson) {
    // The plain rates are emptied here so that adding the lesson to the total does not carry them
    // along; they go on as base rates, and their amounts are taken of base. The lesson is passed
    // by value, so the source keeps its rates.
    int hpRate = std::exchange(lesson.hp_rate, 0), atkRate = std::exchange(lesson.atk_rate, 0),
        defRate = std::exchange(lesson.def_rate, 0);
    lesson.base_hp_rate = hpRate;
    lesson.base_atk_rate = atkRate;
    lesson.base_def_rate = defRate;
    lesson.AddRatesOf(base, hpRate, atkRate, defRate);
    total += lesson;
  };
  // This buff is added as it is, with its rates left in place. A level without a row adds nothing.
  if (auto* all = MasterData::Inst().MASTER_JOB_BUFF_ALL.Find(user.USER_JOB_BUFF->job_all_level))
    total += all->GetStatus();
  if (auto* own = MstJobBuff::Reached(s.unit_id)) addLesson(own->GetStatus());
  addLesson(GetStatusUpByDiary(s.unit_id));
  total += UnitStatusCalcUtil::GetInteriorStatusDict(s.unit_id, base, user.USER_HOTEL_INTERIOR);
  return total;
}

Status UserSampleUnit::GetStatusUpByDiary(int unitId) {
  auto& master = MasterData::Inst();
  auto& user = UserData::Inst();
  auto* slot = master.MASTER_UNIT_DIARY_UNIT.Find(&MstUnitDiaryUnit::unit_id, unitId);
  auto record = slot ? user.USER_UNIT_DIARY.Find(slot->diary_unit_id) : nullptr;
  // The diary gives nothing until it is opened outright (unit_open is 1) or an idol has been
  // entered in it.
  if (!record || (record->unit_open != 1 && record->user_unit_id <= 0)) return Status::Empty;
  int step = 8;
  if (auto entry = user.USER_UNIT_DIARY_ENTRY_UNIT_LIST.Find(
          &UserUnitDiaryEntryUnit::user_id, record->target_id, &UserUnitDiaryEntryUnit::user_unit_id,
          record->user_unit_id);
      entry && record->unit_open != 1)
    step = entry->rank >= 8 ? 8 : entry->rank >= 6 ? 6 : entry->rank >= 2 ? 2 : 0;
  return MstUnitDiaryStatus::GetStatus(slot->diary_id, step);
}

// The reply's map replaces the whole list. UserUnit reads it to find the partner linked to a lent
// idol.
USER_TABLE("UserSampleUnitStatus", USER_SAMPLE_UNIT_STATUS_LIST)
