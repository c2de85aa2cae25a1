#include "Scripts/Common/MasterData/MstMusic.h"

#include "Scripts/Common/MasterData/MasterTable.h"

MstMusic MstMusic::DummyMstMusic(int musicId, int bgmId) {
  MstMusic music;
  music.music_id = musicId;
  music.bgm_id = bgmId;
  return music;
}

KEYED_MASTER_TABLE("MstMusic", MASTER_MUSIC_LIST)
MASTER_TABLE("MstSong", MASTER_SONG_LIST)
