#include "Screens/TheaterRoom/UIComponents/Character/CharacterCategoryIcon.h"

#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Screens/TheaterRoom/UIComponents/Character/CampPictures.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

FIELDS_IN(CharacterCategoryIcon, Component, _btnSelf, _imgBg, _imgChara, _textCharaName, _objBadge)

void CharacterCategoryIcon::Init(const EpisodeCategoryInCharacter& data) {
  CampPictures::ShowBackground(_imgBg, data.MstCharacter->camp_id);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_imgChara, data.MstCharacter->default_unit_id,
                                                         token());
  _textCharaName->text = data.MstCharacter->short_name;
  _objBadge->SetActive(data.IsBadge() || !data.WasRead);
}
