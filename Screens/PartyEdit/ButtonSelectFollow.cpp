#include "Screens/PartyEdit/ButtonSelectFollow.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

FIELDS_IN(ButtonSelectFollow, Component, bgButton, imagePlusObj, imageUnit, imageBg)

Ptr<ButtonSelectFollow> ButtonSelectFollow::Build(Ptr<SceneObject> parent) {
  auto box =
      Make::Box("ButtonSelectFollow", parent, {.radius = 32, .border = 4, .line = Palette::WHITE}, {64, 64});
  auto follow = box->object()->Add<ButtonSelectFollow>();
  follow->imageBg = box;
  follow->bgButton = box->object()->Add<Button>();
  auto unit = follow->imageUnit = Make::Box("ImageUnit", box->object(), {});
  unit->radius = 24;
  unit->element()->Fill(4, 4, 4, 4);
  auto plus = Make::Icon("ImagePlus", box->object(), "add", 44, Palette::WHITE);
  plus->align = Align::CENTRE;
  plus->element()->Fill();
  follow->imagePlusObj = plus->object();
  for (Ptr<Graphic> part : {Ptr<Graphic>(unit), Ptr<Graphic>(plus)}) part->raycastTarget = false;
  return follow;
}
void ButtonSelectFollow::Setup(int unitId, std::function<void()> onClick) {
  bgButton->OnlyOnClick(this, std::move(onClick));
  SetUnitImage(unitId);
}
void ButtonSelectFollow::SetUnitImage(int unitId) {
  imageUnit->object()->SetActive(unitId >= 1);
  imagePlusObj->SetActive(unitId < 1);
  imageBg->color = unitId >= 1 ? SELECT_COLOR : UNSELECT_COLOR;
  if (unitId >= 1 && MasterData::Inst().MASTER_UNIT_LIST.Find(unitId))
    Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(imageUnit, unitId, token());
}
