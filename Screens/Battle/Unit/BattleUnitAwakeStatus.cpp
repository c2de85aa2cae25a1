#include "Screens/Battle/Unit/BattleUnitAwakeStatus.h"

#include "Screens/Battle/Data/ReplyMap.h"

BattleUnitAwakeStatus::BattleUnitAwakeStatus(const Engine::Value& awakeResultList) {
  for (auto& result : ReplyMap::Entries(awakeResultList)) {
    ReplyMap map(result);
    int rank = map.Int("rank"), slot = map.Int("slot_index");
    auto type = SkillAwakeType(map.Int("awake_type"));
    if (rank == 1 || rank == 2) {
      auto& flags = rank == 1 ? AwakeCommon : AwakeJob;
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
