#include "Screens/Legion/LegionBoss/LegionBossBattleUIManager.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/ConstLegion.h"

using namespace Engine;
using ConstLegion::BOSS_HP_DIV;

COMPONENT(LegionBossBattleUIManager)
FIELDS_IN(LegionBossBattleUIManager, Component, _imageGauge, _imageCamp, _textGaugeCount)

int64_t LegionBossBattleUIManager::GetGaugeCount(int64_t hp) {
  return hp / BOSS_HP_DIV + (hp % BOSS_HP_DIV > 0);
}
void LegionBossBattleUIManager::SetGauge(int64_t hp) {
  _textGaugeCount->text = Format("×{0}", GetGaugeCount(hp));
  _imageGauge->fillAmount = float(std::max<int64_t>(0, hp % BOSS_HP_DIV)) / BOSS_HP_DIV;
}
void LegionBossBattleUIManager::ChangeCampIcon(int campId) {
  _imageCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(campId);
}
