#include "Screens/Hotel/Hud/HotelInteriorListView.h"

#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Hud/HotelInteriorListContent.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UI/ToggleTabContent.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

FIELDS_IN(HotelInteriorListView, Component, _subCategoryView, _tabOrigin, _scrollView, _contentOrigin,
          _rootEmpty)

// Shows so many copies of the origin; those made earlier are used again.
template <class T>
static void ShowCopies(const Ptr<T>& origin, std::vector<Ptr<T>>& copies, size_t count) {
  while (copies.size() < count)
    copies.push_back(origin->object()->Clone(origin->object()->parent())->template Get<T>());
  for (size_t i = 0; i < copies.size(); ++i) copies[i]->object()->SetActive(i < count);
}

void HotelInteriorListView::Construct(Ptr<HotelEditState> edit) {
  _edit = edit;
  edit->FreeAmounts.OnAllRefreshed.Add(this, &HotelInteriorListView::Refresh);
  edit->FreeAmounts.OnOneAmountUpdated.Add(this, [this](int) { Refresh(); });
  _subCategoryView->OnChangeTab = Action<int>(this, [this](int) {
    _scrollView->content->position.y = 0;
    Refresh();
  });
}
void HotelInteriorListView::ShowCategory(HotelInteriorCategory category) {
  auto& subCategories = MasterData::Inst().MASTER_HOTEL_INTERIOR_SUB_CATEGORY;
  _subCategoryIds.clear();
  for (auto& subCategory : subCategories.All(&MstHotelInteriorSubCategory::category_id, int(category)))
    _subCategoryIds.push_back(subCategory.subcategory_id);
  ShowCopies(_tabOrigin, _tabInstances, _subCategoryIds.size());
  _subCategoryView->ResetTab();
  for (size_t i = 0; i < _subCategoryIds.size(); ++i) {
    _tabInstances[i]->SetText(subCategories.Find(_subCategoryIds[i])->name);
    _subCategoryView->AddToggleElement(_tabInstances[i]->Toggle());
  }
  _subCategoryView->ChangeTabIndex(0);
}
void HotelInteriorListView::Refresh() {
  const auto tab = size_t(_subCategoryView->CurrentTabIndex());
  std::vector<const UserHotelInterior*> shown;
  for (auto& owned : UserData::Inst().USER_HOTEL_INTERIOR)
    if (auto* master = owned->MstHotelInterior();
        master && tab < _subCategoryIds.size() && master->sub_category_id == _subCategoryIds[tab])
      shown.push_back(owned.get());
  ShowCopies(_contentOrigin, _contentInstances, shown.size());
  for (size_t i = 0; i < shown.size(); ++i)
    _contentInstances[i]->Show(*shown[i]->MstHotelInterior(),
                               _edit->FreeAmounts.AmountOf(shown[i]->interior_id), shown[i]->amount,
                               {this, [this](auto& chosen) { _putChosen(chosen); }});
  _rootEmpty->SetActive(shown.empty());
}
Task<MstHotelInterior> HotelInteriorListView::AwaitSelectPutInterior(Token token) {
  for (;;) {
    const MstHotelInterior chosen = co_await _putChosen.Once(token);
    const int cap = HotelConst::MaxPutInteriorAmount(_edit->RoomInfo.ShapeId());
    const bool takesPlace = !HotelConst::IsStaticInterior(chosen);  // a floor only replaces another
    if (!takesPlace || UserHotelData::Inst()->CurrentRoomInteriorCount < cap) co_return chosen;
    Tell("配置上限に達しています");
  }
}
