#include "Screens/TheaterRoom/Model/Episodes.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

Task<Picture> IVisualizeInEpisodeButton::LoadThumbnail(Token token) const {
  return TryLoadSprite(ThumbnailAddress, std::move(token));
}
EpisodeInGeneric IVisualizeInEpisodeButton::ToEpisodeDetail() const {
  EpisodeInGeneric detail;
  detail.Id = Id;
  detail.Title = Title;
  detail.SubTitle = SubTitle;
  detail.IsLocked = IsLocked;
  detail.WasRead = WasRead;
  return detail;
}

EpisodeInGeneric::EpisodeInGeneric(const ResponseEpisode& response, const GiftSets& gifts,
                                   std::string lockMessage)
    : IVisualizeInEpisodeButton(response, gifts),
      EpisodeType(TheaterRoomConst::EpisodeType(response.episode_type)),
      _lockMessage(std::move(lockMessage)) {}

std::string EpisodeInGeneric::GetLockReasonText() const {
  return _lockMessage.empty() ? TheaterRoomConst::DEFAULT_LOCK_MESSAGE : _lockMessage;
}
std::string EpisodeInStory::GetLockReasonText() const {
  return Format("Chapter{0}-{1}をクリアで開放", UnlockArea, UnlockStage);
}
std::string EpisodeInCharacter::GetLockReasonText() const { return Format("信頼度Lv{0}で開放", TrustLv); }
std::string EpisodeInMemory::GetLockReasonText() const {
  return IsSeriesEpisode() ? Format("シリーズ内のメモリーを{0}種集めると開放", OpenStillCount)
                           : "該当のメモリーを入手することで開放";
}
