/*
 * Adds up the stats of a preset idol from the record and the master tables. GetTotalPower starts
 * from the base stats, adds four accessory slots and, if the costume is worn, its stats and rates
 * last.
 */
#include "Scripts/Common/MasterData/MstDungeon.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/UserData/Status.h"

static Status AccessoryStatus(int equipmentId, int level) {
  if (!equipmentId) return {};
  // The first row not above the level wins, so the result depends on the order of the rows. Unlike
  // MstEquipment::GetStatus, nothing is worked out between two levels.
  for (auto& row :
       MasterData::Inst().MASTER_EQUIPMENT_STATUS_LIST.All(&MstEquipmentStatus::equipment_id, equipmentId))
    if (row.level <= level) return row.Status();
  return {};
}
// The best of each stat over the levels that the costume has reached.
static Status CostumeStatus(int unitId, int level) {
  using Row = MstExclusiveEquipmentStatus;
  Row best;
  for (auto& row :
       MasterData::Inst().MASTER_EQUIPMENT_EXCLUSIVE_STATUS_LIST.All(&Row::exclusive_equipment_id, unitId)) {
    if (row.level > level) continue;
    // Each stat is picked on its own: with hp_rate 300 in a level 1 row and 200 in a level 5 row,
    // a level 5 costume keeps 300.
    for (auto stat :
         {&Row::hp_rate, &Row::atk_rate, &Row::def_rate, &Row::agi, &Row::critical_rate, &Row::hit_rate,
          &Row::avoidance_rate, &Row::drain, &Row::physical_resistance, &Row::magical_resistance})
      best.*stat = std::max(best.*stat, row.*stat);
  }
  return StatsWithGearRates(best);
}

Status MstDungeonSampleDungeonUnit::GetTotalPower(const MstDungeonSampleDungeonUnit& record) {
  Status total = Status::GetBaseStatus(record.unit_id, record.rank, record.level, 0);
  total += AccessoryStatus(record.user_equipment_id_1, record.user_equipment_level_1);
  total += AccessoryStatus(record.user_equipment_id_2, record.user_equipment_level_2);
  total += AccessoryStatus(record.user_equipment_id_3, record.user_equipment_level_3);
  total += AccessoryStatus(record.user_equipment_id_4, record.user_equipment_level_4);
  if (!record.is_exclusive_equip) return total;
  // Copied before the costume is added, so that its rates apply to base plus accessories and not
  // to its own stats.
  const Status geared = total, costume = CostumeStatus(record.unit_id, record.exclusive_equ_level);
  total += costume;
  total.AddRatesOf(geared, costume.hp_rate, costume.atk_rate, costume.def_rate);
  return total;
}
