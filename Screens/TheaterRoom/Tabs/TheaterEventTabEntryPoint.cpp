#include "Screens/TheaterRoom/Tabs/TheaterEventTabEntryPoint.h"

#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

REGISTER ScreenTemplate<TheaterEventTabEntryPoint>(ScreenName::TheaterRoom_Event);

Task<bool> TheaterEventTabEntryPoint::OpenOrderedCategory(Categories categories) {
  const int eventId = TakeParameter("EventID");
  for (auto& category : categories)
    if (eventId > 0 && category.DetailId1 == eventId) co_await InCategoryFlow(category);
  co_return true;
}
