#pragma once
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/UserData/Status.h"

struct MstMemory {
  int memory_id = 0, series_id = 0;
  int rank = 0;  // rarity shown by the memory icon's frame
  int character_id = 0;
  std::string name;
  int episode_id = 0;            // story episode tied to the memory
  int status_id = 0;             // stat row the memory grants
  std::string scene_transition;  // link string of the screen that leads to the memory
  Engine::DateTime open;
  FIELDS(memory_id, series_id, rank, character_id, name, episode_id, status_id, scene_transition, open)
  static constexpr auto KEY = &MstMemory::memory_id;

  bool IsOpen() const;
};

struct MstMemorySeries {
  int series_id = 0;
  std::string name;
  int open_still_count = 0;
  std::string episode_id_csv;  // comma-separated episode ids of the series
  int status_id = 0;           // stat row granted when the series is complete
  FIELDS(series_id, name, open_still_count, episode_id_csv, status_id)
  static constexpr auto KEY = &MstMemorySeries::series_id;

  bool IsSeriesEpisode(int episodeId) const;
};

// What a memory or a complete series gives.
struct MstMemoryStatus {
  int status_id = 0, hp = 0, hp_rate = 0, atk = 0, atk_rate = 0, def = 0, def_rate = 0, avoidance_rate = 0,
      agi = 0, critical_rate = 0, hit_rate = 0, physical_resistance = 0, magical_resistance = 0;
  FIELDS(status_id, hp, hp_rate, atk, atk_rate, def, def_rate, avoidance_rate, agi, critical_rate, hit_rate,
         physical_resistance, magical_resistance)
  static constexpr auto KEY = &MstMemoryStatus::status_id;

  Status ToSeriesStatus() const;  // the rates are those on the base status
  Status ToMemoryStatus() const { return ToSeriesStatus(); }
};
