// Which pieces of music there are for the player, by the tabs of the music list.
#pragma once
#include <vector>

#include "Engine/Core/Enum.h"

struct MstMusic;

struct MusicCatalog {
  ENUM_IN_CLASS(MusicType, ALL, SONG, BGM)
  static const MstMusic* Find(int musicId);
  static bool IsPlayable(const MstMusic& music);
  static bool IsNew(int musicId);
  static bool HasNew(MusicType type);
  static std::vector<const MstMusic*> GetMstMusicList(MusicType type);  // in the order of the master table
  // The playable piece that follows in that order; after the last one, and after a stranger, the first.
  static int NextMusicId(MusicType type, int musicId);
};
