// What the tabs of the archive group their episodes by: chapters and events, characters, series of memories.
#pragma once
#include "Engine/Engine.h"
#include "Screens/TheaterRoom/Model/EpisodeRecords.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/Network/APIResult.h"

class IVisibleInEpisodeCategoryButton {
 public:
  virtual ~IVisibleInEpisodeCategoryButton() = default;
  virtual Engine::Task<Engine::Picture> LoadThumbnail(Engine::Token token) const = 0;
  virtual bool IsBadge() const { return false; }

  int Id = 0;
  std::string MainText, SubTitle, TopDetail, Description;
  bool WasRead = false;
  int UnlockedEpisodeCount = 0, AllEpisodeCount = 0;
};

struct EpisodeCategory : IVisibleInEpisodeCategoryButton {
  explicit EpisodeCategory(const ResponseEpisodeCategory& response);
  explicit EpisodeCategory(const ResponseEpisodeCategoryInEvent& response);
  Engine::Task<Engine::Picture> LoadThumbnail(Engine::Token token) const override;

  std::string ThumbnailSrc;
  int DetailId1 = 0, DetailId2 = 0;  // the first is the id of an event, or the kind of an extra category
};

struct EpisodeCategoryInCharacter : IVisibleInEpisodeCategoryButton {
  explicit EpisodeCategoryInCharacter(const APIResult& category);
  Engine::Task<Engine::Picture> LoadThumbnail(Engine::Token token) const override;
  bool IsBadge() const override;  // a level of trust waits to be taken

  int CharacterId;
  std::optional<::MstCharacter> MstCharacter;
};

struct EpisodeCategoryInMemory {
  explicit EpisodeCategoryInMemory(const APIResult& category);
  bool IsCharaExsits(int charaId) const { return std::ranges::count(CharacterIdList, charaId) > 0; }

  int Id, SeriesId;
  std::string BgPath;
  std::string Name;  // empty while the series is not open
  std::vector<MstMemory> MstMemoryList;
  bool IsCompleted, HasOpenCount;
  std::vector<int> CharacterIdList;
};

const MstMemorySeries* FindOpenMemorySeries(int seriesId);
