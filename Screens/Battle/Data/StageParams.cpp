/*
 * Fills stage and song records from a server reply, the stage handing its nested song map to the
 * song's own Apply.
 */
#include "Screens/Battle/Data/StageParams.h"

#include "Scripts/Common/Network/APIResult.h"

void SongParams::Record::Apply(const APIResult& map) {
  SongId = map["song_id"].Or(0);
  Title = map["title"].Or("");
  Artist = map["artist"].Or("");
  Lyricist = map["lyricist"].Or("");
  Composer = map["composer"].Or("");
  Detail = map["detail"].Or("");
  Duration = map["duration"].Or(0);
  Bpm = map["bpm"].Or(180);
}
void StageParams::Record::Apply(const APIResult& map) {
  // Enum keys name no fallback here, unlike the numbers and texts.
  StageMode = map["stage_mode"].As<decltype(StageMode)>();
  FieldType = map["field_type"].As<decltype(FieldType)>();
  FieldBgBattleId = map["field_bg_battle_id"].Or(0);
  StageAreaId = map["stage_area_id"].Or(0);
  StageId = map["stage_id"].Or(0);
  Name = map["stage_name"].Or("");
  Detail = map["stage_detail"].Or("");
  Duration = map["duration"].Or(0);
  FeverGauge = map["fever_gauge"].Or(0);
  FeverDuration = map["fever_duration"].Or(0);
  SongId = map["song_id"].Or(0);
  WinCondition = map["win_condition"].As<decltype(WinCondition)>();
  LoseCondition = map["lose_condition"].As<decltype(LoseCondition)>();
  // Called without a check for an empty map; the song's Apply assigns each of its fields, so
  // nothing of an earlier song remains.
  Song.Apply(map["song"]);
}
