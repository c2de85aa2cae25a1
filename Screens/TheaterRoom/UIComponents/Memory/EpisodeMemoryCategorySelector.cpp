#include "Screens/TheaterRoom/UIComponents/Memory/EpisodeMemoryCategorySelector.h"

#include "Screens/TheaterRoom/UIComponents/Memory/EpisodeMemoryCategoryItem.h"
#include "Scripts/Common/UI/CharacterFilter.h"

using namespace Engine;

COMPONENT(EpisodeMemoryCategorySelector)
FIELDS_IN(EpisodeMemoryCategorySelector, Component, _templateScrollItem, _objEmpty, _characterSelector)

void EpisodeMemoryCategorySelector::Prepare(std::vector<EpisodeCategoryInMemory> categoryDataList,
                                            Action<size_t> onSelect) {
  _originalCategoryDataList = std::move(categoryDataList);
  _onSelect = std::move(onSelect);
  _characterSelector->OnChangeChara = [this] { SetScroll(); };
  _characterSelector->SetCharaFilter();
  SetScroll();
}
void EpisodeMemoryCategorySelector::SetScroll() {
  _items.HideAll();
  _objEmpty->SetActive(true);
  for (size_t index = 0; index < _originalCategoryDataList.size(); ++index) {
    auto& category = _originalCategoryDataList[index];
    if (!_characterSelector->IsAllSelected() &&
        !category.IsCharaExsits(_characterSelector->SelectedCharaId()))
      continue;
    _objEmpty->SetActive(false);
    auto item = _items.Next(_templateScrollItem);
    item->Init(category);
    item->Btn()->OnlyOnClick(this, [this, index] { _onSelect(index); });
  }
}
