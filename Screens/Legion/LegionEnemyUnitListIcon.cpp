/*
 * Draws enemy units as icons with bars for HP and SP. Fill spreads a party over a fixed row of
 * icons and calls Set for those in use.
 */
#include "Screens/Legion/LegionEnemyUnitListIcon.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/LegionEnemy.h"

using namespace Engine;

COMPONENT(LegionEnemyUnitListIcon)
FIELDS_IN(LegionEnemyUnitListIcon, Component, _unitIcon, _hpBar, _spBar, _jobIcon)

void LegionEnemyUnitListIcon::Fill(const Row& icons, const std::vector<LegionEnemyUnitStatus>& units) {
  // Runs over the icons, not the units: with 5 icons and 3 units the last two are hidden, and
  // units beyond the row are left out.
  for (size_t i = 0; i < icons.size(); ++i) {
    icons[i]->object()->SetActive(i < units.size());
    if (i < units.size()) icons[i]->Set(units[i]);
  }
}
void LegionEnemyUnitListIcon::Set(const LegionEnemyUnitStatus& unitStatus) {
  constexpr float FULL_SP = 1000;
  _unitIcon->Set(unitStatus.unit_id, int(unitStatus.rank), unitStatus.level);
  _unitIcon->SetBgGrayOut(unitStatus.hp < 1);
  // 300 of 1200 HP fills a quarter; a maximum of zero gives an empty bar.
  _hpBar->fillAmount = unitStatus.max_hp > 0 ? float(unitStatus.hp) / float(unitStatus.max_hp) : 0;
  _spBar->fillAmount = float(unitStatus.sp) / FULL_SP;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitStatus.unit_id);
  // An unknown unit has its job icon switched off, so no former sprite is left showing.
  _jobIcon->SetEnabled(unit != nullptr);
  if (unit) _jobIcon->sprite = Common::Inst()->AssetCache->Job.GetSprite(unit->job);
}
