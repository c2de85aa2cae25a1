#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"

#include "Scripts/Common/MasterData/LevelRows.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/UserData/Status.h"

Status MstExclusiveEquipmentStatus::GetStatus(int unitId, int level) {
  using Row = MstExclusiveEquipmentStatus;
  auto& master = MasterData::Inst();
  auto* costume = master.MASTER_EXCLUSIVE_EQUIPMENT_LIST.Find(&MstExclusiveEquipment::unit_id, unitId);
  if (!costume) return {};

  auto rows = master.MASTER_EQUIPMENT_EXCLUSIVE_STATUS_LIST.All(&Row::exclusive_equipment_id,
                                                                costume->exclusive_equipment_id);
  auto row = LevelRows<Row>(rows, level)
                 .Between({&Row::hp_rate, &Row::atk_rate, &Row::def_rate, &Row::agi, &Row::critical_rate,
                           &Row::hit_rate, &Row::avoidance_rate, &Row::drain, &Row::physical_resistance,
                           &Row::magical_resistance});
  return StatsWithGearRates(row);
}

MASTER_TABLE("MasterExclusiveEquipmentSkillUnlockModel", MASTER_EXCLUSIVE_EQUIPMENT_SKILL_UNLOCK_LIST)
MASTER_TABLE("MstExclusiveEquipment", MASTER_EXCLUSIVE_EQUIPMENT_LIST)
MASTER_TABLE("MstExclusiveEquipmentReinforceMaterial", MASTER_EXCLUSIVE_EQUIPMENT_REINFORCE_MATERIAL_LIST)
MASTER_TABLE("MstExclusiveEquipmentStatus", MASTER_EQUIPMENT_EXCLUSIVE_STATUS_LIST)
