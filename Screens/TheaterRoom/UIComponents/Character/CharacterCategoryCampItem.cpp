#include "Screens/TheaterRoom/UIComponents/Character/CharacterCategoryCampItem.h"

#include "Screens/TheaterRoom/UIComponents/Character/CampPictures.h"
#include "Screens/TheaterRoom/UIComponents/Character/CharacterCategoryIcon.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(CharacterCategoryCampItem, Component, _charaIcon, _imgCampLogo, _imgCompanyLogo)

void CharacterCategoryCampItem::Init(const std::vector<EpisodeCategoryInCharacter>& dataList,
                                     Action<int> onClick) {
  if (dataList.empty()) return;
  _campId = dataList.front().MstCharacter->camp_id;
  CampPictures::ShowLogo(_imgCampLogo, _imgCompanyLogo, _campId);
  for (auto& character : dataList) {
    auto icon = CopyView(_charaIcon);
    icon->Init(character);
    icon->BtnSelf()->OnlyOnClick(this, [onClick, categoryId = character.Id] { onClick(categoryId); });
  }
}
