#include "Screens/Bag/BagItemRandomUnitCampParts.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstCharacter.h"

using namespace Engine;

COMPONENT(BagItemRandomUnitCampParts)
FIELDS_IN(BagItemRandomUnitCampParts, Component, imgCampIcon, campName, btnSelectCamp, checkImage)

void BagItemRandomUnitCampParts::Set(int campId, Action<> onClickSelectEvent) {
  campName->text = MstCamp::GetCampName(campId);
  imgCampIcon->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(campId);
  btnSelectCamp->OnlyOnClick(this, onClickSelectEvent);
}
