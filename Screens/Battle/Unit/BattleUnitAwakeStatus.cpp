/*
 * Folds result rows into the awakened slots and attributes of one unit: the rank of a row picks
 * the field, and a row whose rank, slot or attribute fits nothing changes nothing.
 */
#include "Screens/Battle/Unit/BattleUnitAwakeStatus.h"

#include "Scripts/Common/Network/APIResult.h"

BattleUnitAwakeStatus::BattleUnitAwakeStatus(const APIResult& awakeResultList) {
  for (auto& map : awakeResultList.Rows()) {
    int rank = map["rank"].Or(0), slot = map["slot_index"].Or(0);
    auto type = SkillAwakeType(map["awake_type"].Or(0));
    if (rank == 1 || rank == 2) {
      auto& flags = rank == 1 ? AwakeCommon : AwakeJob;
      // Slot 3 sets bit 1 << 2 = 4, which is SKILL3.
      if (slot >= 1 && slot <= 5) flags = CommonAwakeFlags(int(flags) | 1 << (slot - 1));
    } else if (type != SkillAwakeType::LIGHT && type != SkillAwakeType::DARK) {
      continue;
    } else if (rank == 3) {
      if (slot == 1) ActiveSkill1 = type;
      if (slot == 2) ActiveSkill2 = type;
      if (slot == 3) PassiveSkill = type;
    } else if (rank == 5) {
      Unit = UnitAwakeFlags(int(Unit) | int(type));
    }
  }
}
