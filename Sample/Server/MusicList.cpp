// The music that the player owns, and which of it plays at home.
#include "Sample/Server/Battle.h"
#include "Sample/Server/Home.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;

static bool Owns(Call& call, const Content::Map& music) {
  return music.Get("is_default").Or(0) || call.Find("UserMusic", "music_id", music.Get("music_id"));
}

// Live versions come with the chapters. In older worlds the achievement of a song was claimed for coins.
static bool IsDue(Call& call, const Content::Map& music) {
  const int area = music.Get("area_id").Or(0);
  return (area > 0 && area <= Sample::ClearedChapters(call)) ||
         std::ranges::any_of(Content::Table("Achievement"), [&](auto& achievement) {
           return achievement["gift_type"] == int(GiftData::GiftType::MUSIC) &&
                  achievement["gift_id"] == music.Get("music_id") &&
                  call.Find("achievements", "achievement_id", achievement["achievement_id"]);
         });
}

OPERATION(MusicList, index) {
  Value::List titles;
  for (auto& music : Content::Table("MstMusic"))
    if (!Owns(call, music.AsMap()) && IsDue(call, music.AsMap())) {
      call.Player("UserMusic")
          .EditList()
          .push_back(Value::Map{{"music_id", music["music_id"]}, {"is_new", 1}});
      titles.push_back(Value::Map{{"title", music["title"]}, {"sub_title", music["sub_title"]}});
    }
  call.reply["new_music_titles"] = std::move(titles);
  call.reply["home_music_id"] = Sample::HomeSetting(call).Get("music_id");
  call.Send("UserMusic");
}
OPERATION(MusicList, updateUserMusicIsNew) {
  if (auto* owned = call.Find("UserMusic", "music_id", call.Number("music_id"))) (*owned)["is_new"] = 0;
  call.Send("UserMusic");
}
OPERATION(MusicList, updateHomeMusic) {
  auto* music = Content::Find("MstMusic", "music_id", call.Number("music_id"));
  if (!music || !Owns(call, *music)) return call.Refuse("この曲はまだ持っていません");
  auto& setting = Sample::HomeSetting(call);
  setting["music_id"] = music->Get("music_id");
  call.reply["UserHomeSetting"] = setting;
}
