// The episodes of the memorial stories.
#pragma once
#include "Screens/TheaterRoom/Tabs/TheaterListTabEntryPoint.h"

class TheaterGalgeTabEntryPoint : public TheaterListTabEntryPoint {
 protected:
  Engine::Task<Categories> GetCategories() override {
    return RequestCaller->GetCategoriesInPage(TheaterRoomConst::EpisodePage::Galge, token());
  }
  Engine::Task<Episodes> GetEpisodes(int categoryId) override {
    return Listed(RequestCaller->GetGalgeEpisodesInCategory(categoryId, token()));
  }
};
