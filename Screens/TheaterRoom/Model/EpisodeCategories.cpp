#include "Screens/TheaterRoom/Model/EpisodeCategories.h"

#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;

template <class Response>
static void ReadCommonFields(EpisodeCategory& category, const Response& response) {
  category.MainText = response.title;
  category.SubTitle = response.sub_title;
  category.TopDetail = response.top_detail;
  category.Description = response.description;
  category.ThumbnailSrc = response.thumbnail_src;
  category.WasRead = response.was_read;
  category.UnlockedEpisodeCount = response.unlocked_count;
  category.AllEpisodeCount = response.all_count;
}
EpisodeCategory::EpisodeCategory(const ResponseEpisodeCategory& response)
    : DetailId1(response.detail_id_1), DetailId2(response.detail_id_2) {
  Id = response.category;
  ReadCommonFields(*this, response);
}
EpisodeCategory::EpisodeCategory(const ResponseEpisodeCategoryInEvent& response) {
  Id = response.category_id;
  ReadCommonFields(*this, response);
}
Task<Picture> EpisodeCategory::LoadThumbnail(Token token) const {
  return TryLoadSprite(ThumbnailSrc, std::move(token));
}

EpisodeCategoryInCharacter::EpisodeCategoryInCharacter(const APIResult& category)
    : CharacterId(category["character_id"].Or(0)) {
  Id = category["category"].Or(0);
  UnlockedEpisodeCount = category["unlocked_count"].Or(0);
  AllEpisodeCount = category["all_count"].Or(0);
  WasRead = category["was_read"].Or(false);
  if (auto* character = MasterData::Inst().MstCharacterDict.Find(CharacterId)) MstCharacter = *character;
}
Task<Picture> EpisodeCategoryInCharacter::LoadThumbnail(Token token) const {
  if (!MstCharacter) return []() -> Task<Picture> { co_return Picture(); }();
  return Common::Inst()->AssetLoader->UnitIllust.LoadCharaIcon(MstCharacter->default_unit_id,
                                                               std::move(token));
}
bool EpisodeCategoryInCharacter::IsBadge() const { return UnitBadgeUtil::CanTrustLevelUp(CharacterId); }

EpisodeCategoryInMemory::EpisodeCategoryInMemory(const APIResult& category)
    : Id(category["category"].Or(0)),
      SeriesId(category["detail_id_1"].Or(0)),
      BgPath(category["thumbnail_src"].Or("")) {
  const MemoryDataModel model;
  if (auto* series = FindOpenMemorySeries(SeriesId)) Name = series->name;
  for (auto* memory : model.GetMstMemoryMatchedSeries(SeriesId)) MstMemoryList.push_back(*memory);
  IsCompleted = model.IsCompleteSeries(SeriesId);
  HasOpenCount = model.HasOpenStillCount(SeriesId);
  CharacterIdList = model.GetCharacterIdList(SeriesId);
}

const MstMemorySeries* FindOpenMemorySeries(int seriesId) {
  const auto open = MemoryDataModel().GetMstMemorySeriesListOpen();
  const auto found = std::ranges::find(open, seriesId, &MstMemorySeries::series_id);
  return found == open.end() ? nullptr : *found;
}
