// The series of memories, and the episodes of one. The page of a series may open the room at that series.
#pragma once
#include "Screens/TheaterRoom/Tabs/TheaterTabEntryPointBase.h"

class EpisodeMemoryCategorySelector;
class MemoryEpisodeSelector;

class TheaterMemoryTabEntryPoint : public TheaterTabEntryPointBase {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> OnSetUp() override;

 private:
  using Categories = std::vector<EpisodeCategoryInMemory>;
  Engine::Task<> MainLoopFlow();
  Engine::Task<Choice> SelectCategory(Categories categories);
  Engine::Task<> InCategoryFlow(int categoryId);  // until the player goes back

  Engine::Ptr<EpisodeMemoryCategorySelector> _categorySelector;
  Engine::Ptr<MemoryEpisodeSelector> _episodeSelector;
};
