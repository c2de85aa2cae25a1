// The sample world's songs and music. The pieces themselves are generated from their numbers.
#include "Engine/Data/Format.h"
#include "Engine/Data/Json.h"
#include "Engine/Sound/Recording.h"
#include "Engine/Sound/Sound.h"
#include "Sample/Server/ContentPack.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Sound/SoundService/VantorSoundService.h"

using namespace Engine;
using Sample::Content;

namespace {
struct Piece {
  int musicId, songId, bgmId;
  std::string address, title, subTitle;
  int originalSongId = 0;  // 0 for background music of its own
};
std::string TitleOf(const char* table, const char* key, int id, const char* field = "title") {
  auto* row = Content::Find(table, key, id);
  return row ? row->Get(field).ToText() : "";
}
// Every music id of the game, in order. Songs and music that end in 1, and those above 1000, are other
// versions.
std::vector<Piece> Pieces() {
  std::vector<Piece> all;
  auto add = [&](bool song, int id) {
    Piece p{int(all.size()) + 1, song ? id : 0, song ? 0 : id};
    p.address =
        Format(song ? VantorSoundService::ADDRESS_STATIC_SONG : VantorSoundService::ADDRESS_STATIC_BGM, id);
    int original = id % 10 == 1 ? id - 1 : id > 1000 ? id - 1000 : id;
    bool live = id > 1000;
    p.title = live || song ? TitleOf("SongTitle", "song_id", original) : TitleOf("BgmTitle", "bgm_id", id);
    p.originalSongId = live || song ? original : 0;
    p.subTitle = live ? "インストゥルメンタル" : id != original ? "ライブバージョン" : "";
    all.push_back(std::move(p));
  };
  for (int i = 1; i <= 14; ++i) add(true, i * 10);
  for (int i = 1; i <= 10; ++i) add(false, i * 10);
  for (int i = 1; i <= 14; ++i) add(true, i * 10 + 1);
  for (int i = 1; i <= 14; ++i) add(false, i * 10 + 1000);
  for (int id : {22, 23}) add(true, id);
  return all;
}
// The achievement that brings a piece; none for most.
const Value* AchievementFor(int musicId) {
  for (auto& row : Content::Table("Achievement"))
    if (row["gift_type"] == int(GiftData::GiftType::MUSIC) && row["gift_id"] == musicId) return &row;
  return nullptr;
}
}  // namespace

CONTENT_TABLE(MstMusic) {
  Value::List rows;
  for (auto& p : Pieces()) {
    // The live versions of the songs are earned: one by an achievement, the others two with each chapter.
    const bool isEarned = p.songId % 10 == 1;
    const auto* achievement = AchievementFor(p.musicId);
    const int area = isEarned && !achievement ? (p.songId / 10 + 1) / 2 : 0;
    Value::Map row{{"music_id", p.musicId},
                   {"song_id", p.songId},
                   {"bgm_id", p.bgmId},
                   {"title", p.title},
                   {"sub_title", p.subTitle},
                   {"duration", int(FindGeneratedMusic(p.address)->length)},
                   {"is_default", int(!isEarned)},
                   {"area_id", area},
                   {"route", achievement ? Format("実績「{0}」で獲得", (*achievement)["name"])
                             : area      ? Format("Chapter{0}のクリアで獲得", area)
                                         : ""},
                   {"show_list", 1},
                   {"priority", 1000 - p.musicId},
                   {"open", "2020/01/01 00:00:00"},
                   {"close", "2099/12/31 23:59:59"}};
    for (auto* field : {"artist", "composer", "lyricist", "detail"})
      row[field] = TitleOf("SongTitle", "song_id", p.originalSongId, field);
    row["arranger"] = row.Get("composer");
    rows.push_back(std::move(row));
  }
  return rows;
}
CONTENT_TABLE(MstSong) {
  Value::List rows;
  for (auto& p : Pieces())
    if (p.songId) {
      auto piece = *FindGeneratedMusic(p.address);
      Value::Map row = *Content::Find("SongTitle", "song_id", p.originalSongId);
      row["song_id"] = p.songId;
      row["title"] = p.title;
      row["duration"] = int(piece.length);
      row["bpm"] = piece.bpm;
      row["load_bg_path"] = Format("Live/Background/live_bg_{0:D4}.png", p.songId);
      rows.push_back(std::move(row));
    }
  return rows;
}
MADE_ASSET(loopPoints, "Sound/Setting/MusicLoopPoint.asset") {
  Value::List rows;
  for (auto& p : Pieces()) {
    if (!FindRecording(p.address).empty()) continue;  // a real piece is repeated whole
    auto piece = *FindGeneratedMusic(p.address);
    rows.push_back(
        Value::Map{{"MusicId", p.musicId}, {"StartTime", piece.loopStart}, {"EndTime", piece.loopEnd}});
  }
  return Json::Write(Value::Map{{"DataList", std::move(rows)}});
}
