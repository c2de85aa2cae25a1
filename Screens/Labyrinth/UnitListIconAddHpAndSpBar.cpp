/*
 * Sets the gauges of an icon: the side decides which HP object is seen, while both HP bars get the
 * same fill.
 */
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"

#include "Scripts/Common/Icon/UnitListIcon.h"

using namespace Engine;

COMPONENT(UnitListIconAddHpAndSpBar)
FIELDS_IN(UnitListIconAddHpAndSpBar, Component, _icon, _rootGauges, _objHp, _objEnemyHp, _hpBar, _enemyHpBar,
          _spBar)

void UnitListIconAddHpAndSpBar::OnCreate() { _icon->SetScale(1); }
void UnitListIconAddHpAndSpBar::SetGauge(int hp, int sp, bool isEnemy) {
  _rootGauges->SetActive(true);
  _objHp->SetActive(!isEnemy);
  _objEnemyHp->SetActive(isEnemy);
  // The cast keeps the fraction: 2500 of 10000 gives 0.25, where integers would give 0.
  _hpBar->fillAmount = _enemyHpBar->fillAmount = float(hp) / FULL_HP;
  _spBar->fillAmount = float(sp) / FULL_SP;
}
