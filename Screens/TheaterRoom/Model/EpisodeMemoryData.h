// The episodes of one series of memories: its own, and those of its memories.
#pragma once
#include "Screens/TheaterRoom/Model/Episodes.h"

struct EpisodeMemoryData {
  explicit EpisodeMemoryData(const APIResult& reply);

  int SeriesId;
  std::vector<EpisodeInMemory> EpisodeList;
};
