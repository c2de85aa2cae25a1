// The main story by chapters, with the way to the book of chapters.
#pragma once
#include "Screens/TheaterRoom/Tabs/TheaterListTabEntryPoint.h"

class TheaterStoryTabEntryPoint : public TheaterListTabEntryPoint {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<Categories> GetCategories() override { return RequestCaller->GetStoryCategories(token()); }
  Engine::Task<Episodes> GetEpisodes(int categoryId) override {
    return Listed(RequestCaller->GetStoryEpisodesInCategory(categoryId, token()));
  }
  void OnCategoryListShown(bool isShown) override { _toStoryDetailButton->object()->SetActive(isShown); }
  Engine::Task<> OnSetUp() override;

 private:
  Engine::Ptr<Engine::Button> _toStoryDetailButton;
};
