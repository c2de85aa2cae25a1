// What the tabs of the theater room ask the server. Lists come in the server's order.
#pragma once
#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Screens/TheaterRoom/Model/EpisodeCharacterData.h"
#include "Screens/TheaterRoom/Model/EpisodeMemoryData.h"

class IRequestsFromTheaterRoom {
 public:
  static constexpr const char* PARAM_KEY = "RequestCaller";
  template <class T>
  using List = Engine::Task<std::vector<T>>;
  using Rewards = std::optional<GiftData::AddAndSend>;
  virtual ~IRequestsFromTheaterRoom() = default;

  virtual List<EpisodeCategory> GetCategoriesInPage(TheaterRoomConst::EpisodePage pageId,
                                                    Engine::Token token) = 0;
  virtual List<EpisodeInGeneric> GetEpisodesInCategory(int categoryId, Engine::Token token) = 0;
  virtual Engine::Task<std::string> GetEpisodeScript(int episodeId, Engine::Token token) = 0;
  virtual Engine::Task<Table<MstEpisodeNovel>> GetEpisodeNovel(int episodeId, Engine::Token token) = 0;
  virtual Engine::Task<Rewards> NoticeReadEnd(int episodeId) = 0;
  virtual List<EpisodeCategory> GetStoryCategories(Engine::Token token) = 0;
  virtual List<EpisodeInStory> GetStoryEpisodesInCategory(int categoryId, Engine::Token token) = 0;
  virtual List<EpisodeCategory> GetEventCategories(Engine::Token token) = 0;
  virtual List<EpisodeCategoryInCharacter> GetCharacterCategories(Engine::Token token) = 0;
  virtual Engine::Task<EpisodeCharacterData> GetCharacterData(int categoryId, Engine::Token token) = 0;
  virtual Engine::Task<> UpdateTrustLevel(int characterId) = 0;
  virtual Engine::Task<int> GetCharacterCategoryId(int characterId, Engine::Token token) = 0;
  virtual List<EpisodeInGeneric> GetUnitEpisodesInCategory(int categoryId, Engine::Token token) = 0;
  virtual List<EpisodeCategoryInMemory> GetMemoryCategories(Engine::Token token) = 0;
  virtual Engine::Task<EpisodeMemoryData> GetMemoryEpisodesInCategory(int categoryId,
                                                                      Engine::Token token) = 0;
  virtual List<EpisodeInGeneric> GetGalgeEpisodesInCategory(int categoryId, Engine::Token token) = 0;
  virtual List<EpisodeInGeneric> GetExtraEpisodesInCategory(int categoryId, Engine::Token token) = 0;
  virtual Engine::Task<int> GetExtraCategoryId(TheaterRoomConst::ExtraCategoryDetail extraCategoryDetail,
                                               Engine::Token token) = 0;
};
