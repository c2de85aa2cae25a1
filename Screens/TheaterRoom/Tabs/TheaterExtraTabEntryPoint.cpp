#include "Screens/TheaterRoom/Tabs/TheaterExtraTabEntryPoint.h"

#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

REGISTER ScreenTemplate<TheaterExtraTabEntryPoint>(ScreenName::TheaterRoom_Extra);

Task<bool> TheaterExtraTabEntryPoint::OpenOrderedCategory(Categories categories) {
  const int kind = TakeParameter("ExtraCategoryDetail");
  const auto ordered = std::ranges::find(categories, kind, &EpisodeCategory::DetailId1);
  if (kind == 0 || ordered == categories.end()) co_return true;
  co_await InCategoryFlow(*ordered);
  co_return false;
}
