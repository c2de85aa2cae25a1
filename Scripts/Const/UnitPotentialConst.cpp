#include "Scripts/Const/UnitPotentialConst.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"

namespace UnitPotentialConst {
// The level of interior skill that a node grants: that of its first such effect, 0 when it has none.
template <class F>
static void EachInteriorSkill(const MstUnitPotential& node, F take) {
  for (size_t i = 0; i < node.EffectTypeList.size(); ++i)
    if (node.EffectTypeList[i].find("interior_skill") != std::string::npos)
      take(int(node.EffectValueList[i]));
}
static const Table<MstUnitPotential>* BoardOf(int unitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  return unit ? MasterData::Inst().MASTER_UNIT_POTENTIAL_LIST.Find(unit->job) : nullptr;
}

InteriorSkillInfo GetInteriorSkillInfo(int unitId, const MstUnitPotential& node) {
  auto& master = MasterData::Inst();
  InteriorSkillInfo info;
  EachInteriorSkill(node, [&](int level) { info.level = info.level ? info.level : level; });
  auto* interior = master.MASTER_HOTEL_INTERIOR_SKILL_LIST.Find(
      &MstHotelInteriorSkill::unit_id, unitId, &MstHotelInteriorSkill::skill_level, info.level);
  if (auto* skill = interior ? master.MASTER_SKILL_LIST.Find(interior->skill_id) : nullptr)
    info.name = skill->skill_name;
  return info;
}

int GetInterirorSkillLevel(int unitId, int potentialLevel) {
  int from = -1, level = 0;
  if (auto* board = BoardOf(unitId))
    for (auto& node : *board)
      if (node.potential_level <= potentialLevel && node.potential_level > from) {
        bool first = true;
        EachInteriorSkill(node, [&](int value) {
          if (std::exchange(first, false)) level = value, from = node.potential_level;
        });
      }
  return level;
}

std::vector<int> GetUnlockInteriorSkillPotentialLevelList(int unitId) {
  std::vector<int> levels;
  if (auto* board = BoardOf(unitId))
    for (auto& node : *board) EachInteriorSkill(node, [&](int) { levels.push_back(node.potential_level); });
  std::ranges::sort(levels);
  return levels;
}
}  // namespace UnitPotentialConst
