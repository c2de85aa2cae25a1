// The stories of posters and of permanent bonuses. Who comes for one category leaves the room from there.
#pragma once
#include "Screens/TheaterRoom/Tabs/TheaterListTabEntryPoint.h"

class TheaterExtraTabEntryPoint : public TheaterListTabEntryPoint {
 protected:
  Engine::Task<Categories> GetCategories() override {
    return RequestCaller->GetCategoriesInPage(TheaterRoomConst::EpisodePage::Extra, token());
  }
  Engine::Task<Episodes> GetEpisodes(int categoryId) override {
    return Listed(RequestCaller->GetExtraEpisodesInCategory(categoryId, token()));
  }
  Engine::Task<bool> OpenOrderedCategory(Categories categories) override;
};
