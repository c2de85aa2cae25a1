#include "Screens/TheaterRoom/Model/EpisodeMemoryData.h"

#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;

EpisodeMemoryData::EpisodeMemoryData(const APIResult& reply) : SeriesId(reply["series_id"].Or(0)) {
  auto* series = FindOpenMemorySeries(SeriesId);
  if (!series) return;
  const auto memories = MemoryDataModel().GetMstMemoryMatchedSeries(SeriesId);
  for (auto& episode : reply["Episodes"].Rows<ResponseEpisode>()) {
    const auto memory = std::ranges::find(memories, episode.episode_id, &MstMemory::episode_id);
    if (series->IsSeriesEpisode(episode.episode_id))
      EpisodeList.emplace_back(episode, SeriesId, 0, series->open_still_count);
    else if (memory != memories.end())
      EpisodeList.emplace_back(episode, SeriesId, (*memory)->memory_id, 0);
  }
}
