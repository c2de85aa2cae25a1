// The stories of events. An event's own pages may open the room at its category.
#pragma once
#include "Screens/TheaterRoom/Tabs/TheaterListTabEntryPoint.h"

class TheaterEventTabEntryPoint : public TheaterListTabEntryPoint {
 protected:
  Engine::Task<Categories> GetCategories() override {
    return RequestCaller->GetCategoriesInPage(TheaterRoomConst::EpisodePage::Event, token());
  }
  Engine::Task<Episodes> GetEpisodes(int categoryId) override {
    return Listed(RequestCaller->GetEpisodesInCategory(categoryId, token()));
  }
  Engine::Task<bool> OpenOrderedCategory(Categories categories) override;
};
