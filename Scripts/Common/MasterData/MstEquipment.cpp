/*
 * Works out what an accessory gives at a level, which stats it has and how much experience levels
 * take, and registers the accessory tables. Stats come from the rows of one accessory, experience
 * from the rows of its rank.
 */
#include "Scripts/Common/MasterData/MstEquipment.h"

#include <algorithm>

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/LevelRows.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"

Status MstEquipment::GetStatus(int equipmentId, int level) {
  using Row = MstEquipmentStatus;
  auto rows = MasterData::Inst().MASTER_EQUIPMENT_STATUS_LIST.All(&Row::equipment_id, equipmentId);
  // A new stat column has to be named in this list too, or Between is not told of it.
  return LevelRows<Row>(rows, level)
      .Between({&Row::hp, &Row::atk, &Row::def, &Row::agi, &Row::critical_rate, &Row::hit_rate,
                &Row::avoidance_rate, &Row::physical_resistance, &Row::magical_resistance})
      .Status();
}
::Status MstEquipmentStatus::Status() const { return StatsOfRow(*this); }
int MstEquipmentStatus::BindStatusValueFromId(const MstEquipmentStatus& row, int statusId) {
  // Inside this struct plain Status is the method, so the type needs the leading colons.
  return int(::Status::BindStatusValueFromId(row.Status(), statusId));
}
std::vector<int> MstEquipmentStatus::GetStatusIdList(bool contains0) const {
  std::vector<int> ids;
  namespace Id = AppConstData::Unit::StatusId;
  // The order here is the order of the result; without contains0, stats of zero or less are left
  // out.
  for (int id : {Id::hp, Id::atk, Id::def, Id::agi, Id::critical_rate, Id::hit_rate, Id::avoidance_rate,
                 Id::magical_resistance, Id::physical_resistance})
    if (contains0 || BindStatusValueFromId(*this, id) > 0) ids.push_back(id);
  return ids;
}

int64_t MstEquipmentExp::GetCumulateNeedExpToReachSpecificLevel(int equipmentRank, int level) {
  int64_t sum = 0;
  // Each row holds the step up from its level, so level 3 sums rows 0, 1 and 2.
  for (int from = 0; from < level; ++from) {
    auto* row = MasterData::Inst().GetMstEquipmentExp(equipmentRank, from);
    // A gap ends the sum, so a level past the last step gives the total up to there.
    if (!row) break;
    sum += row->exp;
  }
  return sum;
}
int MstEquipmentExp::GetMaxLevel(int equipmentRank) {
  // Starting at -1 makes a rank without rows come out as 0; rows 0 to 9 give 10.
  int highest = -1;
  for (auto& row : MasterData::Inst().MASTER_EQUIPMENT_EXP_LIST.All(&MstEquipmentExp::rank, equipmentRank))
    highest = std::max(highest, row.level);
  return highest + 1;
}

KEYED_MASTER_TABLE("MstEquipment", MASTER_EQUIPMENT_LIST)
MASTER_TABLE("MstEquipmentExpMaterial", MASTER_EQUIPMENT_EXP_MATERIAL_LIST)
MASTER_TABLE("MstEquipmentStatus", MASTER_EQUIPMENT_STATUS_LIST)
MASTER_TABLE("MstExpEquipmentRank", MASTER_EXP_EQUIPMENT_RANK_LIST)
MASTER_TABLE("MstLegendaryEquipmentRankUp", MASTER_LEGENDARY_EQUIPMENT_RANK_UP_LIST)
MASTER_TABLE("MstLegendaryEquipmentRankUpMaterial", MASTER_LEGENDARY_EQUIPMENT_RANK_UP_MATERIAL_LIST)
