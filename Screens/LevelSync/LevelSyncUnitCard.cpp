#include "Screens/LevelSync/LevelSyncUnitCard.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(LevelSyncUnitCard)
FIELDS_IN(LevelSyncUnitCard, Component, _imgUnit, _imgBg, _textNameBg, _btnSelf, _textCharaName, _textLevel)

void LevelSyncUnitCard::SetUI(const UserUnit& userUnit) {
  auto* character = userUnit.MstCharacter();
  _textCharaName->text = character ? character->short_name : "";
  _textLevel->text = Format("Lv<size=40>{0}", userUnit.level);
  _imgBg->color = _textNameBg->color = MstCamp::GetCampColor(int(userUnit.CampId()));
  Common::Inst()->AssetLoader->UnitIllust.AttachCard(_imgUnit, userUnit.unit_id);
}
