// The theater room's way to the game server: one request for each operation, and no state.
#pragma once
#include "Screens/TheaterRoom/Request/IRequestsFromTheaterRoom.h"

class RequestFromTheaterRoomViaServer : public IRequestsFromTheaterRoom {
 public:
  List<EpisodeCategory> GetCategoriesInPage(TheaterRoomConst::EpisodePage pageId,
                                            Engine::Token token) override;
  List<EpisodeInGeneric> GetEpisodesInCategory(int categoryId, Engine::Token token) override;
  Engine::Task<std::string> GetEpisodeScript(int episodeId, Engine::Token token) override;
  Engine::Task<Table<MstEpisodeNovel>> GetEpisodeNovel(int episodeId, Engine::Token token) override;
  Engine::Task<Rewards> NoticeReadEnd(int episodeId) override;
  List<EpisodeCategory> GetStoryCategories(Engine::Token token) override;
  List<EpisodeInStory> GetStoryEpisodesInCategory(int categoryId, Engine::Token token) override;
  List<EpisodeCategory> GetEventCategories(Engine::Token token) override;
  List<EpisodeCategoryInCharacter> GetCharacterCategories(Engine::Token token) override;
  Engine::Task<EpisodeCharacterData> GetCharacterData(int categoryId, Engine::Token token) override;
  Engine::Task<> UpdateTrustLevel(int characterId) override;
  Engine::Task<int> GetCharacterCategoryId(int characterId, Engine::Token token) override;
  List<EpisodeInGeneric> GetUnitEpisodesInCategory(int categoryId, Engine::Token token) override;
  List<EpisodeCategoryInMemory> GetMemoryCategories(Engine::Token token) override;
  Engine::Task<EpisodeMemoryData> GetMemoryEpisodesInCategory(int categoryId, Engine::Token token) override;
  List<EpisodeInGeneric> GetGalgeEpisodesInCategory(int categoryId, Engine::Token token) override;
  List<EpisodeInGeneric> GetExtraEpisodesInCategory(int categoryId, Engine::Token token) override;
  Engine::Task<int> GetExtraCategoryId(TheaterRoomConst::ExtraCategoryDetail extraCategoryDetail,
                                       Engine::Token token) override;

  // What replies mean.
  static EpisodeCharacterData ReadCharacterData(const APIResult& reply);
  static std::vector<EpisodeInGeneric> ReadGalgeEpisodes(const APIResult& reply);
  static std::vector<EpisodeInGeneric> ReadExtraEpisodes(const APIResult& reply);
  static Rewards ReadRewards(const APIResult& reply);
};
