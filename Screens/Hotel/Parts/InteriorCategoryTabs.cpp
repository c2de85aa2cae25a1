#include "Screens/Hotel/Parts/InteriorCategoryTabs.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(InteriorCategoryTabs)
FIELDS_IN(InteriorCategoryTabs, Component, _categoryTab, _subCategoryTab, _subTabOrigin)

void InteriorCategoryTabs::Init(Action<int> onSelectSubCategory) {
  _onSelectSubCategory = std::move(onSelectSubCategory);
  _categoryTab->OnChangeTab = [this](int index) { ShowCategory(index + 1); };
  _categoryTab->ChangeTabIndex(0);
}
void InteriorCategoryTabs::OfferAgain() { _subCategoryTab->OfferAgain(); }
void InteriorCategoryTabs::ShowCategory(int categoryId) {
  for (auto& tab : _subCategoryTab->Tabs()) tab->object()->Destroy();
  _subCategoryTab->ResetTab();
  std::vector<int> ids;
  for (auto& subCategory : MasterData::Inst().MASTER_HOTEL_INTERIOR_SUB_CATEGORY.All(
           &MstHotelInteriorSubCategory::category_id, categoryId)) {
    auto tab = CopyView(_subTabOrigin);
    for (auto& caption : tab->object()->GetAll<Label>(true)) caption->text = subCategory.name;
    _subCategoryTab->AddToggleElement(tab);
    ids.push_back(subCategory.subcategory_id);
  }
  _subCategoryTab->OnChangeTab = [this, ids](int index) {
    _onSelectSubCategory(ids.empty() ? 0 : ids[index]);
  };
  _subCategoryTab->ChangeTabIndex(0);
}
