#include "Screens/Battle/Data/StageParams.h"

#include "Screens/Battle/Data/ReplyMap.h"

void SongParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  SongId = map.Int("song_id");
  Title = map.Text("title");
  Artist = map.Text("artist");
  Lyricist = map.Text("lyricist");
  Composer = map.Text("composer");
  Detail = map.Text("detail");
  Duration = map.Int("duration");
  Bpm = map.Int("bpm", 180);
}
void StageParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  map.Enum("stage_mode", StageMode);
  map.Enum("field_type", FieldType);
  FieldBgBattleId = map.Int("field_bg_battle_id");
  StageAreaId = map.Int("stage_area_id");
  StageId = map.Int("stage_id");
  Name = map.Text("stage_name");
  Detail = map.Text("stage_detail");
  Duration = map.Int("duration");
  FeverGauge = map.Int("fever_gauge");
  FeverDuration = map.Int("fever_duration");
  SongId = map.Int("song_id");
  map.Enum("win_condition", WinCondition);
  map.Enum("lose_condition", LoseCondition);
  Song.Apply(map.Nest("song"));
}
