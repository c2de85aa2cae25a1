// Base of the tabs that are two lists: categories, and the episodes of the chosen one. Each list is asked for
// anew whenever it is shown, so its marks and locks are the server's.
#pragma once
#include "Screens/TheaterRoom/Tabs/TheaterTabEntryPointBase.h"

class EpisodeCategoryDetailView;
class IEpisodeCategorySelector;
class IPlayEpisodeSelector;

class TheaterListTabEntryPoint : public TheaterTabEntryPointBase {
 protected:
  using Categories = std::vector<EpisodeCategory>;
  using Episodes = std::vector<std::shared_ptr<IVisualizeInEpisodeButton>>;

  virtual Engine::Task<Categories> GetCategories() = 0;
  virtual Engine::Task<Episodes> GetEpisodes(int categoryId) = 0;
  // Opens the category that the room was opened for, if any. False: the room is left from there.
  virtual Engine::Task<bool> OpenOrderedCategory(Categories) { co_return true; }
  virtual void OnCategoryListShown(bool) {}

  void OnConstruct() override;
  Engine::Task<> OnSetUp() override;
  Engine::Task<> InCategoryFlow(EpisodeCategory category);  // until the player goes back

  template <class Episode>
  static Engine::Task<Episodes> Listed(Engine::Task<std::vector<Episode>> request) {
    Episodes episodes;
    for (auto& episode : co_await request) episodes.push_back(std::make_shared<Episode>(episode));
    co_return episodes;
  }

 private:
  Engine::Task<> MainLoopFlow();
  Engine::Task<Choice> SelectCategoryFlow(Categories categories);
  Engine::Task<Choice> SelectEpisodeFlow(Episodes episodes);

  Engine::Ptr<IEpisodeCategorySelector> _categorySelector;
  Engine::Ptr<IPlayEpisodeSelector> _episodeSelector;
  Engine::Ptr<EpisodeCategoryDetailView> _categoryDetailView;
};
