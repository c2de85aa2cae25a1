#include "Screens/Legion/LegionBoss/LegionBossBonusWindow.h"

#include "Scripts/Common/Icon/LegionEnergyIcon.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"

using namespace Engine;

COMPONENT(LegionBossBonusWindow)
FIELDS_IN(LegionBossBonusWindow, VantorWindow, _anchorBossBonus, _anchorGuardBonus)

void LegionBossBonusWindow::Init(const MstLegionObject& venue) {
  LegionEnergyIcon::Create(_anchorBossBonus, 1)->Set(venue.boss_battle_energy);
  LegionEnergyIcon::Create(_anchorGuardBonus, 1)->Set(venue.battle_energy);
}
