#include <gtest/gtest.h>

#include "Screens/MusicList/MusicCatalog.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"

using MusicType = MusicCatalog::MusicType;

TEST(MusicCatalog, theNextPieceIsListedPlayableAndOfTheSameTab) {
  MasterData::Inst().MASTER_MUSIC_LIST = Table<MstMusic>::Of(
      std::vector<MstMusic>{{.music_id = 1, .song_id = 10, .is_default = 1, .show_list = 1},
                            {.music_id = 2, .song_id = 20, .show_list = 1},  // not owned
                            {.music_id = 3, .bgm_id = 10, .is_default = 1, .show_list = 1},
                            {.music_id = 4, .song_id = 30, .is_default = 1},  // not listed
                            {.music_id = 5, .song_id = 40, .is_default = 1, .show_list = 1}});
  EXPECT_EQ(MusicCatalog::NextMusicId(MusicType::ALL, 1), 3);
  EXPECT_EQ(MusicCatalog::NextMusicId(MusicType::SONG, 1), 5);
  EXPECT_EQ(MusicCatalog::NextMusicId(MusicType::SONG, 5), 1);
  EXPECT_EQ(MusicCatalog::NextMusicId(MusicType::SONG, 3), 1);
  EXPECT_EQ(MusicCatalog::NextMusicId(MusicType::BGM, 3), 3);
  MasterData::Inst().MASTER_MUSIC_LIST = {};
  EXPECT_EQ(MusicCatalog::NextMusicId(MusicType::ALL, 9), 9);
}
