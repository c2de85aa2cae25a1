#pragma once
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One piece of music.
struct MstMusic {
  int music_id = 0;
  int song_id = 0;  // live song when above 0; 0 for background music
  int bgm_id = 0;   // background-music number used when song_id is not above 0
  std::string title, sub_title;
  int duration = 0;
  std::string artist, composer, arranger, lyricist;
  std::string detail;  // description; a backslash followed by the letter n stands for a line break
  int is_default = 0;  // 1 when every player owns the piece without a UserMusic row
  std::string route;   // how the piece is obtained, shown as is
  int show_list = 0;   // above 0 when the piece is listed in the music list
  int priority = 0;    // order in the music list, higher first
  Engine::DateTime open, close;
  FIELDS(music_id, song_id, bgm_id, title, sub_title, duration, artist, composer, arranger, lyricist, detail,
         is_default, route, show_list, priority, open, close)
  static constexpr auto KEY = &MstMusic::music_id;

  static MstMusic DummyMstMusic(int musicId, int bgmId);  // before there is any master data
};

// One live song.
struct MstSong {
  int song_id = 0;
  std::string title;
  int camp_id = 0, duration = 0, bpm = 0;
  std::string artist, composer, arranger, lyricist, detail;
  std::string load_bg_path;  // content-catalog address of the background shown while the live loads
  int unit_id_center = 0, unit_id_2nd = 0, unit_id_3rd = 0, unit_id_4th = 0, unit_id_5th = 0;
  FIELDS(song_id, title, camp_id, duration, bpm, artist, composer, arranger, lyricist, detail, load_bg_path,
         unit_id_center, unit_id_2nd, unit_id_3rd, unit_id_4th, unit_id_5th)
  static constexpr auto KEY = &MstSong::song_id;
};
