#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"

using namespace Engine;
COMPONENT(BattleTeamFormation)

void BattleTeamFormation::Init(std::vector<Ptr<BattleUnit2D>> teamUnitList) {
  TeamUnitList = std::move(teamUnitList);
  TeamUnitDic.clear();
  ChangeFormationStatus(0, 3, 0, 0, 3, true);
  for (auto& unit : TeamUnitList) TeamUnitDic[unit->Unit->Status.SlotId] = unit;
}
void BattleTeamFormation::ChangeFormationStatus(int forwardOffset, int forwardSpace, int sideOffset,
                                                int sideShift, int sideSpace, bool isQuick) {
  for (auto& unit : TeamUnitList) {
    if (!unit) continue;
    unit->FormationStatus = {float(forwardOffset), float(forwardSpace), float(sideOffset), float(sideShift),
                             float(sideSpace)};
    if (isQuick) unit->MoveToLayout(0, 0);
  }
}
Ptr<BattleUnit2D> BattleTeamFormation::FindSlot(int slotId) const {
  auto unit = TeamUnitDic.find(slotId);
  return unit == TeamUnitDic.end() ? Ptr<BattleUnit2D>() : unit->second;
}
Ptr<BattleUnit2D> BattleTeamFormation::FindColumn(int x) const {
  for (auto& unit : TeamUnitList)
    if (unit && unit->Position.Layout.x == x) return unit;
  return {};
}
Ptr<BattleUnit2D> BattleTeamFormation::Find(const BattleUnit& unit) const {
  for (auto& figure : TeamUnitList)
    if (figure && figure->Unit == &unit) return figure;
  return {};
}
