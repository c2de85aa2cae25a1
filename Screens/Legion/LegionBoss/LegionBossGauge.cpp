#include "Screens/Legion/LegionBoss/LegionBossGauge.h"

#include "Scripts/Common/UserData/LegionEnemy.h"

using namespace Engine;

COMPONENT(LegionBossGauge)
FIELDS_IN(LegionBossGauge, Component, _imageHpBar, _textHp)

void LegionBossGauge::Set(const LegionEnemyUnitStatus& boss) {
  _imageHpBar->fillAmount = boss.full_score > 0 ? float(boss.damage) / float(boss.full_score) : 0;
  _textHp->text = Format("{0}/{1}", boss.damage, boss.full_score);
}
