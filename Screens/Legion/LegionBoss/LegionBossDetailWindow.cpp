#include "Screens/Legion/LegionBoss/LegionBossDetailWindow.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstLegionBoss.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

COMPONENT(LegionBossDetailWindow)
FIELDS_IN(LegionBossDetailWindow, VantorWindow, _textName, _textDescription, _imageCamp)

void LegionBossDetailWindow::Init(const MstLegionBoss& mstLegionBoss) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(mstLegionBoss.boss_id);
  _textDescription->text = StringUtil::MultipleLine(mstLegionBoss.description);
  _imageCamp->SetEnabled(unit != nullptr);
  if (!unit) return;
  _textName->text = unit->name;
  _imageCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
}
