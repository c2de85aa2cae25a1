// The characters by label, and the page of one. Levels of trust that are due are taken there, each with its
// story. A view gives way only when the next one has its data, and only to the one asked for last.
#pragma once
#include "Screens/TheaterRoom/Tabs/TheaterTabEntryPointBase.h"

class CharacterCategoryView;
class CharacterEpisodeView;

class TheaterCharacterTabEntryPoint : public TheaterTabEntryPointBase {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> OnSetUp() override;

 private:
  Engine::Task<> OpenDirectly(int characterId);
  Engine::Task<> SetCategoryView();
  Engine::Task<> SetDetailView(int categoryId);
  void ShowDetail(const EpisodeCharacterData& data, int categoryId, int showUnitId);
  Engine::Task<> PlayEpisodeProc(EpisodeInGeneric episode, int categoryId);
  Engine::Task<> UpdateTrustLevel(int charaId, std::string story);
  Engine::Task<> PlayLevelUpStory(std::string story);

  Engine::Ptr<CharacterCategoryView> _categoryView;
  Engine::Ptr<CharacterEpisodeView> _episodeView;
  bool _isEpisodeDirect = false, _isReading = false;
  Engine::CancelSource _setUp;
};
