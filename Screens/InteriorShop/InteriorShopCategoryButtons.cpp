#include "Screens/InteriorShop/InteriorShopCategoryButtons.h"

#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"

using namespace Engine;

COMPONENT(InteriorShopCategoryButtons)
FIELDS_IN(InteriorShopCategoryButtons, InteriorCategoryTabs, _icons)

// Where the usual one is not known, the first of the category.
static int IconInteriorOf(int categoryId) {
  constexpr int ICON_INTERIOR_IDS[] = {112004, 142001, 172001, 202001};
  auto& interiors = MasterData::Inst().MASTER_HOTEL_INTERIOR;
  if (const int usual = ICON_INTERIOR_IDS[categoryId - 1]; interiors.Contains(usual)) return usual;
  for (auto& interior : interiors)
    if (auto* kind = interior.SubCategory(); kind && kind->category_id == categoryId)
      return interior.interior_id;
  return 0;
}

void InteriorShopCategoryButtons::OnStart() {
  for (int categoryId = 1; auto& icon : _icons) {
    icon->SetMstInterior(IconInteriorOf(categoryId++));
    icon->ShowFrame(false);
    icon->SetButtonEnabled(false);
  }
}
