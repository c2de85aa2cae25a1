// The episodes of the archive. Their kinds differ in what unlocks them; one panel shows them all.
#pragma once
#include "Engine/Engine.h"
#include "Screens/TheaterRoom/Model/EpisodeRecords.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Const/TheaterRoomConst.h"

struct EpisodeInGeneric;

class IVisualizeInEpisodeButton {
 public:
  using GiftSets = Table<MstEpisodeGiftSet>;
  virtual ~IVisualizeInEpisodeButton() = default;
  virtual std::string GetLockReasonText() const = 0;
  virtual EpisodeInGeneric ToEpisodeDetail() const;  // what playing it takes
  Engine::Task<Engine::Picture> LoadThumbnail(Engine::Token token) const;
  bool IsNew() const { return !IsLocked && !WasRead; }
  void FinishRead() { WasRead = true; }

  int Id = 0;
  std::string Title, SubTitle, ThumbnailAddress;
  bool IsLocked = false, WasRead = false;
  std::vector<GiftData> GiftList;

 protected:
  IVisualizeInEpisodeButton() = default;
  template <class Response>
  IVisualizeInEpisodeButton(const Response& response, const GiftSets& gifts)
      : Id(response.episode_id),
        Title(response.title),
        SubTitle(response.sub_title),
        ThumbnailAddress(response.thumbnail_src),
        IsLocked(!response.is_unlocked),
        WasRead(response.was_read) {
    for (auto& gift : gifts) GiftList.push_back(gift.ToGiftData());
  }
};

struct EpisodeInGeneric : IVisualizeInEpisodeButton {
  EpisodeInGeneric() = default;
  EpisodeInGeneric(const ResponseEpisode& response, const GiftSets& gifts, std::string lockMessage);
  std::string GetLockReasonText() const override;
  EpisodeInGeneric ToEpisodeDetail() const override { return *this; }

  TheaterRoomConst::EpisodeType EpisodeType = TheaterRoomConst::EpisodeType::NORMAL;

 private:
  std::string _lockMessage;
};

struct EpisodeInStory : IVisualizeInEpisodeButton {
  EpisodeInStory(const ResponseEpisodeInStory& response, const GiftSets& gifts)
      : IVisualizeInEpisodeButton(response, gifts),
        UnlockArea(response.unlock_area),
        UnlockStage(response.unlock_stage) {}
  std::string GetLockReasonText() const override;

  int UnlockArea, UnlockStage;
};

struct EpisodeInCharacter : IVisualizeInEpisodeButton {
  EpisodeInCharacter(const ResponseEpisode& response, const GiftSets& gifts, int trustLv)
      : IVisualizeInEpisodeButton(response, gifts), TrustLv(trustLv) {}
  std::string GetLockReasonText() const override;

  int TrustLv;
};

struct EpisodeInMemory : IVisualizeInEpisodeButton {
  EpisodeInMemory(const ResponseEpisode& response, int seriesId, int memoryId, int openStillCount)
      : IVisualizeInEpisodeButton(response, {}),
        SeriesId(seriesId),
        MemoryId(memoryId),
        OpenStillCount(openStillCount) {}
  std::string GetLockReasonText() const override;
  bool IsSeriesEpisode() const { return MemoryId < 1; }

  int SeriesId, MemoryId, OpenStillCount;
};
