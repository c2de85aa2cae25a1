// The music that the player owns, and which of it plays at home.
#include "Sample/Server/Battle.h"
#include "Sample/Server/Home.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;

static bool Owns(Call& call, const Content::Map& music) {
  return music.Get("is_default").Or(0) || call.Find("UserMusic", "music_id", music.Get("music_id"));
}

OPERATION(MusicList, index) {
  // Live versions come with the chapters.
  const int cleared = Sample::ClearedChapters(call);
  Value::List titles;
  for (auto& music : Content::Table("MstMusic"))
    if (const int area = music["area_id"].Or(0); area > 0 && area <= cleared && !Owns(call, music.AsMap())) {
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
