#include "Screens/TheaterRoom/UIComponents/Character/CharacterCategoryView.h"

#include "Screens/TheaterRoom/UIComponents/Character/CharacterCategoryCampItem.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"

using namespace Engine;

COMPONENT(CharacterCategoryView)
FIELDS_IN(CharacterCategoryView, Component, _scrollItem, _unitFilterManager, _objEmpty)

static constexpr int ALL_CAMPS = int(UnitFilter::Camp::ALL);

void CharacterCategoryView::Init(const std::vector<EpisodeCategoryInCharacter>& categoryList,
                                 Action<int> onClickCategory) {
  Map<int, std::vector<EpisodeCategoryInCharacter>> byCamp;
  for (auto& category : categoryList)
    if (category.MstCharacter) byCamp[category.MstCharacter->camp_id].push_back(category);

  for (auto& block : std::exchange(_scrollItemList, {})) block->object()->Destroy();
  for (auto& [campId, characters] : byCamp)
    _scrollItemList.emplace_back(CopyView(_scrollItem))->Init(characters, onClickCategory);
  _unitFilterManager->SetFilter(FILTER_KEY, {this, &CharacterCategoryView::ShowScrollByCamp});
}
void CharacterCategoryView::ShowScrollByCamp() {
  const int campId = int(_unitFilterManager->Filter().CurrentFilterCamp);
  bool isAnyShown = false;
  for (auto& block : _scrollItemList) {
    const bool isShown = campId == ALL_CAMPS || campId == block->CampId();
    block->object()->SetActive(isShown);
    isAnyShown |= isShown;
  }
  _objEmpty->SetActive(!isAnyShown);
}
