#include "Screens/PartyEdit/ButtonSelectFollow.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

FIELDS_IN(ButtonSelectFollow, Component, _bgButton, _imagePlusObj, _imageUnit, _imageBg)

void ButtonSelectFollow::Setup(int unitId, std::function<void()> onClick) {
  _bgButton->OnlyOnClick(this, std::move(onClick));
  SetUnitImage(unitId);
}
void ButtonSelectFollow::SetUnitImage(int unitId) {
  const bool isChosen = unitId >= 1;
  _imageUnit->object()->SetActive(isChosen);
  _imagePlusObj->SetActive(!isChosen);
  _imageBg->color = isChosen ? SELECT_COLOR : UNSELECT_COLOR;
  if (MasterData::Inst().MASTER_UNIT_LIST.Contains(unitId))
    Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_imageUnit, unitId, token());
}
